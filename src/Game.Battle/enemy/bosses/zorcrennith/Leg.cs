namespace Game.Battle;

/// <summary>One leg of the crab: a fighter with life of its own. What it loses, the whole crab loses.</summary>
public sealed class Leg : RoleBase
{
    private const float PercentShare = 0.2f;

    /// <summary>Its part of the crab's life.</summary>
    public float hpPercentOfParent = 0.1f;
    /// <summary>Its place among the legs; also the attack that it makes, and how the crab loses it.</summary>
    public int legId;
    /// <summary>The whole leg on the body, and what flies off when it breaks.</summary>
    public SceneObject? associatedLeg;
    public SceneObject? brokenLegEffect;
    /// <summary>The moment of the crab's pain at which it comes off.</summary>
    public float brokenLegTm = 0.3f;
    public SceneObject? markObj;

    public Zorcrennith? zorcrennith { get; private set; }
    public bool isDead { get; set; }

    protected override void OnCreated()
    {
        (curTransform, moveControl) = (Transform, Get<WalkController>());
        spawnParentTF = MakeSpawnParent(Transform);
    }

    protected override void OnEnabled()
    {
        isDead = false;
        markObj?.Show();
    }

    protected override void OnDisabled()
    {
        isDead = true;
        markObj?.Hide();
    }

    public void SetInit(float HP, Zorcrennith zorcrennith)
    {
        this.zorcrennith = zorcrennith;
        this.HP = curHp = hpPercentOfParent * HP;
        associatedLeg?.Show();
        brokenLegEffect?.Hide();
    }

    public void ShowBrokenLeg()
    {
        associatedLeg?.Hide();
        brokenLegEffect?.Show();
        Object.Hide();
    }

    public override void ReceiveAttack(RoleBase? attacker, AttackParam? attackParam)
    {
        if (attackParam == null || zorcrennith is not { } crab || isDead) return;
        if (crab.curStateType is Enemy.StateType.Come or Enemy.StateType.WakeUp or Enemy.StateType.LegBreak) return;
        if (crab.curStateType is Enemy.StateType.Down or Enemy.StateType.DownUp) return;
        if (attackParam.isPercentDamage) attackParam.damage = PercentShare * HP;
        curHp -= attackParam.damage;
        crab.ChangeCurHp(-attackParam.damage, false);
        if (curHp <= 0)
        {
            crab.SetHurtAnimation(legId);
            return;
        }
        DamageNumbers.ShowBlow(this, attackParam, attackParam.damage);
    }
}
