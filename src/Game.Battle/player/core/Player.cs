using System.Numerics;

namespace Game.Battle;

/// <summary>
/// A hero in battle: the user's own, his rival in a duel, the friend who helps out, and the pets of both. What he is doing is told by
/// <see cref="StateType"/>; the work of each action is done by the behaviours of his animator's states.
/// </summary>
public sealed partial class Player : RoleBase
{
    /// <summary>Runs around the user's hero, who is found by it in any crowd.</summary>
    private static readonly Color UserLine = new(0.8f, 0.96f, 1, 0.5f);

    public RolesId roleType;

    // Places on his body.
    public Transform groundPoint;
    /// <summary>How near a jump attack has to be, for whoever plays by himself.</summary>
    public float jumpRadius = 3;
    public Transform HandPoint;
    public Transform head;
    public Transform SpeffectTF;
    public Transform? ComeInCameraTF;
    public Transform? curPetPos;
    public Transform? curSkillPetPos;
    public SceneObject? tran_PetCome;
    public Transform[] SwordTfs = [];
    public Transform[] capsuleLinkParent = [];
    /// <summary>"1p" or "2p" over his head, in duels.</summary>
    public SpriteRenderer? spriteRenderer;

    public PVPBrain? pvpBrain { get; set; }
    /// <summary>Leads him while he fights by himself. Pooled, he may be the user's hero today and a friend tomorrow, and each has his own.</summary>
    public ATBrain? atBrain { get; private set; }
    /// <summary>Reports what he does as a rival does, though the user leads him.</summary>
    public bool isAutoPvp;
    public int aiderReliveCount;

    private bool isAutoFight;
    private ATBrain? ownBrain;
    private AidBrain? aidBrain;
    private Transform? comeInAni;

    public bool IsAutoFight
    {
        get => isAutoFight;
        set
        {
            var helps = roleBaseType is RoleBaseType.AidPlayer or RoleBaseType.Pet;
            isAutoFight = value || helps;
            var isLed = isAutoFight && !DataManager.Instance.GetIsPVP;
            if (atBrain != null && (!isLed || atBrain is AidBrain != helps)) atBrain.Enabled = false;
            if (!isLed) return;
            atBrain = helps ? aidBrain ??= Object.Add<AidBrain>() : ownBrain ??= Object.Add<ATBrain>();
            atBrain.Enabled = true;
        }
    }

    /// <summary>The user's own hero: the one that the camera watches.</summary>
    public bool IsUser => roleBaseType == RoleBaseType.Player;

    /// <summary>A companion, on either side.</summary>
    public bool IsPet => roleBaseType is RoleBaseType.Pet or RoleBaseType.PVPPet;

    protected override void OnCreated()
    {
        curTransform = Transform;
        moveControl ??= Get<WalkController>();
        animator = GetInChildren<Animator>(true)!;
        if (moveControl is { } body) Measure(body);
        (curGravity, curDrag, buffLevel) = (gravity, drag, 0);
        parentTF = Transform.Parent;
        InitNormalSkillBuffLevel();
        spawnParentTF = MakeSpawnParent(SpeffectTF ?? Transform);
        ShowInvincible(false);
    }

    protected override void OnEnabled()
    {
        if (GameControl.Instance is not { } battle) return;
        Listen();
        if (IsPet) tran_PetCome?.Show();
        SetBody(false);
        moveMode = battle.curWindDirection == WindDirection.None ? PlayerMoveMode.RunMode : PlayerMoveMode.WindRun;
        IsAutoFight = false;
        // The first hero of a battle walks in, later ones change places.
        if (!battle.showCome || DataManager.Instance.gameMode is GameMode.PVP or GameMode.组队 || roleBaseType == RoleBaseType.Pet)
        {
            battle.showCome = true;
            SetComeInAni(true);
            SetAnimation(PlayerStateType.ComeIn);
        }
        else
        {
            SetAnimation(PlayerStateType.ChangePlayer);
        }
        InitValue();
        InitData();
        ShowSpriteRenderer();
        aiderReliveCount = 0;
        foreach (var part in bodyObjs)
        {
            if (part.Get<Figure>() is { } figure) (figure.staysSeen, figure.halo) = (IsUser, IsUser ? UserLine : Color.Clear);
        }
        if (IsUser)
        {
            // Only who comes back from the bench: a hero on trial has a life of his own.
            if (DataManager.Instance.playerHPInfo is { HP: not 1 } banked && banked.playerId == (int)roleType) ChangeCurHp(banked.curHP, true);
            if (CameraManager.Instance is { } camera) camera.ObserveGoal = Transform;
        }
        if (IsUser || roleBaseType == RoleBaseType.AidPlayer || DataManager.Instance.gameMode == GameMode.远征) InitUsedSkillIndexs();
        if (roleBaseType == RoleBaseType.Pet) InitPetSkillCd();
        tyrantsState = TyrantsState.无霸体;
    }

