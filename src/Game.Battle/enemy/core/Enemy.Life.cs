using System.Numerics;

namespace Game.Battle;

/// <summary>The life of a monster, from the pool into the fight and back.</summary>
public abstract partial class Enemy
{
    private const float FallLimitY = -40;

    private Vector3 oriScale;
    private Vector3 initAnimatorScale;
    private Vector3 initCenter;
    private float initRadius;
    private float initHeight;

    public bool isBorned { get; protected set; }
    /// <summary>Whether the monster's entrance is over.</summary>
    public bool IsBorned
    {
        get => isBorned;
        set
        {
            isBorned = value;
            if (value) GameControl.Instance?.RegisterEnemysBorned(this);
            else GameControl.Instance?.UnregisterEnemysBorned(this);
        }
    }

    // Hooks for subclasses: at the end of the reset, near the end of each frame, and at the very end of a life.
    public virtual void _OnEnable() { }
    public virtual void _Update() { }
    public virtual void _OnDisable() { }

    protected override void OnCreated()
    {
        curTransform = Transform;
        animator = GetInChildren<Animator>(true)!;
        moveControl = Get<WalkController>();
        if (moveControl is { } body)
        {
            MeasureBody(body);
            initCenter = body.center;
            initRadius = body.radius;
            initHeight = body.height;
        }
        parentTF = Transform.Parent;
        oriCategory = category;
        oriScale = Transform.LocalScale;
        initAnimatorScale = animator.Transform.LocalScale;
        if (allTypes.Length == 0) GetStateTypes();
        FindGaits();
        spawnParentTF = CreateEffectParent(Transform);
    }

    protected override void OnEnabled()
    {
        Reset();
        Block.Hide();
        cameraShark?.Hide();
        EliteEffect?.Object.Hide();
        runSpeed = Dice.Float(minRunSpeed, maxRunSpeed);
        walkSpeed = Dice.Float(minWalkSpeed, maxWalkSpeed);
        backStateTime = Dice.Float(minBackStateTime, maxBackStateTime);
        animator.Enabled = true;
        animator.speed = 1;
        SetBody(true);
        _OnEnable();
        SetColor(NormalColor);
        GameControl.Instance?.AddEnemyInList(this);
        moveMode = MoveMode.Stop;
        animator.SetFloat("Forward", 1);
        ChoseNextAttack();
        ChoseNextSkill();
        CheckAttackTarget();
        RecycleAttachedEffects();
        this.Listen(EventTags.ClickExitGame, ClickExitGameEvent);
        this.Listen<ChangePlayerEvent>(ChangePlayerEvent.EVENT_TAG, _ => CheckAttackTarget());
    }

    protected override void OnDisabled()
    {
        HideHpBar();
        EndFlash();
        SetMirrorNormal();
        IsBorned = false;
        isDead = true;
        SkillReduction();
        curSpeedY = 0;
        curSpeedZ = 0;
        EndDebuffs();
        // A path or spring that is still running would also move the monster after it was reused.
        Tween.KillAll(Transform);
        moveTween = null;
        pathTF = null;
        category = oriCategory;
        Transform.LocalScale = oriScale;
        animator.Transform.LocalScale = initAnimatorScale;
        if (moveControl is { } body)
        {
            body.center = initCenter;
            body.radius = initRadius;
            body.height = initHeight;
        }
        SetCharacterController(true);
        if (GameControl.Instance is { } battle)
        {
            battle.RemoveEnemyInList(this);
            battle.curPlayer?.EnemyDeadAddPlayer();
        }
        _OnDisable();
    }

    protected override void Update()
    {
        animaInfo = animator.State();
        CheckToDead();
        FadeFlash();
        SetShadow(groundPoint.Position);
        var battle = GameControl.Instance;
        var isWon = battle is { CurGameState: GameState.Win };
        // A hit pause ends even if something else holds the monsters back.
        if (isStopAnimator && (isWon || (Time.Now >= endInterruptTm && !IsFrozen))) SetInterrupt(-1, isStart: false);
        Down();
        IsOnGround();
        if (!isReadConfig || isSetOnceWhenWin || battle is { StopAttackPlayer: true }) return;
        if (isWon)
        {
            isSetOnceWhenWin = true;
            // Debuffs don't run down any more, so ice would hold the last monster forever.
            EndDebuffs();
            if (curStateType != StateType.Dead) ChangeState(StateType.Dead);
            return;
        }
        if (isBorned && Transform.Position.Y <= FallLimitY)
        {
            LeaveStage();
            return;
        }
        PlaceEliteRing();
        if (isBorned && (curStateType != StateType.Follow || battle is { CurGameState: GameState.Runing })) CheckOutOfRoom();
        if (!Object.ActiveSelf) return;
        IsColliderWall();
        SetCheckCurDebuff();
        UpdateCD();
        if (myHp != null && showBloodtime <= 0) HideHpBar();
        if (IsFrozen) return;
        CheckBoard();
        GetDistance();
        CheckTyrantsState();
        SyncAnimationSpeed();
        _Update();
        // For developers: E blasts all monsters.
        if (Input.Pressed(Key.E) && battle is { IsDeveloper: true }) ReceiveAttack(null, new AttackParam { attackbuff = AttackBuff.爆破 });
    }

