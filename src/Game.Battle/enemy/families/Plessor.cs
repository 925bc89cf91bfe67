namespace Game.Battle;

/// <summary>
/// Tiles from brow to tail. It rolls itself up and bounces about; hit often enough on the way, the ball lies there dizzy. And it guards:
/// whoever goes on striking then is thrown off, and at last struck back.
/// </summary>
public sealed class Plessor : Enemy
{
    private const int Ball = 0;
    private const int Counter = 1;

    /// <summary>The ball: as long as it is shown, there is nothing else.</summary>
    public SceneObject? qiu;
    public float hurtPercentForQiu = 0.4f;
    public int maxHurtTimesForQiu = 3;
    public float hurtPercentForDefending = 0.1f;
    /// <summary>So many blows it takes before it strikes back.</summary>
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
        (canDefenseTm, curHurtTimesForQiu, curHurtTimesForDefending) = (0, 0, 0);
        qiu?.Hide();
        defenseEffect?.Hide();
    }

    public override void _OnDisable() => qiu?.Hide();

    public override void ChoseNextSkill()
    {
        if (skills.Length > 0) TakeSkill(Ball);
    }

    /// <summary>Unlike others it can be hit behind its guard.</summary>
    public override bool GetIsCanReceive(AttackParam attackParam)
        => isBorned && !isDead && !isGuiding && waveIndex < 0 && !IsSpent && curFloatingValue < maxFloatingValue;

    public override void CheckAttacker(RoleBase? attacker, AttackParam attackParam)
    {
        // A hero who throws blows back would get this one for ever.
        if (IsGuarding && !attackParam.isReflected) attacker?.ReceiveAttack(this, new AttackParam { hurtType = HurtType.Hurt1 });
    }

    public override void GetDefense(AttackParam attackParam)
    {
        if (IsBall || IsGuarding || Time.Now < canDefenseTm) isDefense = false;
        else base.GetDefense(attackParam);
    }

    /// <summary>Runes add nothing against tiles.</summary>
    protected override float GetDamageFactor(AttackParam attackParam)
    {
        if (attackParam.isPercentDamage)
        {
            base.GetDamageFactor(attackParam);
            return 1;
        }
        var more = attackParam.isElement
            ? curDebuff.GetValueOrDefault(AttackBuff.冰冻)?.elementAddition
            : curDebuff.GetValueOrDefault(AttackBuff.眩晕)?.physicsAddition;
        return (1 + (more ?? 0)) * Absorb();
    }

    public override bool GetIsCanShowHurt(AttackParam attackParam)
    {
        if (IsBall) return true;
        if (!IsGuarding) return base.GetIsCanShowHurt(attackParam);
        if (curHurtTimesForDefending >= maxHurtTimesForDefending && curHp > 0 && skills.Length > Counter)
        {
            CurSkill = Counter;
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

    /// <summary>Counts a blow on the ball or on the guard, and tells how much of it goes through.</summary>
    private float Absorb()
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
