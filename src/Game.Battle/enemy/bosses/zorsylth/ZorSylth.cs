namespace Game.Battle;

/// <summary>
/// The serpent of two doors. It lunges, more often the angrier it is, calls thunder, and sweeps with its tail: whom that meets it wraps up.
/// </summary>
public sealed class ZorSylth : Boss
{
    private const int Guarded = 3;
    public const int Sweep = 5;

    /// <summary>Strikes in its second phase, so many seconds apart.</summary>
    public SceneObject? spawnThunder;
    public float spawnCD = 8;
    /// <summary>What holds a hero who didn't get free, and where.</summary>
    public Animator? boxAnimator;
    public Transform? boxTF;
    /// <summary>The tail around him.</summary>
    public SceneObject? coil;
    /// <summary>Its views of the hero in the tail: "Struggle", "Stop" when he got free, "Over".</summary>
    public Animator? tailWindCamera;
    /// <summary>So long after it came it keeps its tail to itself.</summary>
    public float delayTailWindTm = 15;
    /// <summary>The sweep needs so much room ahead.</summary>
    public float skill5MinDis = 4;

    private float spawnTm;
    private float tailWindTm;

    /// <summary>It has the hero, and nothing disturbs it.</summary>
    public bool IsWind { get; set; }
    /// <summary>He has tapped himself free once: from then on the wrap protects it no more.</summary>
    public bool IsBreakAway { get; set; }

    protected override bool IsGuarding => valueIndex == 1 && curStateType == StateType.Skill && CurSkill == Guarded;

    public override void _OnEnable()
    {
        (tailWindTm, spawnTm, IsWind) = (Time.Now + delayTailWindTm, float.PositiveInfinity, false);
        HideSets();
        this.Listen(EventTags.ClickToEscapeStampede, EscapeWind);
        base._OnEnable();
    }

    public override void _OnDisable()
    {
        HideSets();
        base._OnDisable();
    }

    public override void _Update()
    {
        IsWind &= MayHoldHero;
        base._Update();
        if (valueIndex != 1 || Time.Now < spawnTm || curHp <= 0) return;
        spawnTm = Time.Now + spawnCD;
        spawnThunder?.Hide();
        spawnThunder?.Show();
    }

    public override void ChoseNextAttack()
    {
        if (valueIndex != 1) ChooseAttack(0);
    }

    public override void ChoseNextSkill()
    {
        var sweeps = Time.Now >= tailWindTm;
        if (valueIndex == 0) ChooseSkill(sweeps ? [0, 1, Sweep] : [0, 1]);
        else ChooseSkill(sweeps ? [1, 2, 3, 4, Sweep] : [1, 2, 3, 4]);
    }

    public bool GetCanReleaseSkill5() => !RayFromFeet(Transform.Forward, skill5MinDis, AboveFeet, out _);

    public override bool SetSkill() => (CurSkill != Sweep || GetCanReleaseSkill5()) && base.SetSkill();

    public void EscapeWind() => IsBreakAway = true;

    /// <summary>The hero's struggle is over: 0 when he got free, 1 when he did not.</summary>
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

    private void HideSets()
    {
        coil?.Hide();
        spawnThunder?.Hide();
        boxAnimator?.Object.Hide();
        tailWindCamera?.Object.Hide();
    }
}