    /// <summary>Removes a monster that was pushed beyond the ends of the stage.</summary>
    public virtual void CheckOutOfRoom()
    {
        if (StageBounds.Current is { } stage && !stage.Contains(Transform.Position.Z)) LeaveStage();
    }

    /// <summary>Resets everything that changes during a monster's life.</summary>
    private void Reset()
    {
        isGravity = true;
        isGround = false;
        isDead = false;
        isNoHp = false;
        isReadConfig = false;
        isSetOnceWhenWin = false;
        isAdsorptionState = false;
        isShowAdsorptionEffect = false;
        adsorptionPoint = Vector3.Zero;
        attractSpeedRate = 0;
        isCollideWall = false;
        isColliderBlockBuild = false;
        colliderTF = null;
        curStateType = StateType.None;
        curSkillStep = SkillStep.None;
        CurHurtType = HurtType.None;
        isIgnoreCd = false;
        isGuiding = false;
        isStopAnimator = false;
        isComeIdle = false;
        isNeedProvoke = false;
        isRetreat = false;
        isSearforPlayer = false;
        isMoveToTrack = false;
        isNormalDizzinessOver = false;
        isSetDizziness = false;
        isBoundced = false;
        isDefense = false;
        endStampedeI = 0;
        curEnterGroundI = 0;
        isInvincibleInQTE = false;
        hasDrop = false;
        dropId = -1;
        groupIndex = -1;
        waveIndex = -1;
        curGroundBoard = null;
        targetBoard = null;
        targetPath = null;
        isKOOnce = false;
        isKilledByKo = false;
        isLastEnemy = false;
        IsWaitForKO = false;
        curMutexDistance = mutexDistance;
        curMoveSelectCd = 0;
        canPlayTm = 0;
        showBloodtime = -1;
        curSpeedY = 0;
        curSpeedZ = 0;
        curDrag = drag;
        curGravity = gravity;
        curFloatingValue = 0;
        checkHLJT = false;
        specialHurtI = -1;
        attackAdd = 1;
        // Random cooldowns, so that monsters that appear together don't attack together.
        foreach (var attack in attacks) attack.cdTm = Dice.Float(0, attack.skillCd);
        foreach (var skill in skills)
        {
            if (skill.MidSkill is { } midSkill) midSkill.cdTm = Dice.Float(0, midSkill.skillCd / 2);
        }
    }

    /// <summary>Returns the effects attached to the monster to the pool.</summary>
    private void RecycleAttachedEffects()
    {
        foreach (var effect in spawnParentTF.Children)
        {
            if (effect.Object != block) ResourcePool.SetRecycleOrDestroy(effect.Object);
        }
    }

    private void PlaceEliteRing()
    {
        if (category != EnemyCategory.SuperElite || EliteEffect == null) return;
        var center = Transform.Position + characterControllerCenter;
        var hasGround = Contacts.Ray(center, -Vector3.UnitY, out var hit, 5, ConstData.GroundLayerMask);
        // Without ground below, the ring is moved out of sight.
        EliteEffect.Position = hasGround ? hit.Point + new Vector3(0, 0.03f, 0) : Transform.Position - new Vector3(0, 300, 0);
    }

    private void UpdateCD()
    {
        if (showBloodtime > 0) showBloodtime -= Time.Step;
        if (IsFrozen) return;
        if (curMoveSelectCd > 0) curMoveSelectCd -= Time.Step;
        foreach (var skill in skills) CoolDown(skill.MidSkill);
        foreach (var attack in attacks) CoolDown(attack);
    }

    private static void CoolDown(NormalSkill? attack)
    {
        if (attack != null) attack.cdTm = Math.Max(attack.cdTm - Time.Step, 0);
    }
}
