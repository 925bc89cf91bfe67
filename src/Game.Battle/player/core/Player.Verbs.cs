namespace Game.Battle;

/// <summary>Actions that the player or a brain can request. Each one checks whether the hero may do it, and does it at once or queues it.</summary>
public sealed partial class Player
{
    private const float waitRushTime = 1;
    /// <summary>Share of a skill that must be over before the next one can be queued.</summary>
    private const float MinQueueProgress = 0.8f;
    /// <summary>Share of the combo's last attack, or of a dodge, that must be over before another attack can be queued.</summary>
    private const float MinAttackQueueProgress = 0.5f;
    private const int LaserPowerPerSkill = 10;

    /// <summary>Seconds within which the next press continues the combo.</summary>
    public float AttackBreakTime;
    public NormalSkill[] Jumpattacks = [];
    public NormalSkill? playerRushAttack;
    public CommonSkill[] skillsForKO = [];
    /// <summary>Chance of each finisher, in percent.</summary>
    public int[] skillForKORates = [];

    public bool willAttack;
    public bool willJumpAttack;
    public bool willRushAttack;
    /// <summary>The queued skill; -1 for none.</summary>
    public int willSkillI = -1;
    public bool isNextJump;
    public bool isCharge;
    public int chargeLevel;
    public float curAtkTime;
    public float curJumpAtkTime;
    public int jumpAttackI;
    /// <summary>Whether the hero turns for the next hit.</summary>
    public bool BeChangeAttackDir;
    public bool ChangeAttackRight;
    /// <summary>Whether the player has steered during this skill.</summary>
    public bool isSkillEnter;

    private bool ctlPlayer;
    /// <summary>One bit for each skill: whether its button was released since the last press.</summary>
    private int releasedSkillBits;
    private int jumpCount;
    private bool bePointMoveRight;
    private bool bePointMoveLeft;
    private float endWaitRushTime = -1;

    /// <summary>Whether the hero obeys commands. A frozen one doesn't, even if a scene gives back control meanwhile.</summary>
    public bool CtlPlayer
    {
        get => ctlPlayer && !IsFrozen;
        set
        {
            ctlPlayer = value;
            if (!value)
            {
                isRun = false;
                curSpeedZ = 0;
            }
        }
    }

    public int JumpCount { get => jumpCount; set => jumpCount = value; }
    public float InputMoveDir { get; set; }

    private bool IgnoresInput => curHp <= 0 || stateType == PlayerStateType.WillDead || !CtlPlayer;

    private bool CanStartSkill => stateType is PlayerStateType.Move or PlayerStateType.Attack or PlayerStateType.Hurt or PlayerStateType.JumpUp
        or PlayerStateType.JumpFly;

    private bool IsSkillNearlyOver => stateType == PlayerStateType.Skill && isNameWithCurStateStype()
        && CurSkillSlot?.PartOf(curSkillStep) is { } part && animaInfo.NormalisedTime >= MinQueueProgress * part.EndProgress;

    public bool SetAttack()
    {
        if (IgnoresInput) return false;
        switch (stateType)
        {
            case PlayerStateType.JumpUp when IsCanJumpAttack():
                jumpAttackI = NextIndex(jumpAttackI, curJumpAtkTime, Jumpattacks.Length);
                curJumpAtkTime = AttackBreakTime;
                ClearInputBuffer();
                SetAnimation(PlayerStateType.JumpAttack);
                break;
            case PlayerStateType.Attack:
                var isLastNearlyOver = animaInfo.IsName(NumberedNames.Get("Attack", curAttack))
                    && animaInfo.NormalisedTime >= MinAttackQueueProgress * attacks[curAttack].EndProgress;
                if (curAttack < attacks.Length - 1 || isLastNearlyOver) willAttack = true;
                break;
            case PlayerStateType.Move when Time.Now <= endWaitRushTime:
                SetAnimation(PlayerStateType.RushAttack);
                break;
            case PlayerStateType.Move:
                curAttack = NextIndex(curAttack, curAtkTime, attacks.Length);
                curAtkTime = AttackBreakTime;
                ClearInputBuffer();
                SetAnimation(PlayerStateType.Attack);
                break;
            case PlayerStateType.BackJump:
                if (animaInfo.IsName("BackJump") && animaInfo.NormalisedTime >= MinAttackQueueProgress) willRushAttack = true;
                break;
            case PlayerStateType.JumpAttack:
                willJumpAttack = jumpAttackI + 1 < Jumpattacks.Length;
                break;
        }
        return true;

        static int NextIndex(int index, float remainingSeconds, int count) => remainingSeconds > 0 && index + 1 < count ? index + 1 : 0;
    }

