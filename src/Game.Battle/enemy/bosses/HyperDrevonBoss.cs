namespace Game.Battle;

/// <summary>
/// At half its life this boss creates three copies of ice. At low life it destroys them, and evades all hits from the front for a while.
/// </summary>
public sealed class HyperDrevonBoss : Boss, IFlash
{
    public int flashRate = 25;
    public float flashCD = 5;
    /// <summary>Share of life at which the boss destroys its copies.</summary>
    public float killAvatarHp = 0.2f;
    public int flashRateLowHp = 100;
    public float flashCDLowHp;
    public float lowHpTm = 15;
    public SceneObject? lowHpEffect;

    private readonly List<HyperDrevonAvatar> avatars = [];
    private bool isKillAvatar;
    private bool hasShownRage;
    /// <summary>Seconds left, counted only during the fight: the attack in the sky begins at the same share of life and would use them up.</summary>
    private float enragedSeconds;
    private float canFlashTm;

    public bool isSpawnAvatar { get; set; }

    private bool IsEnraged => enragedSeconds > 0;
    private int curFlashRate => IsEnraged ? flashRateLowHp : flashRate;
    private float curFlashCD => IsEnraged ? flashCDLowHp : flashCD;

    public override void _OnEnable()
    {
        base._OnEnable();
        avatars.Clear();
        canFlashTm = 0;
        isKillAvatar = false;
        hasShownRage = false;
        enragedSeconds = 0;
        isSpawnAvatar = false;
        lowHpEffect?.Hide();
    }

    /// <summary>No copy outlives the boss.</summary>
    public override void _OnDisable()
    {
        BreakAvatars();
        lowHpEffect?.Hide();
        base._OnDisable();
    }

    public override void _Update()
    {
        if (!isKillAvatar && curHp <= HP * killAvatarHp) Enrage();
        if (isKillAvatar && !hasShownRage && curHp > 0 && !IsInQte)
        {
            hasShownRage = true;
            ChangeStateOut(StateType.HPChange);
        }
        CountDownRage();
        base._Update();
    }

    public void AddAvatar(HyperDrevonAvatar avatar)
    {
        avatar.SetMother(this);
        avatars.Add(avatar);
    }

    public void RemoveAvatar(HyperDrevonAvatar avatar) => avatars.Remove(avatar);

    public bool SetFlash() => this.TryFlash(curFlashRate, curFlashCD, ref canFlashTm);

    public override bool GetIsCanReceive(AttackParam attackParam) => curStateType != StateType.Flash && base.GetIsCanReceive(attackParam);
    public override bool AttackToSet(AttackParam attackParam) => !this.Evades(attackParam);

    protected override void SetVisible(bool isVisible)
    {
        base.SetVisible(isVisible);
        if (!isVisible) lowHpEffect?.Hide();
    }

    private void Enrage()
    {
        isKillAvatar = true;
        enragedSeconds = lowHpTm;
        canFlashTm = Time.Now + curFlashCD;
        BreakAvatars();
        lowHpEffect?.Show();
    }

    private void CountDownRage()
    {
        enragedSeconds -= Time.Step;
        if (IsEnraged || lowHpEffect is not { ActiveSelf: true }) return;
        lowHpEffect.Hide();
        canFlashTm = Time.Now + curFlashCD;
    }

    private void BreakAvatars()
    {
        foreach (var avatar in avatars.ToArray()) avatar.Break();
        avatars.Clear();
    }
}
