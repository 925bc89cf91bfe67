namespace Game.Battle;

/// <summary>
/// One attack of a fighter. While it is shown, it shows and hides its steps in time with the
/// fighter's animation. At the end it hides itself, which tells the fighter that the attack is over.
/// </summary>
public sealed class NormalSkill : Component
{
    /// <summary>The hero whose effects hide with his body.</summary>
    private const ItemIdEnum HidingHero = ItemIdEnum.斐恩琉瑟;

    /// <summary>A part of the attack, with its start and end as shares of the animation.</summary>
    public sealed class Step
    {
        public float StartWithAnim;
        public float HideWithAnim;
        /// <summary>If not set, the part ends by itself.</summary>
        public bool isAutoHide;
        public Transform skillStepTF;
    }

    public SkillIndex skillIndex;
    public float skillCd;
    /// <summary>Reach along the lane, by which computer players choose an attack.</summary>
    public float skillRadius;
    public Step[] SkillSteps = [];
    /// <summary>Animation progress at which the hit pause begins; 0 for none.</summary>
    public float interruptAnima;
    public float interruptTime;
    /// <summary>Animation progress from which gravity acts on the attacker again.</summary>
    public float gravityAnimatime;
    public float provocativeRate;
    /// <summary>The animation's speed over its course.</summary>
    public Curve? SkillAnimSpeed;
    public AttackBuff buff = AttackBuff.None;
    public int buffLevel;
    public float rate;

    /// <summary>The part of the animation that loops while the button is held, as shares of it.</summary>
    internal (float From, float To)? heldLoop;
    public bool isSkipNextSkill;
    /// <summary>How often a monster plays the main part.</summary>
    public int executeTimes = 1;
    /// <summary>Seconds until it can be used again.</summary>
    public float cdTm;

    private readonly List<ISkillCtl> skillCtls = [];
    private ISkillCtl[] interruptedParts = [];

    public RoleBase? roleSelf { get; private set; }
    public Step? CurSkillStep { get; private set; }
    public int CurSkillStepI { get; private set; }

    /// <summary>Animation progress at which the attack is over, usually before the animation ends.</summary>
    public float EndProgress => SkillSteps.Length > 0 ? SkillSteps[^1].HideWithAnim : 1;

    private float AnimationProgress => roleSelf!.animaInfo.NormalisedTime;

    protected override void OnCreated()
    {
        roleSelf = GetInParents<RoleBase>(true);
        SetBuff(buff, buffLevel, rate);
    }

    protected override void OnEnabled()
    {
        CurSkillStep = null;
        CurSkillStepI = 0;
        isSkipNextSkill = false;
    }

    protected override void OnDisabled()
    {
        foreach (var step in SkillSteps) step.skillStepTF.Object.Hide();
        CurSkillStep = null;
    }

    protected override void Update()
    {
        if (roleSelf == null || !roleSelf.isNameWithCurStateStype()) return;
        CheckRole();
        SetCheckAnimState();
        HideSelf();
    }

    /// <summary>Sets the debuff of this attack's hits, and its chance.</summary>
    public void SetBuff(AttackBuff buff, int buffLevel, float rate)
    {
        this.buff = buff;
        this.buffLevel = buffLevel;
        this.rate = rate;
        foreach (var part in Object.GetAllInChildren<IInitConfig>(true)) part.InitBuff(buff, buffLevel, rate);
    }

    /// <summary>Speed of the animation at a moment of it.</summary>
    public float SpeedAt(float progress) => SkillAnimSpeed?.Evaluate(progress) ?? 1;

    /// <summary>Sets the values for the level of the hero's skill.</summary>
    public void InitConfig(Player player, int skillI)
    {
        if (skillIndex == SkillIndex.None || player.skillLevels.Length == 0) return;
        var profile = DataManager.Instance;
        var hero = (int)player.roleType;
        var damageId = profile.GetSkillDamageId(hero, (int)skillIndex - 1);
        var level = player.skillLevels[Math.Min(skillI, player.skillLevels.Length - 1)];
        if (ConfigData.Instance.skillDamageConfigData.GetValueOrDefault(damageId)?.GetValueOrDefault(level) is not { } row)
        {
            Log.Error($"{this}: there is no skill {damageId} at level {level}");
            return;
        }
        // The first skill of this hero always has its full cooldown.
        var hasFixedCooldown = player.roleType == RolesId.菲洛特 && skillI == 0;
        skillCd = row.SkillCD * (hasFixedCooldown ? 1 : 1 - player.reduceCDVal);
        foreach (var part in Object.GetAllInChildren<IInitConfig>(true)) part.InitConfig(damageId, level);
    }

    public void Register(ISkillCtl? skillCtl)
    {
        if (skillCtl == null) Log.Error("skillCtl为空");
        else if (!skillCtls.Contains(skillCtl)) skillCtls.Add(skillCtl);
    }

    public void Unregister(ISkillCtl? skillCtl)
    {
        if (skillCtl == null) Log.Error("skillCtl为空");
        else skillCtls.Remove(skillCtl);
    }

    /// <summary>Undoes what the attack has shown and hidden. The caller then hides the attack itself.</summary>
    public void InterruptSkill()
    {
        if (skillCtls.Count == 0) return;
        // A copy, because parts that hide themselves also unregister.
        interruptedParts = [.. skillCtls];
        foreach (var part in interruptedParts) part.Interrupt();
        skillCtls.Clear();
    }

    private void CheckRole()
    {
        if (DataManager.Instance.CurPlayerId != HidingHero || roleSelf!.bodyObjs.Length == 0) return;
        var isShown = roleSelf.bodyObjs[0].ActiveSelf;
        if (roleSelf.spawnParentTF.Object.ActiveSelf != isShown) roleSelf.spawnParentTF.Object.SetActive(isShown);
    }

    /// <summary>Hides the parts that are over, and starts at most one new part per frame.</summary>
    private void SetCheckAnimState()
    {
        var progress = AnimationProgress;
        for (var i = 0; i < CurSkillStepI; i++)
        {
            var step = SkillSteps[i];
            if (step.isAutoHide && step.HideWithAnim <= progress) step.skillStepTF.Object.Hide();
        }
        if (CurSkillStepI >= SkillSteps.Length || progress < SkillSteps[CurSkillStepI].StartWithAnim) return;
        CurSkillStep = SkillSteps[CurSkillStepI];
        CurSkillStepI++;
        CurSkillStep.skillStepTF.Object.Show();
    }

    private void HideSelf()
    {
        if (SkillSteps.Length == 0 || CurSkillStep != SkillSteps[^1] || AnimationProgress < EndProgress) return;
        foreach (var step in SkillSteps)
        {
            if (step.skillStepTF.Object.ActiveSelf) return;
        }
        Object.Hide();
    }
}