    /// <summary>For a moment after a dodge back, an attack becomes a rush.</summary>
    public void SetWaitRushAttack(bool startWait)
    {
        if (roleBaseType != RoleBaseType.PVPPlayer) endWaitRushTime = startWait ? Time.Now + waitRushTime : -1;
    }

    /// <summary>Doesn't check the cooldown. Callers do, with <see cref="CheckSkillCD"/>.</summary>
    public bool SetSkill(int skillIndex)
    {
        releasedSkillBits &= ~(1 << skillIndex);
        if (IgnoresInput || skillLevels.ElementAtOrDefault(skillIndex) <= 0 || skills.ElementAtOrDefault(skillIndex)?.MidSkill == null) return false;
        if (!CanStartSkill && roleBaseType != RoleBaseType.Pet)
        {
            if (IsSkillNearlyOver && willSkillI < 0 && skillIndex != CurSkill) willSkillI = skillIndex;
            return false;
        }
        CurSkill = skillIndex;
        ClearInputBuffer();
        skills[skillIndex].StartCooldown();
        if (roleBaseType is RoleBaseType.Player or RoleBaseType.Pet)
        {
            UGameEventDispatcher.dispatcherEvent(this, new StartSkillCD(ButtonOf(CurSkill)));
            UGameEventDispatcher.dispatcherEvent(null, new LaserPowerEvent(LaserPowerPerSkill));
            if (InputMoveDir != 0) ChangeRotation(InputMoveDir > 0);
        }
        CallCompanion();
        SetAnimation(PlayerStateType.Skill);
        return true;
    }

    /// <summary>Releases a charged skill.</summary>
    public void SetCharge(int skillI)
    {
        releasedSkillBits |= 1 << skillI;
        if (skillI == CurSkill) isCharge = false;
    }

    /// <summary>After a short press, the button is already released when the charge begins.</summary>
    internal void BeginCharge()
    {
        isCharge = (releasedSkillBits & (1 << CurSkill)) == 0;
        chargeLevel = 0;
    }

    public void SetMove(float direction)
    {
        // During a hit pause the hero doesn't move.
        if (IgnoresInput || !animator.Enabled)
        {
            curSpeedZ = 0;
            return;
        }
        InputMoveDir = direction;
        var isRight = direction >= 0;
        switch (stateType)
        {
            case PlayerStateType.Move:
                StartRunning(isRight);
                break;
            case PlayerStateType.JumpUp or PlayerStateType.JumpFly when jumpCount != 2 && !isGround:
                StartRunning(isRight);
                break;
            case PlayerStateType.Attack or PlayerStateType.Skill:
                curSpeedZ = 0;
                BeChangeAttackDir = direction != 0 && (direction > 0) != IsLookRight;
                ChangeAttackRight = BeChangeAttackDir && direction > 0;
                if (stateType == PlayerStateType.Skill) isSkillEnter = true;
                break;
            case PlayerStateType.JumpAttack:
                if (jumpAttackI + 1 < Jumpattacks.Length) ChangeRotation(isRight);
                curSpeedZ = 0;
                break;
            case PlayerStateType.SokobanReady or PlayerStateType.SokobanMove:
                PushBox(direction);
                break;
            case PlayerStateType.WindIdle or PlayerStateType.WindRun:
                isRun = true;
                curSpeedZ = isRight ? UpwindSpeed : -UpwindSpeed;
                break;
            default:
                if (stateType == PlayerStateType.ClimbWall) isRun = false;
                curSpeedZ = 0;
                break;
        }
    }

