namespace Game.Battle;

/// <summary>
/// What all bosses have: a bar on the screen, a second phase from half of their life on, and once a shared show with the hero: an attack in
/// the sky or a duel of lasers.
/// </summary>
public abstract partial class Boss : Enemy
{
    public enum QTEType
    {
        None = 0, Sky = 1, Laser = 2,
    }

    /// <summary>The share of life at which the second phase begins.</summary>
    public float hpDiffPercent = 0.5f;
    /// <summary>How far wings or horns reach above his head: the camera keeps them in the picture.</summary>
    public float overHead;
    /// <summary>What is seen and heard when the second phase begins.</summary>
    public NormalSkill? hpChangeSkill;
    /// <summary>The same for his entrance.</summary>
    public NormalSkill? comeSkill;
    public SceneObject[] effectsHpChange = [];
    /// <summary>For trying out a boss: the only attack and skill that he uses; -1 for his own choice.</summary>
    public int testAttackI = -1;
    public int testSkillI = -1;

    /// <summary>0, and 1 from the second phase on.</summary>
    public int valueIndex { get; protected set; }

    /// <summary>His skill covers him: half of the damage, and no sign of it.</summary>
    protected virtual bool IsGuarding => false;

    /// <summary>He has had enough of it: he comes down and gets up, and nobody keeps him from that.</summary>
    protected bool IsJuggledOut => curStateType == StateType.Floating && curFloatingValue >= maxFloatingValue;

    /// <summary>The skill during which nothing meets him, if he has one.</summary>
    protected virtual int Untouchable => int.MaxValue;

    private bool IsFree => curStateType is StateType.Move or StateType.Back or StateType.Hurt or StateType.Idle;

    public override void _OnEnable()
    {
        (isInvincibleInQTE, valueIndex, qteOnce) = (false, 0, false);
        ShowAll(true);
        ListenToShows();
    }

    public override void _OnDisable()
    {
        HideEffectHpChange();
        HideCameras();
    }

    public override void _Update()
    {
        if (valueIndex == 0 && IsBelow(hpDiffPercent)) HpChange();
        OfferShow();
    }

    public override void ChangeCurHp(float changeVal, bool isAssign)
    {
        base.ChangeCurHp(changeVal, isAssign);
        var info = new BossInfo();
        if (curHp > 0)
        {
            (info.show, info.enemyType, info.curHp, info.totalHp) = (true, enemyType, (int)curHp, (int)HP);
            (info.curShieldValue, info.totalShieldValue) = (CurShieldValue, shieldValue);
        }
        UGameEventDispatcher.dispatcherEvent(this, new BossHpChange(info));
    }

    public override void SkillReduction()
    {
        base.SkillReduction();
        CutShort(comeSkill);
        CutShort(hpChangeSkill);
    }

    public override void SetComeAnimation()
    {
        if (enemyComeAnimation == EnemyComeAnimation.ComeAnimation) ChangeState(StateType.EarlyWarning);
        else base.SetComeAnimation();
    }

    /// <summary>In a show that he shares with the hero, who would wait there for ever if something took him out of it.</summary>
    protected bool IsInShow => curStateType is StateType.QTE or StateType.Laser;

    public override bool GetIsCanBeAdsorption()
        => !IsInShow && curStateType is not (StateType.Attack or StateType.Skill or StateType.HPChange) && base.GetIsCanBeAdsorption();

    public override void SetDebuff(AttackParam attackParam)
    {
        isSetDizziness = false;
        if (!IsInShow) base.SetDebuff(attackParam);
    }

    public override bool GetIsCanReceive(AttackParam attackParam)
        => !isInvincibleInQTE && curStateType != StateType.HPChange && !IsJuggledOut
            && !(curStateType == StateType.Skill && CurSkill == Untouchable) && base.GetIsCanReceive(attackParam);

    public override void GetDefense(AttackParam attackParam)
    {
        if (qteType == QTEType.Sky && curStateType == StateType.QTE) isDefense = false;
        else base.GetDefense(attackParam);
    }

    public override void SetRealHurt(AttackParam attackParam, RoleBase? attacker)
    {
        if (IsGuarding) attackParam.damage /= 2;
        base.SetRealHurt(attackParam, attacker);
        // One who falls already is not sent up again by a late blow.
        if (isNoHp && curStateType == StateType.QTE && !animator.State().IsName("QTE.End")) Tell(BossQTEStep.End);
    }

    public override bool GetIsCanShowHurt(AttackParam attackParam)
        => !IsGuarding && (curStateType != StateType.Follow || attackParam.hurtType == HurtType.None);

    /// <summary>High in the sky nothing takes him out of the show, not even the blow that ends it: the hero would wait there for ever.</summary>
    public override bool GetIsCanSetHurtAnimation(AttackParam attackParam)
        => curStateType != StateType.QTE && (curHp <= 0 || curStateType is not (StateType.Attack or StateType.Skill or StateType.WakeUp));

    /// <summary>His bar is on the screen.</summary>
    public override void ShowBlood() { }

    public override void SetBlock(bool isBlock) => Block.SetActive(isBlock);

    public override void CheckOutOfRoom()
    {
        if (curStateType != StateType.QTE) base.CheckOutOfRoom();
    }

    public override void ChoseNextAttack() => ChooseAttack(attacks.Length == 0 ? 0 : Dice.Int(0, attacks.Length));

    /// <summary>Into the second phase.</summary>
    public virtual void HpChange()
    {
        valueIndex = 1;
        ChangeStateOut(StateType.HPChange);
    }

    /// <summary>What he carries pours out of the blast, not out of a body that still lies there.</summary>
    public override void SetDeadEffect()
    {
        base.SetDeadEffect();
        if (!Object.ActiveSelf) return;
        ShowAll(false);
        HideEffectHpChange();
    }

    protected virtual void ShowAll(bool isShown)
    {
        SetBody(isShown);
        SetShadow(isShown);
    }

    public void ShowEffectHpChange()
    {
        foreach (var effect in effectsHpChange) effect.Show();
    }

    public void HideEffectHpChange()
    {
        foreach (var effect in effectsHpChange) effect.Hide();
    }

    /// <summary>Nothing calls him out of his entrance, or he would never arrive.</summary>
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

    /// <summary>The next of some skills, by their cooldowns.</summary>
    protected void ChooseSkill(params int[] among)
    {
        if (skills.Length > 0) TakeSkill(testSkillI >= 0 ? testSkillI : GetSkillI(among));
    }

    /// <summary>So little is left of his life, and he is free to do something about it.</summary>
    protected bool IsBelow(float share) => curHp > 0 && curHp <= HP * share && IsFree;
}
