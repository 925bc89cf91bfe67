namespace Game.Battle;

/// <summary>
/// This monster fights above ground for a while, then below, and so on. Below, it doesn't
/// react to hits until it has taken enough damage to be knocked out of the ground.
/// </summary>
public sealed class Thessik : Enemy
{
    private const float checkCD = 1;
    private const int AttackAbove = 0;
    private const int AttackBelow = 1;

    public NormalSkill? downUpSkill;
    /// <summary>Ways to dig in, one of which is chosen at random each time.</summary>
    public NormalSkill[] enterGroundSkill = [];
    /// <summary>Minimum seconds above or below ground.</summary>
    public float stayTime = 10;
    // After that it may change once a second. First chance in percent, and increase with each attempt.
    public int initRate = 10;
    public int rateAdd = 10;
    /// <summary>Share of its life that knocks the monster out of the ground.</summary>
    public float hpPercentForHurt = 0.2f;
    public SceneObject? downWalkEffect;

    private float canCheckTime;
    private float checkTime;
    private int curRate;
    private float curHurtVal;
    private bool isUnderground;

    /// <summary>Whether the monster digs in, or comes up again, as soon as the hero is near enough.</summary>
    public bool isCanChange { get; set; }

    public bool IsUnderground
    {
        get => isUnderground;
        set
        {
            if (value != isUnderground) StartStay();
            isUnderground = value;
            ChoseNextAttack();
        }
    }

    public override void _OnEnable()
    {
        StartStay();
        isUnderground = false;
        downWalkEffect?.Hide();
    }

    /// <summary>Begins a stay above or below ground.</summary>
    private void StartStay()
    {
        canCheckTime = Time.Now + stayTime;
        curRate = initRate;
        checkTime = 0;
        isCanChange = false;
        curHurtVal = 0;
    }

    public override void _Update()
    {
        if (Time.Now < canCheckTime || isCanChange || Time.Now < checkTime) return;
        if (Dice.Int(0, 100) > curRate)
        {
            checkTime = Time.Now + checkCD;
            curRate += rateAdd;
            return;
        }
        isCanChange = true;
        if (enterGroundSkill.Length > 0) curEnterGroundI = Dice.Int(0, enterGroundSkill.Length);
    }

    public override void SkillReduction()
    {
        base.SkillReduction();
        CancelAttack(downUpSkill);
        foreach (var digSkill in enterGroundSkill) CancelAttack(digSkill);
    }

    public override void ChoseNextAttack()
    {
        if (attacks.Length == 0) return;
        CurAttack = Math.Min(isUnderground ? AttackBelow : AttackAbove, attacks.Length - 1);
        attackRadius = attacks[CurAttack].skillRadius;
    }

    /// <summary>Underground the monster only pauses, without leaving its state.</summary>
    public override void StopAttackPlayer(StopReason stopReason)
    {
        if (!isUnderground) base.StopAttackPlayer(stopReason);
    }

    public override bool GetIsCanBeAdsorption() => !isUnderground && base.GetIsCanBeAdsorption();

    public override bool GetIsCanReceive(AttackParam attackParam)
        => curStateType is not (StateType.DownUp or StateType.HurtDown or StateType.EnterGround) && base.GetIsCanReceive(attackParam);

    public override void GetDefense(AttackParam attackParam)
    {
        if (isUnderground) isDefense = false;
        else base.GetDefense(attackParam);
    }

    /// <summary>Underground, hits only add up until they knock the monster out of the ground.</summary>
    public override bool GetIsCanShowHurt(AttackParam attackParam)
    {
        if (!isUnderground) return base.GetIsCanShowHurt(attackParam);
        GameControl.Instance?.SetAddCombo();
        curHurtVal += hurtNum;
        if (curHurtVal >= HP * hpPercentForHurt || curHp <= 0) ChangeStateOut(StateType.HurtDown);
        return false;
    }
}
