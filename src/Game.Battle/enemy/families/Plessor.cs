namespace Game.Battle;

/// <summary>
/// This monster rolls up and bounces about. If the ball is hit often enough, the monster lies
/// stunned. It also guards: attackers are then thrown back, and in the end it strikes back.
/// </summary>
public sealed class Plessor : Enemy
{
    internal const int BallSkill = 0;
    internal const int CounterSkill = 1;

    /// <summary>The ball. While it is shown, nothing else of the monster is.</summary>
    public SceneObject? qiu;
    public float hurtPercentForQiu = 0.4f;
    public int maxHurtTimesForQiu = 3;
    public float hurtPercentForDefending = 0.1f;
    /// <summary>Number of hits on the guard before the monster strikes back.</summary>
    public int maxHurtTimesForDefending = 4;
    public SceneObject? defenseEffect;
    public SoundClip? specailAC;
    public float defenseInterval = 10;

    public int curHurtTimesForQiu { get; set; }
    public int curHurtTimesForDefending { get; set; }
    public float canDefenseTm { get; set; }

    private bool IsBall => qiu is { ActiveSelf: true };
    private bool IsGuarding => curStateType == StateType.Defense;

    public override void _OnEnable()
    {
        canDefenseTm = 0;
        curHurtTimesForQiu = 0;
        curHurtTimesForDefending = 0;
        qiu?.Hide();
        defenseEffect?.Hide();
    }

    public override void _OnDisable() => qiu?.Hide();

    public override void ChoseNextSkill()
    {
        if (skills.Length > 0) SelectSkill(BallSkill);
    }

    /// <summary>Unlike other monsters, this one can be hit while it guards.</summary>
    public override bool GetIsCanReceive(AttackParam attackParam)
        => isBorned && !isDead && !isGuiding && waveIndex < 0 && !IsCorpse && !IsJuggledOut;

    public override void CheckAttacker(RoleBase? attacker, AttackParam attackParam)
    {
        // A hero who reflects hits would get this one forever.
        if (IsGuarding && !attackParam.isReflected) attacker?.ReceiveAttack(this, new AttackParam { hurtType = HurtType.Hurt1 });
    }

    public override void GetDefense(AttackParam attackParam)
    {
        if (IsBall || IsGuarding || Time.Now < canDefenseTm) isDefense = false;
        else base.GetDefense(attackParam);
    }

    /// <summary>Runes add no damage against this monster.</summary>
    protected override float GetDamageFactor(AttackParam attackParam)
    {
        if (attackParam.isPercentDamage)
        {
            // Only called because it sets the damage of such a hit.
            base.GetDamageFactor(attackParam);
            return 1;
        }
        var debuffAddition = attackParam.isElement
            ? curDebuff.GetValueOrDefault(AttackBuff.冰冻)?.elementAddition
            : curDebuff.GetValueOrDefault(AttackBuff.眩晕)?.physicsAddition;
        return (1 + (debuffAddition ?? 0)) * AbsorbHit();
    }

    /// <summary>While guarding, the monster doesn't react to hits, but strikes back after enough of them.</summary>
    public override bool GetIsCanShowHurt(AttackParam attackParam)
    {
        if (IsBall) return true;
        if (!IsGuarding) return base.GetIsCanShowHurt(attackParam);
        if (curHurtTimesForDefending >= maxHurtTimesForDefending && curHp > 0 && skills.Length > CounterSkill)
        {
            CurSkill = CounterSkill;
            ChangeStateOut(StateType.Skill);
        }
        return false;
    }

    public override void SetDebuff(AttackParam attackParam)
    {
        if (IsBall && curHurtTimesForQiu == maxHurtTimesForQiu) attackParam.attackbuff = AttackBuff.眩晕;
        base.SetDebuff(attackParam);
    }

    public override bool GetIsCanFlash(int hurtNum) => !IsBall && base.GetIsCanFlash(hurtNum);
    public override bool GetIsCanShowBloodAndAnimation() => !IsBall && base.GetIsCanShowBloodAndAnimation();

    /// <summary>Counts a hit on the ball or the guard, and returns the share of its damage that gets through.</summary>
    private float AbsorbHit()
    {
        if (IsBall)
        {
            curHurtTimesForQiu++;
            SoundManager.self?.SetEffectAC(specailAC);
            return hurtPercentForQiu;
        }
        if (!IsGuarding) return 1;
        curHurtTimesForDefending++;
        return hurtPercentForDefending;
    }
}
