namespace Game.Battle;

/// <summary>One leg of the crab boss: a fighter with its own life. What the leg loses, the boss loses too.</summary>
public sealed class Leg : RoleBase
{
    private const float PercentDamageFraction = 0.2f;

    /// <summary>Share of the boss's life that the leg has.</summary>
    public float hpPercentOfParent = 0.1f;
    /// <summary>Index of the leg. The leg's attack, and the animation in which the boss loses it, have the same number.</summary>
    public int legId;
    /// <summary>The leg on the boss's body, and the effect when it breaks off.</summary>
    public SceneObject? associatedLeg;
    public SceneObject? brokenLegEffect;
    /// <summary>Progress of the boss's hurt animation at which the leg breaks off.</summary>
    public float brokenLegTm = 0.3f;
    public SceneObject? markObj;

    public Zorcrennith? zorcrennith { get; private set; }
    public bool isDead { get; set; }

    protected override void OnCreated()
    {
        curTransform = Transform;
        moveControl = Get<WalkController>();
        spawnParentTF = CreateEffectParent(Transform);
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
        this.HP = hpPercentOfParent * HP;
        curHp = this.HP;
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
        if (attackParam.isPercentDamage) attackParam.damage = PercentDamageFraction * HP;
        curHp -= attackParam.damage;
        crab.ChangeCurHp(-attackParam.damage, isAssign: false);
        if (curHp <= 0)
        {
            crab.SetHurtAnimation(legId);
            return;
        }
        DamageNumbers.ShowHit(this, attackParam, attackParam.damage);
    }
}
