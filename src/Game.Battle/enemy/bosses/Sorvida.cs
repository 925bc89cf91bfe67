namespace Game.Battle;

/// <summary>Sorvida guards in her first phase. In the second she runs, and approaches with a leap.</summary>
public sealed class Sorvida : Boss
{
    private const int LeapSkill = 1;
    private const int GuardSkill = 3;
    private const float HintHealthFraction = 0.8f;

    private bool guideOnce;

    /// <summary>Whether any hit of her combination has hit the hero.</summary>
    public bool isHurtPlayer { get; set; }

    protected override int InvulnerableSkill => 4;
    protected override bool IsGuarding => valueIndex == 0 && curStateType == StateType.Skill && CurSkill == GuardSkill;

    public override void _OnEnable()
    {
        base._OnEnable();
        guideOnce = false;
        this.Listen(EventTags.SorvidaHurtPlayer, () => isHurtPlayer = true);
    }

    public override void _Update()
    {
        base._Update();
        if (!guideOnce && DataManager.Instance.IsNewPlayer && curHp < HP * HintHealthFraction) ShowSkillHint();
        if (valueIndex == 1 && curStateType == StateType.Move) LeapToDistantHero();
    }

    public override void ChoseNextSkill()
    {
        if (valueIndex == 0) ChooseSkill(0, GuardSkill);
        else ChooseSkill(2, InvulnerableSkill);
    }

    /// <summary>In the very first level she has no second phase.</summary>
    public override void HpChange()
    {
        if (DataManager.Instance.selectChapterI == 0) return;
        base.HpChange();
        curMutexDistance = 0;
    }

    private void ShowSkillHint()
    {
        if (GameControl.Instance?.curPlayer?.GetCanBeInterrupt() != true) return;
        guideOnce = true;
        UGameEventDispatcher.dispatcherEvent(this, new GuideEvent(GuideSteps.Skill3));
    }

    private void LeapToDistantHero()
    {
        if (skills.ElementAtOrDefault(LeapSkill)?.MidSkill is not { cdTm: <= 0 } leapSkill) return;
        if (MathF.Abs(DistanceToPlayer) < leapSkill.skillRadius) return;
        CurSkill = LeapSkill;
        ChangeStateOut(StateType.Skill);
    }
}