    public void SetMoveControlDir(bool right, bool left)
    {
        bePointMoveRight = right;
        bePointMoveLeft = left;
    }

    public void StopMove()
    {
        isRun = false;
        curSpeedZ = 0;
        InputMoveDir = 0;
        SetMoveControlDir(right: false, left: false);
    }

    public void SetJump()
    {
        if (IgnoresInput) return;
        if (stateType == PlayerStateType.Attack && (IsLookRight ? bePointMoveLeft : bePointMoveRight))
        {
            SetAnimation(PlayerStateType.BackJump);
            SetDodgeAction(isStart: true);
            return;
        }
        if (stateType is not (PlayerStateType.Move or PlayerStateType.Attack or PlayerStateType.JumpUp or PlayerStateType.SokobanReady
            or PlayerStateType.SokobanMove) || jumpCount >= 2) return;
        if (jumpCount == 1)
        {
            isNextJump = true;
            SetDodgeAction(isStart: true);
        }
        else if (isGround)
        {
            ClearInputBuffer();
            jumpCount = 1;
            if (!IsPet) SetAnimation(PlayerStateType.JumpUp);
            SetDodgeAction(isStart: true);
        }
        SetRemoveSokobanBox();
    }

    /// <summary>Uses the finisher on the monster that waits for it.</summary>
    public bool SetSkillForKO()
    {
        if (GameControl.Instance is not { KOEnemy: { } beatenEnemy } battle || roleBaseType == RoleBaseType.Pet || IgnoresInput) return false;
        if (CameraManager.Instance is not { } camera || !camera.CheckInCamera(beatenEnemy.Transform, 0)) return false;
        if (IsGrabbed || stateType is PlayerStateType.Skill or PlayerStateType.SkillForKO) return false;
        curSkillIForKO = 0;
        battle.SetCountKOTime(isStart: false);
        SetAnimation(PlayerStateType.SkillForKO);
        return true;
    }

    public bool SetSkillForLaserKO()
    {
        if (IgnoresInput || !CanStartSkill) return false;
        curSkillIForKO = 1;
        SetAnimation(PlayerStateType.SkillForKO);
        return true;
    }

    public int GetCurSkillIForKO()
    {
        var roll = Dice.Int(0, 100);
        var sum = 0;
        for (var i = 0; i < skillForKORates.Length; i++)
        {
            sum += skillForKORates[i];
            if (sum >= roll) return i;
        }
        return 0;
    }

    /// <summary>Clears all queued actions. If a hit interrupted them, they must not be carried out later.</summary>
    private void ClearInputBuffer()
    {
        willAttack = false;
        willJumpAttack = false;
        willRushAttack = false;
        isNextJump = false;
        willSkillI = -1;
    }

    private void StartRunning(bool isRight)
    {
        isRun = true;
        ChangeRotation(isRight);
        curSpeedZ = isRight ? GetMoveSpeed() : -GetMoveSpeed();
    }

    /// <summary>Moving towards the box pushes it; any other direction lets go of it.</summary>
    private void PushBox(float direction)
    {
        var isRight = IsLookRight;
        var isTowardsBox = isRight ? direction > 0 : direction < 0;
        if (isTowardsBox)
        {
            var boxSpeed = isRight ? WalkSpeed : -WalkSpeed;
            isRun = CanMoveBox(isRight);
            curSpeedZ = isRun ? boxSpeed : 0;
            return;
        }
        isToSokoban = false;
        ChangeRotation(!isRight);
        SetRemoveSokobanBox();
        SetAnimation(PlayerStateType.Move);
    }
}
