namespace Game.Battle;

/// <summary>
/// Base of all bosses: a life bar on the screen, a second phase from half of their life
/// on, and one scripted scene with the hero, an attack in the sky or a laser duel.
/// </summary>
public abstract partial class Boss : Enemy
{
    public enum QTEType
    {
        None = 0, Sky = 1, Laser = 2,
    }

    /// <summary>The share of life at which the second phase begins.</summary>
    public float hpDiffPercent = 0.5f;
    /// <summary>How far wings or horns reach above the head. The camera keeps them in view.</summary>
    public float overHead;
    /// <summary>Effects and sounds at the start of the second phase.</summary>
    public NormalSkill? hpChangeSkill;
    /// <summary>Effects and sounds of the entrance.</summary>
    public NormalSkill? comeSkill;
    public SceneObject[] effectsHpChange = [];
    /// <summary>For testing a boss: the only attack and skill that it uses; -1 lets it choose.</summary>
    public int testAttackI = -1;
    public int testSkillI = -1;

    /// <summary>0 in the first phase, 1 in the second.</summary>
    public int valueIndex { get; protected set; }

    /// <summary>Whether the current skill protects the boss: half the damage, and no reaction to hits.</summary>
    protected virtual bool IsGuarding => false;

    /// <summary>Index of the skill during which the boss can't be hit.</summary>
    protected virtual int InvulnerableSkill => int.MaxValue;

    private bool CanReact => curStateType is StateType.Move or StateType.Back or StateType.Hurt or StateType.Idle;

    public override void _OnEnable()
    {
        isInvincibleInQTE = false;
        valueIndex = 0;
        qteOnce = false;
        SetVisible(true);
        ListenToQtes();
    }

    public override void _OnDisable()
    {
        HideEffectHpChange();
        HideCameras();
    }

    public override void _Update()
    {
        if (valueIndex == 0 && IsHealthBelow(hpDiffPercent)) HpChange();
        OfferQte();
    }

    public override void ChangeCurHp(float changeVal, bool isAssign)
    {
        base.ChangeCurHp(changeVal, isAssign);
        var info = new BossInfo();
        if (curHp > 0)
        {
            info.show = true;
            info.enemyType = enemyType;
            info.curHp = (int)curHp;
            info.totalHp = (int)HP;
            info.curShieldValue = CurShieldValue;
            info.totalShieldValue = shieldValue;
        }
        UGameEventDispatcher.dispatcherEvent(this, new BossHpChange(info));
    }

    public override void SkillReduction()
    {
        base.SkillReduction();
        CancelAttack(comeSkill);
        CancelAttack(hpChangeSkill);
    }

    public override void SetComeAnimation()
    {
        if (enemyComeAnimation == EnemyComeAnimation.ComeAnimation) ChangeState(StateType.EarlyWarning);
        else base.SetComeAnimation();
    }

    /// <summary>Whether the boss is in a scripted scene with the hero, who would wait there forever if something interrupted the boss.</summary>
    protected bool IsInQte => curStateType is StateType.QTE or StateType.Laser;

    public override bool GetIsCanBeAdsorption()
        => !IsInQte && curStateType is not (StateType.Attack or StateType.Skill or StateType.HPChange) && base.GetIsCanBeAdsorption();

    public override void SetDebuff(AttackParam attackParam)
    {
        isSetDizziness = false;
        if (!IsInQte) base.SetDebuff(attackParam);
    }

    public override bool GetIsCanReceive(AttackParam attackParam)
    {
        if (isInvincibleInQTE || curStateType == StateType.HPChange) return false;
        if (curStateType == StateType.Floating && IsJuggledOut) return false;
        if (curStateType == StateType.Skill && CurSkill == InvulnerableSkill) return false;
        return base.GetIsCanReceive(attackParam);
    }

    public override void GetDefense(AttackParam attackParam)
    {
        if (qteType == QTEType.Sky && curStateType == StateType.QTE) isDefense = false;
        else base.GetDefense(attackParam);
    }

    public override void SetRealHurt(AttackParam attackParam, RoleBase? attacker)
    {
        if (IsGuarding) attackParam.damage /= 2;
        base.SetRealHurt(attackParam, attacker);
        // A late hit must not restart the fall of a boss that is already falling.
        if (isNoHp && curStateType == StateType.QTE && !animator.State().IsName("QTE.End")) SendQteStep(BossQTEStep.End);
    }

    public override bool GetIsCanShowHurt(AttackParam attackParam)
        => !IsGuarding && (curStateType != StateType.Follow || attackParam.hurtType == HurtType.None);

    /// <summary>Nothing interrupts a boss in the sky, not even the hit that ends the scene, or the hero would wait there forever.</summary>
    public override bool GetIsCanSetHurtAnimation(AttackParam attackParam)
    {
        var isBusy = curStateType is StateType.Attack or StateType.Skill or StateType.WakeUp;
        return curStateType != StateType.QTE && (curHp <= 0 || !isBusy);
    }

    /// <summary>The life bar of a boss is on the screen.</summary>
    public override void ShowBlood() { }

    public override void SetBlock(bool isBlock) => SetBlockActive(isBlock);

    public override void CheckOutOfRoom()
    {
        if (curStateType != StateType.QTE) base.CheckOutOfRoom();
    }

    public override void ChoseNextAttack() => ChooseAttack(attacks.Length == 0 ? 0 : Dice.Int(0, attacks.Length));

    /// <summary>Starts the second phase.</summary>
    public virtual void HpChange()
    {
        valueIndex = 1;
        ChangeStateOut(StateType.HPChange);
    }

    /// <summary>Hides the body, so that the loot comes out of the explosion.</summary>
    public override void SetDeadEffect()
    {
        base.SetDeadEffect();
        if (!Object.ActiveSelf) return;
        SetVisible(false);
        HideEffectHpChange();
    }

    protected virtual void SetVisible(bool isVisible)
    {
        SetBody(isVisible);
        SetShadow(isVisible);
    }

    public void ShowEffectHpChange()
    {
        foreach (var effect in effectsHpChange) effect.Show();
    }

    public void HideEffectHpChange()
    {
        foreach (var effect in effectsHpChange) effect.Hide();
    }

    /// <summary>Nothing may interrupt the boss's entrance, or it would never arrive.</summary>
    public override void StopAttackPlayer(StopReason stopReason)
    {
        if (isBorned) base.StopAttackPlayer(stopReason);
    }

    protected void ChooseAttack(int index)
    {
        if (attacks.Length == 0) return;
        CurAttack = Math.Clamp(testAttackI >= 0 ? testAttackI : index, 0, attacks.Length - 1);
        attackRadius = attacks[CurAttack].skillRadius;
    }

    /// <summary>Chooses the next of the given skills, by their cooldowns.</summary>
    protected void ChooseSkill(params int[] skillIndexes)
    {
        if (skills.Length > 0) SelectSkill(testSkillI >= 0 ? testSkillI : GetSkillI(skillIndexes));
    }

    /// <summary>Whether the boss has at most this share of its life left, and is free to react.</summary>
    protected bool IsHealthBelow(float healthFraction) => curHp > 0 && curHp <= HP * healthFraction && CanReact;
}
