namespace Game.Battle;

/// <summary>A shield that absorbs whole hits, and damages everyone around when it breaks or runs out.</summary>
public sealed class JuFengHuDun : Component
{
    public SceneObject? shieldEffect;
    public SceneObject? breakEffect;
    public AnimaPoint damagePoint = new();

    private Player? roleSelf;
    private PassiveSkill? passiveSkill;
    private float rate;
    private float coefficient;
    private float duration;
    private float hp;
    private float endTime;

    public void Init(float rate, float coefficient, float duration, float attackDistance, PassiveSkill passiveSkill)
    {
        this.rate = rate;
        this.coefficient = coefficient;
        this.duration = duration;
        this.passiveSkill = passiveSkill;
        damagePoint.damageR = attackDistance;
        roleSelf = GetInParents<Player>(true);
        // The pool may return a shield that was still up: it must not continue with its remaining life.
        hp = 0;
        shieldEffect?.Hide();
    }

    public void Release(int index)
    {
        if (roleSelf == null || passiveSkill?.CheckIndex(index) != true || hp > 0) return;
        if (Dice.Float(0, 1) > rate) return;
        shieldEffect?.Show();
        hp = coefficient * roleSelf.attackVal;
        endTime = Time.Now + duration;
    }

    /// <summary>Returns true if the shield absorbed the hit, however strong it was.</summary>
    public bool ReduceHP(float damage)
    {
        if (hp <= 0) return false;
        hp -= damage;
        if (hp <= 0) EndToHurt();
        return true;
    }

    protected override void Update()
    {
        if (hp > 0 && Time.Now >= endTime) EndToHurt();
    }

    private void EndToHurt()
    {
        hp = 0;
        if (roleSelf != null && GameControl.Instance is { } battle)
        {
            foreach (var target in battle.MonstersAndLegs)
            {
                if (roleSelf.CheckAttackTarget(target, damagePoint.damageR, damagePoint.isAttackRound)) AttackEnemy(roleSelf, target);
            }
        }
        shieldEffect?.Hide();
        breakEffect?.Show();
    }

    private void AttackEnemy(Player attacker, RoleBase target)
    {
        target.ReceiveAttack(attacker, attacker.AnimaPoint2AttackParam(damagePoint, target));
        damagePoint.Sound();
    }
}
