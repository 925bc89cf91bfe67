namespace Game.Battle;

/// <summary>
/// The burrower. Now it fights above ground like others, now it hunts below: there nothing makes it flinch, until it has been hit enough to
/// be knocked out of the ground.
/// </summary>
public sealed class Thessik : Enemy
{
    private const float checkCD = 1;
    private const int AttackAbove = 0;
    private const int AttackBelow = 1;

    public NormalSkill? downUpSkill;
    /// <summary>Ways to dig in; one is drawn each time.</summary>
    public NormalSkill[] enterGroundSkill = [];
    /// <summary>It stays above or below for so many seconds at least.</summary>
    public float stayTime = 10;
    // Then it draws once a second, in percent, with a better chance each time.
    public int initRate = 10;
    public int rateAdd = 10;
    /// <summary>The share of its life that, dealt below, knocks it out.</summary>
    public float hpPercentForHurt = 0.2f;
    public SceneObject? downWalkEffect;

    private float canCheckTime;
    private float checkTime;
    private int curRate;
    private float curHurtVal;
    private bool isUnderground;

    /// <summary>It changes as soon as the hero is near enough.</summary>
    public bool isCanChange { get; set; }

    public bool IsUnderground
    {
        get => isUnderground;
        set
        {
            if (value != isUnderground) (canCheckTime, curRate, checkTime, isCanChange, curHurtVal) = (Time.Now + stayTime, initRate, 0, false, 0);
            isUnderground = value;
            ChoseNextAttack();
        }
    }

    public override void _OnEnable()
    {
        (canCheckTime, curRate, checkTime, isCanChange, curHurtVal, isUnderground) = (Time.Now + stayTime, initRate, 0, false, 0, false);
        downWalkEffect?.Hide();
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
        CutShort(downUpSkill);
        foreach (var dig in enterGroundSkill) CutShort(dig);
    }

    public override void ChoseNextAttack()
    {
        if (attacks.Length == 0) return;
        CurAttack = Math.Min(isUnderground ? AttackBelow : AttackAbove, attacks.Length - 1);
        attackRadius = attacks[CurAttack].skillRadius;
    }

    /// <summary>Below the ground it only stops.</summary>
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

    public override bool GetIsCanShowHurt(AttackParam attackParam)
    {
        if (!isUnderground) return base.GetIsCanShowHurt(attackParam);
        GameControl.Instance?.SetAddCombo();
        curHurtVal += hurtNum;
        if (curHurtVal >= HP * hpPercentForHurt || curHp <= 0) ChangeStateOut(StateType.HurtDown);
        return false;
    }
}
