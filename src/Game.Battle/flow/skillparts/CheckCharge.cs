namespace Game.Battle;

/// <summary>Counts how far a skill is charged while its button is held.</summary>
public sealed class CheckCharge : Component
{
    public float maxChargeTm = 5;
    /// <summary>Seconds after which each further level is reached.</summary>
    public float[] chargeLevel = [];
    /// <summary>What shows each level, from the uncharged one on; one more than there are thresholds.</summary>
    public SceneObject[] chargeEffect = [];
    public SoundClip? chargeAC;
    /// <summary>Played when a further level is reached.</summary>
    public SoundClip? levelAC;

    private Player? roleSelf;
    private NormalSkill? skill;
    private float endChargeTm;
    private float curChargeTm;

    protected override void OnCreated()
    {
        roleSelf = GetInParents<Player>(true);
        skill = GetInParents<NormalSkill>(true);
    }

    protected override void OnEnabled()
    {
        endChargeTm = Time.Now + maxChargeTm;
        curChargeTm = 0;
        ShowLevel();
        SoundManager.self?.SetPlayloopAC(chargeAC);
    }

    protected override void OnDisabled()
    {
        foreach (var effect in chargeEffect) effect.Hide();
        SoundManager.self?.SetPlayloopAC(false);
    }

    protected override void Update()
    {
        if (roleSelf == null) return;
        curChargeTm += Time.Step;
        if (roleSelf.chargeLevel < chargeLevel.Length && curChargeTm >= chargeLevel[roleSelf.chargeLevel])
        {
            chargeEffect.ElementAtOrDefault(roleSelf.chargeLevel)?.Hide();
            roleSelf.chargeLevel++;
            SoundManager.self?.SetEffectAC(levelAC);
            ShowLevel();
        }
        if (!roleSelf.isCharge) Object.Hide();
        else if (Time.Now >= endChargeTm) roleSelf.isCharge = false;
    }

    private void ShowLevel()
    {
        if (roleSelf == null || chargeEffect.ElementAtOrDefault(roleSelf.chargeLevel) is not { } effect) return;
        SkillControl.Tie(effect, skill, open: true);
        effect.Show();
    }
}
