namespace Game.Battle;

/// <summary>
/// This boss alternates between flying and walking, each for a while or until it has been hit enough. Shot down, it
/// lies stunned; on the ground, it takes off. In the second phase it may catch the hero under its feet.
/// </summary>
public sealed class ZorKelb : Boss
{
    public const int StampedeSkill = 1;
    private const int RepeatedAirSkill = 2;
    private const int AirSkillRepeats = 3;
    private const float HoldingDepth = 2.8f;
    private const float DepthReturnSeconds = 0.4f;

    /// <summary>Height above the hero's ground at which the boss appears.</summary>
    public float normalH = 4;
    // Seconds, and shares of life to lose, for each phase.
    public float[] flyTimes = [14, 14];
    public float[] flyHurtPercent = [0.12f, 0.12f];
    public float[] groundTimes = [12, 12];
    public float[] groundHurtPercent = [0.2f, 0.2f];
    public NormalSkill? endStampedeSkill;

    private int curDamage;
    private float endFlyTime;
    private float endGroundTime;
    private Figure? figure;
    private float usualDepth;

    public float normalHeight { get; private set; }
    /// <summary>Whether the boss takes off as soon as it walks again.</summary>
    public bool isCanSetFly { get; private set; }
    public bool guideOnce { get; set; }
    /// <summary>Whether the boss has caught the hero.</summary>
    public bool IsStampede
    {
        get;
        set
        {
            field = value;
            if (value) DrawBehindHero();
        }
    }

    /// <summary>Whether the hero has broken free once. From then on the grab doesn't protect the boss any more.</summary>
    public bool IsBreakAway { get; set; }

    public override void _OnEnable()
    {
        isCanSetFly = false;
        curDamage = 0;
        endFlyTime = 0;
        guideOnce = false;
        IsStampede = false;
        normalHeight = GetPoint(GameControl.Instance?.curPlayer?.Transform.Position ?? Transform.Position).Y + normalH;
        this.Listen(EventTags.ClickToEscapeStampede, EscapeStampede);
        base._OnEnable();
    }

    public override void _Update()
    {
        // A boss that was interrupted no longer holds the hero.
        IsStampede &= CanHoldHero;
        base._Update();
        if (!IsGravity && curStateType == StateType.Fly && Time.Now >= endFlyTime) ChangeStateOut(StateType.FlyDown);
        if (IsGravity && curStateType == StateType.Move && Time.Now >= endGroundTime) isCanSetFly = true;
        if (figure != null && !IsStampede && curStateType is not (StateType.Stampede or StateType.Laser))
        {
            figure.behind += (usualDepth - figure.behind) * Math.Min(1, Time.Step / DepthReturnSeconds);
        }
    }

    /// <summary>Draws the boss behind the hero it holds, who would be hidden by its wings.</summary>
    private void DrawBehindHero()
    {
        if (figure == null)
        {
            figure = animator.Object.GetAllInChildren<Figure>(true).FirstOrDefault();
            usualDepth = figure?.behind ?? 0;
        }
        if (figure != null) figure.behind = HoldingDepth;
    }

    public void BeginFlight()
    {
        isCanSetFly = false;
        curDamage = 0;
        endFlyTime = Time.Now + flyTimes[valueIndex];
        IsGravity = false;
        ChoseNextSkill();
        ChangeStateOut(StateType.Fly);
    }

    public void BeginGroundPhase()
    {
        curDamage = 0;
        endGroundTime = Time.Now + groundTimes[valueIndex];
    }

    public void EscapeStampede() => IsBreakAway = true;

    /// <summary>Ends the grab: 0 if the hero got free, 1 if he didn't.</summary>
    public void SetEndStampede(int index)
    {
        endStampedeI = index;
        ChangeStateOut(StateType.EndStampede);
    }

    public override void SkillReduction()
    {
        base.SkillReduction();
        CancelAttack(endStampedeSkill);
    }

    public override void ChoseNextAttack() => ChooseAttack(IsGravity ? valueIndex : CurAttack);

    public override void ChoseNextSkill()
    {
        if (!IsGravity) ChooseSkill(RepeatedAirSkill, 4);
        else if (valueIndex == 0) ChooseSkill(0);
        else ChooseSkill(StampedeSkill, 3);
    }

    public override bool SetSkill()
    {
        if (skills.ElementAtOrDefault(RepeatedAirSkill)?.MidSkill is { } airSkill)
        {
            airSkill.executeTimes = valueIndex == 1 ? AirSkillRepeats : 1;
        }
        if (isIgnoreCd || skillRadius <= MathF.Abs(DistanceToPlayer) || !SkillCDjudge()) return false;
        if (curStateType != StateType.Fly && GetFacingToTarget() <= MinSkillFacing) return false;
        if (IsGravity && !IsOnSameBoard(GameControl.Instance?.curPlayer?.curGroundBoard)) return false;
        ChangeState(StateType.Skill);
        return true;
    }

    public override bool GetIsCanBeAdsorption() => curStateType != StateType.DownDizziness && base.GetIsCanBeAdsorption();

    public override bool GetIsCanReceive(AttackParam attackParam)
        => curStateType is not (StateType.FlyDown or StateType.HurtDown) && (!IsStampede || IsBreakAway) && base.GetIsCanReceive(attackParam);

    public override void GetDefense(AttackParam attackParam)
    {
        if (curStateType == StateType.DownDizziness) isDefense = false;
        else base.GetDefense(attackParam);
    }

    /// <summary>
    /// Also adds up the damage. Enough of it shoots the boss down, or lets it take off from the ground. The laser duel doesn't count.
    /// </summary>
    public override bool GetIsCanShowHurt(AttackParam attackParam)
    {
        // The attack in the sky isn't a flight: if the boss were shot down there, the hero would be left behind.
        if (curStateType == StateType.QTE) return base.GetIsCanShowHurt(attackParam);
        if (curHp > 0 && GameControl.Instance?.curPlayer is not { StateType: PlayerStateType.Laser }) curDamage += hurtNum;
        if (IsGravity)
        {
            if (curHp > 0 && curDamage >= HP * groundHurtPercent[valueIndex]) isCanSetFly = true;
        }
        else if (curHp > 0 && curDamage >= HP * flyHurtPercent[valueIndex])
        {
            ChangeStateOut(StateType.HurtDown);
            return false;
        }
        return base.GetIsCanShowHurt(attackParam);
    }

    public override bool GetIsCanSetHurtAnimation(AttackParam attackParam)
        => (curStateType != StateType.DownDizziness || curHp <= 0) && base.GetIsCanSetHurtAnimation(attackParam);

    public override void SetHurtAnimation(AttackParam attackParam)
    {
        if (IsGravity)
        {
            base.SetHurtAnimation(attackParam);
            return;
        }
        AddForce(attackParam.force);
        ChangeState(StateType.SkyHurt);
    }

    public override void SetBack()
    {
        if (IsGravity) base.SetBack();
        else ChangeState(StateType.Fly);
    }

    /// <summary>In flight the boss looks to the camera, so the lane is on its sides.</summary>
    public override void IsColliderWall()
    {
        if (curStateType == StateType.Fly) DetectWalls(Transform.Right);
        else base.IsColliderWall();
    }
}
