namespace Game.Battle;

/// <summary>The serpent boss lunges, calls thunder in its second phase, and sweeps with its tail, which wraps up the hero.</summary>
public sealed class ZorSylth : Boss
{
    private const int GuardSkill = 3;
    public const int Sweep = 5;

    /// <summary>Thunder strikes of the second phase, and the seconds between them.</summary>
    public SceneObject? spawnThunder;
    public float spawnCD = 8;
    /// <summary>Carries a hero who didn't get free. He is attached to <see cref="boxTF"/>.</summary>
    public Animator? boxAnimator;
    public Transform? boxTF;
    /// <summary>The tail around the hero.</summary>
    public SceneObject? coil;
    /// <summary>Camera shots of the hero in the tail: "Struggle", then "Stop" if he got free or "Over" if he didn't.</summary>
    public Animator? tailWindCamera;
    /// <summary>Seconds after its entrance before the boss uses its tail.</summary>
    public float delayTailWindTm = 15;
    /// <summary>Free space ahead that the sweep needs.</summary>
    public float skill5MinDis = 4;

    private float spawnTm;
    private float tailWindTm;

    /// <summary>Whether the tail holds the hero.</summary>
    public bool IsWind { get; set; }
    /// <summary>Whether the hero has broken free once. From then on the grab doesn't protect the boss any more.</summary>
    public bool IsBreakAway { get; set; }

    protected override bool IsGuarding => valueIndex == 1 && curStateType == StateType.Skill && CurSkill == GuardSkill;

    public override void _OnEnable()
    {
        tailWindTm = Time.Now + delayTailWindTm;
        spawnTm = float.PositiveInfinity;
        IsWind = false;
        HideSkillObjects();
        this.Listen(EventTags.ClickToEscapeStampede, EscapeWind);
        base._OnEnable();
    }

    public override void _OnDisable()
    {
        HideSkillObjects();
        base._OnDisable();
    }

    public override void _Update()
    {
        // A boss that was interrupted no longer holds the hero.
        IsWind &= CanHoldHero;
        base._Update();
        if (valueIndex != 1 || Time.Now < spawnTm || curHp <= 0) return;
        spawnTm = Time.Now + spawnCD;
        spawnThunder?.Replay();
    }

    public override void ChoseNextAttack()
    {
        if (valueIndex != 1) ChooseAttack(0);
    }

    public override void ChoseNextSkill()
    {
        var canSweep = Time.Now >= tailWindTm;
        if (valueIndex == 0) ChooseSkill(canSweep ? [0, 1, Sweep] : [0, 1]);
        else ChooseSkill(canSweep ? [1, 2, 3, 4, Sweep] : [1, 2, 3, 4]);
    }

    public bool GetCanReleaseSkill5() => !RayFromFeet(Transform.Forward, skill5MinDis, out _);

    public override bool SetSkill() => (CurSkill != Sweep || GetCanReleaseSkill5()) && base.SetSkill();

    public void EscapeWind() => IsBreakAway = true;

    /// <summary>Ends the struggle: 0 if the hero got free, 1 if he didn't.</summary>
    public void SetEndStampede(int index)
    {
        endStampedeI = index;
        tailWindCamera?.Play(index == 0 ? "Stop" : "Over");
        ChangeStateOut(StateType.EndStampede);
    }

    public override bool GetIsCanReceive(AttackParam attackParam) => (!IsWind || IsBreakAway) && base.GetIsCanReceive(attackParam);

    public override bool GetIsCanFloating() => false;

    public override void HpChange()
    {
        base.HpChange();
        spawnTm = Time.Now + spawnCD;
    }

    private void HideSkillObjects()
    {
        coil?.Hide();
        spawnThunder?.Hide();
        boxAnimator?.Object.Hide();
        tailWindCamera?.Object.Hide();
    }
}
