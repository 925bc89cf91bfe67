namespace Game.Battle;

/// <summary>
/// A boss as large as the stage, fought in three stages. First its legs are broken one by one, while its body can't be hurt;
/// then it turns its tail to the road, at last its face with the shears. A scripted scene leads from one stage to the next.
/// </summary>
public sealed partial class Zorcrennith : Boss
{
    public const int Clamp = 3;
    private const int TailHurt = 3;
    private const int HeadHurt = 4;
    private const int PointsPerStage = 3;
    /// <summary>A hero who is this far above the boss stands on its back.</summary>
    private const float MinHeightOnBack = 0.5f;

    public Leg[] legs = [];
    /// <summary>Shares of its life at which the first two stages end.</summary>
    public float[] HPStages = [0.7f, 0.35f];
    // Shares of its life that, dealt in a stage, make it flinch, fall, or lose the shears.
    public float hurtPercentStage1 = 0.1f;
    public float downPercentStage1 = 0.2f;
    public float hurtPercentStage2 = 0.1f;
    public float breakPercentStage2 = 0.2f;
    /// <summary>Additional damage share for hits from the boss's own back, while it lies stunned.</summary>
    public float damageAddWhenDownDizziness = 0.2f;

    /// <summary>The shears, which are hidden once they are broken.</summary>
    public SceneObject? plier;
    public SceneObject? plierBreakEffect;
    public SceneObject? downEffect;
    public SceneObject? downUpEffect;
    public SceneObject? slashEffect;
    public SceneObject? slashCamera;
    public Animator? plierClampCamera;
    public SceneObject? downCamera1;
    public SceneObject? downCamera2;
    /// <summary>The boss's back, shown while the hero can stand on it.</summary>
    public SceneObject? downDizzinessBoard;
    public SceneObject? tailMark;
    public SceneObject? headMark;
    /// <summary>How far behind the road the boss is drawn while the hero fights between its legs.</summary>
    public float behind;

    private int curStageI;
    private float curHurtPercentStage1;
    private float curDownPercentStage1;
    private float curHurtPercentStage2;
    private float curBreakPercentStage2;

    public bool isPlierBreak { get; private set; }
    /// <summary>Whether the shears hold the hero.</summary>
    public bool IsClamp { get; set; }
    public bool IsBreakAway { get; set; }

    public int CurStageI
    {
        get => curStageI;
        set
        {
            curStageI = value;
            tailMark?.SetActive(value == 1);
            headMark?.SetActive(value == 2);
            SetDrawDepth(value == 0 ? behind : 0);
        }
    }

    /// <summary>Whether the current stage is over, so that the next one must begin.</summary>
    public bool IsStageOver => curStageI switch
    {
        0 => !HasLegs,
        1 => curHp <= HPStages[1] * HP,
        _ => false,
    };

    public bool HasLegs => Array.Exists(legs, static leg => !leg.isDead);

    /// <summary>Returns the nearest leg, or the boss itself once all legs are broken: before that its body can't be hurt.</summary>
    public override RoleBase GetTargetPart(RoleBase attacker)
    {
        RoleBase nearest = this;
        foreach (var leg in legs)
        {
            if (!leg.isDead && (nearest == this || DistanceTo(leg) < DistanceTo(nearest))) nearest = leg;
        }
        return nearest;

        float DistanceTo(RoleBase part) => MathF.Abs(part.Transform.Position.Z - attacker.Transform.Position.Z);
    }

    private SceneObject?[] TemporaryObjects =>
    [
        plierBreakEffect, downEffect, downUpEffect, slashEffect, slashCamera, plierClampCamera?.Object, downCamera1, downCamera2,
        downDizzinessBoard, tailMark, headMark,
    ];

    public override void _OnEnable()
    {
        curStageI = 0;
        isPlierBreak = false;
        IsClamp = false;
        IsBreakAway = false;
        curHurtPercentStage1 = 0;
        curDownPercentStage1 = 0;
        curHurtPercentStage2 = 0;
        curBreakPercentStage2 = 0;
        if (GameControl.Instance is { } battle) battle.zorcrennith = this;
        foreach (var part in TemporaryObjects) part?.Hide();
        SetDrawDepth(behind);
        this.Listen(EventTags.ClickToEscapeStampede, EscapeClamp);
        base._OnEnable();
    }

