using System.Numerics;

namespace Game.Battle;

/// <summary>
/// A hero in battle: the player's own, the rival in a duel, the ally who helps out, and the pets of both.
/// <see cref="StateType"/> is his current state; the behaviours of his animator's states do the work of each.
/// </summary>
public sealed partial class Player : RoleBase
{
    /// <summary>Outline that makes the player's hero easy to find in a crowd.</summary>
    private static readonly Color UserOutline = new(0.8f, 0.96f, 1, 0.5f);

    public RolesId roleType;

    // Points on the hero's body.
    public Transform groundPoint;
    /// <summary>Distance at which a computer player uses a jump attack.</summary>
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
    /// <summary>The mark "1p" or "2p" over the hero's head, in duels.</summary>
    public SpriteRenderer? spriteRenderer;

    public PVPBrain? pvpBrain { get; set; }
    /// <summary>The brain of auto-play. A pooled hero may be reused as an ally, for which there is another brain.</summary>
    public ATBrain? atBrain { get; private set; }
    /// <summary>Reports the hero's actions like those of a computer rival, although the player controls him.</summary>
    public bool isAutoPvp;
    public int aiderReliveCount;

    private bool isAutoFight;
    private ATBrain? autoPlayBrain;
    private AidBrain? aidBrain;
    private Transform? comeInAni;

    public bool IsAutoFight
    {
        get => isAutoFight;
        set
        {
            var isHelper = roleBaseType is RoleBaseType.AidPlayer or RoleBaseType.Pet;
            isAutoFight = value || isHelper;
            var usesBrain = isAutoFight && !DataManager.Instance.GetIsPVP;
            var hasOtherBrain = (atBrain is AidBrain) != isHelper;
            if (atBrain != null && (!usesBrain || hasOtherBrain)) atBrain.Enabled = false;
            if (!usesBrain) return;
            if (isHelper)
            {
                aidBrain ??= Object.Add<AidBrain>();
                atBrain = aidBrain;
            }
            else
            {
                autoPlayBrain ??= Object.Add<ATBrain>();
                atBrain = autoPlayBrain;
            }
            atBrain.Enabled = true;
        }
    }

    /// <summary>Whether this is the player's own hero, whom the camera follows.</summary>
    public bool IsUser => roleBaseType == RoleBaseType.Player;

    /// <summary>Whether this is a companion, on either side.</summary>
    public bool IsPet => roleBaseType is RoleBaseType.Pet or RoleBaseType.PVPPet;

    protected override void OnCreated()
    {
        curTransform = Transform;
        moveControl ??= Get<WalkController>();
        animator = GetInChildren<Animator>(true)!;
        if (moveControl is { } body) MeasureBody(body);
        curGravity = gravity;
        curDrag = drag;
        buffLevel = 0;
        parentTF = Transform.Parent;
        InitNormalSkillBuffLevel();
        spawnParentTF = CreateEffectParent(SpeffectTF ?? Transform);
        ShowInvincible(false);
    }