    protected override void OnDisabled()
    {
        if (IsPet) tran_PetCome?.Hide();
        if (pvpBrain != null) pvpBrain.Enabled = false;
        if (Get<ExpeditionBrain>() is { } wanderer) wanderer.Enabled = false;
        animator.speed = 1;
        qteCameraSky?.Object.Hide();
        qteCameraLaser?.Object.Hide();
        laserFailCamera?.Object.Hide();
        gasEffect?.Hide();
        AddForce(Vector3.Zero);
        curSpeedZ = 0;
        if (DataManager.Instance.GetIsPVP && GameControl.Instance is { } battle) Tool.SetPositionX(Transform, battle.layerXs[0]);
    }

    protected override void Update()
    {
        CountDamage();
        animaInfo = animator.State();
        Move();
        CheckOnGround();
        checkBoard();
        CheckColliderWall();
        Timetick();
        CheckLockScene();
        SetCheckCurDebuff();
        UpdatePos();
        UpdateInterruptTM();
        SetShadow(groundPoint.Position);
        CheckSkillEffect();
        SetReliveBuff();
        SetRuneZhanyiBuff();
        CheckKuangnuBuff();
        if (IsPet) FollowOwner();
    }

    /// <summary>Everything that a battle changes, back to its start.</summary>
    public void InitValue()
    {
        (isGround, isGravity) = (false, true);
        (GasPoint, CurGas) = (1, 0);
        CtlPlayer = true;
        isExplosiveGas = false;
        gasCDEndTm = gasEndTm = 0;
        CurDodgeEnemyInfos.Clear();
        (curSkillStep, isCharge, jumpCount, curFloatingValue, curAttack) = (SkillStep.None, false, 0, 0, -1);
        (isInvincibleInQTE, isColliderBlockBuild, BossQteEnd) = (false, false, true);
        (jumpMoveZ, curGravity, curDrag) = (0, gravity, drag);
        ForgetWishes();
        LeaveHolds();
        if (IsUser && stateType != PlayerStateType.ChangePlayer) ChangeRotation(true);
    }

    /// <summary>Who left a battle, or his place in it, in a grip, in a pull or at a box comes again without it.</summary>
    private void LeaveHolds()
    {
        SetCharacterController(true);
        SetShadow(true);
        SetRemoveSokobanBox();
        (attractSpeedRate, curGroundBoard) = (0, null);
    }

    /// <summary>Steps back for the next hero.</summary>
    public void BeChangedPlayer()
    {
        BackHome();
        SkillReduction();
        if (GameControl.Instance is { } battle)
        {
            battle.SetEnemyBlock(false);
            battle.LeaveFinisher();
        }
        Object.Hide();
    }

    public void RestSkillAndBuff()
    {
        BackHome();
        SkillReduction();
        EndAllThatLasts();
        RemoveAllRuneBuff();
    }

    public void RestPVPState()
    {
        BackHome();
        SkillReduction();
        (isRun, ctlPlayer) = (false, false);
    }

    public void ShowSpriteRenderer()
    {
        if (spriteRenderer == null) return;
        var isDuel = DataManager.Instance.GetIsPVP;
        if (isDuel) spriteRenderer.sprite = ImageUtil.GetSprite(roleBaseType is RoleBaseType.Player or RoleBaseType.Pet ? "1p" : "2p");
        spriteRenderer.Object.SetActive(isDuel);
        TurnMark();
    }

    /// <summary>The mark is read from the side, whichever way he looks.</summary>
    private void TurnMark()
    {
        if (spriteRenderer != null) spriteRenderer.Transform.Rotation = ToCamera;
    }

    public void SetComeInAni(bool active)
    {
        if (GameControl.Instance is not { showComeInCamera: true }) return;
        if (active) comeInAni ??= DataManager.Instance.fightPool.Spawn("ComeInCamera", Transform.Position, Quaternion.Identity, Transform, false, false);
        if (!comeInAni.Exists()) return;
        comeInAni.LocalPosition = Vector3.Zero;
        comeInAni.Object.SetActive(active);
    }

    /// <summary>Whoever carried him away gives him back.</summary>
    internal void BackHome()
    {
        if (Transform.Parent != parentTF) Transform.SetParent(parentTF);
    }

    private void FollowOwner()
    {
        if (GameControl.Instance is not { } battle) return;
        var owner = roleBaseType == RoleBaseType.Pet ? battle.curPlayer : battle.curPVPPlayer;
        if (roleBaseType == RoleBaseType.Pet && battle.isSpringPath && owner?.curPetPos is { } place)
        {
            Transform.Position = place.Position;
            SetAnimation(PlayerStateType.Move);
        }
        if (owner is not { roleType: Companion.Keeper }) SetAnimation(PlayerStateType.Dead);
        if (battle.CurGameState == GameState.Runing) ShowBlood();
    }
}