    public override void _OnDisable()
    {
        if (GameControl.Instance is { } battle && battle.zorcrennith == this) battle.zorcrennith = null;
        foreach (var part in TemporaryObjects) part?.Hide();
        base._OnDisable();
    }

    public override void _Update()
    {
        // A boss that was interrupted no longer holds the hero.
        IsClamp &= CanHoldHero;
        base._Update();
    }

    public override void SpawnInit(EnemyConfig enemyConfig)
    {
        base.SpawnInit(enemyConfig);
        trackX = Transform.Position.X;
        foreach (var leg in legs)
        {
            leg.Object.Show();
            leg.SetInit(HP, this);
        }
        plier?.Show();
    }

    public override void ChoseNextAttack()
    {
        switch (curStageI)
        {
            case 0:
                // Each leg has its own attack.
                var remainingLegs = Array.FindAll(legs, static leg => !leg.isDead);
                if (remainingLegs.Length > 0) ChooseAttack(remainingLegs[Dice.Int(0, remainingLegs.Length)].legId);
                break;
            // 3 and 4 are attacks of the tail, 5 to 7 those of the head.
            case 1: ChooseAttack(Dice.Int(3, 5)); break;
            default: ChooseAttack(Dice.Int(5, 8)); break;
        }
    }

    public override void ChoseNextSkill()
    {
        if (curStageI < 2) ChooseSkill(curStageI);
        else if (isPlierBreak) ChooseSkill(2);
        else ChooseSkill(2, Clamp);
    }

    /// <summary>The boss reaches to both sides, so the hero's side doesn't matter.</summary>
    public override bool SetAttack()
    {
        if (attackRadius <= MathF.Abs(DistanceToPlayer) || !AttackCDjudge() || !CanReachTargetBoard()) return false;
        ChangeState(StateType.Attack);
        return true;
    }

    public override bool SetSkill()
    {
        if (skillRadius <= MathF.Abs(DistanceToPlayer) || !SkillCDjudge() || isIgnoreCd || !CanReachTargetBoard()) return false;
        ChangeState(StateType.Skill);
        return true;
    }

    /// <summary>
    /// The boss only stops for a hero who has fallen. If that interrupts a change of stage, the change follows once he has been revived.
    /// </summary>
    public override void StopAttackPlayer(StopReason stopReason)
    {
        if (!isBorned || stopReason != StopReason.游戏结束) return;
        SceneObject?[] cameras = [slashCamera, plierClampCamera?.Object, downCamera1, downCamera2];
        foreach (var camera in cameras)
        {
            if (camera is not { ActiveSelf: true }) continue;
            camera.Hide();
            CameraManager.Instance?.SetCameraShow(true);
        }
        if (curHp > 0) ChangeState(StateType.Move);
    }

    public void EscapeClamp() => IsBreakAway = true;

    /// <summary>Ends the struggle in the shears: 0 if the hero got free, 1 if he didn't.</summary>
    public void SetEndClamp(int endIndex)
    {
        endStampedeI = endIndex;
        ChangeStateOut(StateType.EndStampede);
    }

    /// <summary>Plays the hurt animation of a leg, the tail or the head.</summary>
    public void SetHurtAnimation(int hurtIndex)
    {
        if (curStateType == StateType.LegBreak) return;
        specialHurtI = hurtIndex;
        ChangeState(StateType.Hurt);
    }

    protected override void SetVisible(bool isVisible)
    {
        base.SetVisible(isVisible);
        if (!isVisible) plier?.Hide();
    }

    /// <summary>While the boss lies on the ground, the hero can jump up through its back and stand on it.</summary>
    public void EnableBackPlatform()
    {
        if (downDizzinessBoard?.Get<ContactBox>() is not { } backPlatform || GameControl.Instance?.curPlayer is not { } hero) return;
        var platformTopY = backPlatform.Transform.TransformPoint(backPlatform.center + backPlatform.size / 2).Y;
        backPlatform.isTrigger = hero.Transform.Position.Y < platformTopY;
        backPlatform.Object.Show();
    }

    private void SetDrawDepth(float depth)
    {
        foreach (var figure in animator.Object.GetAllInChildren<Figure>(true)) figure.behind = depth;
    }
}