    protected override void OnEnabled()
    {
        if (GameControl.Instance is not { } battle) return;
        ListenToEvents();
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
            if (part.Get<Figure>() is { } figure)
            {
                figure.staysSeen = IsUser;
                figure.halo = IsUser ? UserOutline : Color.Clear;
            }
        }
        if (IsUser)
        {
            // Only for a hero who returns from the bench: one on trial has a life of his own.
            if (DataManager.Instance.playerHPInfo is { HP: not 1 } benchedHero && benchedHero.playerId == (int)roleType)
            {
                ChangeCurHp(benchedHero.curHP, isAssign: true);
            }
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
        if (Get<ExpeditionBrain>() is { } expeditionBrain) expeditionBrain.Enabled = false;
        animator.speed = 1;
        qteCameraSky?.Object.Hide();
        qteCameraLaser?.Object.Hide();
        laserFailCamera?.Object.Hide();
        gasEffect?.Hide();
        AddForce(Vector3.Zero);
        curSpeedZ = 0;
        if (DataManager.Instance.GetIsPVP) ReturnToMiddleLane();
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

    /// <summary>Resets everything that a battle changes.</summary>
    public void InitValue()
    {
        isGround = false;
        isGravity = true;
        ResetGas();
        CtlPlayer = true;
        EndGas();
        gasCDEndTm = 0;
        gasEndTm = 0;
        CurDodgeEnemyInfos.Clear();
        curSkillStep = SkillStep.None;
        isCharge = false;
        jumpCount = 0;
        curFloatingValue = 0;
        curAttack = -1;
        isInvincibleInQTE = false;
        isColliderBlockBuild = false;
        BossQteEnd = true;
        jumpMoveZ = 0;
        curGravity = gravity;
        curDrag = drag;
        ClearInputBuffer();
        ReleaseHolds();
        if (IsUser && stateType != PlayerStateType.ChangePlayer) ChangeRotation(isRight: true);
    }

    /// <summary>A pooled hero may have left his last battle while grabbed, pulled or at a box.</summary>
    private void ReleaseHolds()
    {
        SetCharacterController(true);
        SetShadow(true);
        SetRemoveSokobanBox();
        attractSpeedRate = 0;
        curGroundBoard = null;
    }

    /// <summary>Leaves the fight for the next hero.</summary>
    public void BeChangedPlayer()
    {
        DetachFromCarrier();
        SkillReduction();
        if (GameControl.Instance is { } battle)
        {
            battle.SetEnemyBlock(false);
            battle.ReleaseFinisherTarget();
        }
        Object.Hide();
    }

    public void RestSkillAndBuff()
    {
        DetachFromCarrier();
        SkillReduction();
        EndLastingEffects();
        RemoveAllRuneBuff();
    }

    public void RestPVPState()
    {
        DetachFromCarrier();
        SkillReduction();
        isRun = false;
        ctlPlayer = false;
    }

    public void ShowSpriteRenderer()
    {
        if (spriteRenderer == null) return;
        var isDuel = DataManager.Instance.GetIsPVP;
        if (isDuel) spriteRenderer.sprite = ImageUtil.GetSprite(roleBaseType is RoleBaseType.Player or RoleBaseType.Pet ? "1p" : "2p");
        spriteRenderer.Object.SetActive(isDuel);
        FaceMarkToCamera();
    }

    /// <summary>The mark faces the camera, whichever way the hero looks.</summary>
    private void FaceMarkToCamera()
    {
        if (spriteRenderer != null) spriteRenderer.Transform.Rotation = FacingCamera;
    }

    public void SetComeInAni(bool active)
    {
        if (GameControl.Instance is not { showComeInCamera: true }) return;
        if (active)
        {
            comeInAni ??= DataManager.Instance.fightPool.Spawn("ComeInCamera", Transform.Position, Quaternion.Identity, Transform,
                isAutoShow: false, isAdd: false);
        }
        if (!comeInAni.Exists()) return;
        comeInAni.LocalPosition = Vector3.Zero;
        comeInAni.Object.SetActive(active);
    }

    /// <summary>Detaches the hero from anything that carried him.</summary>
    internal void DetachFromCarrier()
    {
        if (Transform.Parent != parentTF) Transform.SetParent(parentTF);
    }

    private void FollowOwner()
    {
        if (GameControl.Instance is not { } battle) return;
        var owner = roleBaseType == RoleBaseType.Pet ? battle.curPlayer : battle.curPVPPlayer;
        if (roleBaseType == RoleBaseType.Pet && stateType != PlayerStateType.Dead && battle.isSpringPath && owner?.curPetPos is { } petPoint)
        {
            Transform.Position = petPoint.Position;
            SetAnimation(PlayerStateType.Move);
        }
        if (owner is not { roleType: Companion.Summoner }) SetAnimation(PlayerStateType.Dead);
        if (battle.CurGameState == GameState.Runing) ShowBlood();
    }
}
