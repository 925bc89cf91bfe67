namespace Game.Battle;

/// <summary>Changes of the hero's state.</summary>
public sealed partial class Player
{
    private PlayerStateType stateType;

    public int rollLoopI { get; private set; }
    public OpenType openType { get; set; }
    public int curSkillIForKO { get; set; }

    public PlayerStateType StateType { get => stateType; set => stateType = value; }

    private CommonSkill? CurSkillSlot => skills.ElementAtOrDefault(CurSkill);

    /// <summary>Whether the hero reports his actions by events, which the combos of computer rivals rely on.</summary>
    internal bool ReportsPvp => roleBaseType == RoleBaseType.PVPPlayer || isAutoPvp;

    /// <summary>Enters a state, even if it is the current one. Callers first check whether it is allowed, and set the values that it uses.</summary>
    public void SetAnimation(PlayerStateType type)
    {
        // The victory pose is the last state in a battle, because the result comes at its end.
        if (stateType == PlayerStateType.Win && type is not (PlayerStateType.ComeIn or PlayerStateType.ChangePlayer)) return;
        CheckCurrentState(type);
        if (AnimationToPlay(type) is { } name) animator.Play(name);
        switch (type)
        {
            case PlayerStateType.Move: UGameEventDispatcher.dispatcherEvent(this, new PVPPlayerHurtEvent(startHurt: false)); break;
            case PlayerStateType.Hurt when ReportsPvp: UGameEventDispatcher.dispatcherEvent(this, new PVPPlayerHurtEvent(startHurt: true)); break;
            case PlayerStateType.Stun when ReportsPvp: UGameEventDispatcher.dispatcherEvent(this, new PVPPlayerStun(startHurt: true)); break;
            case PlayerStateType.SkillForKO: animator.SetInt("SkillIForKO", curSkillIForKO); break;
        }
        if (stateType != PlayerStateType.Attack) BeChangeAttackDir = false;
        if (roleBaseType != RoleBaseType.PVPPlayer) endWaitRushTime = -1;
        LogStateChange(type);
        stateType = type;
        animator.SetInt("StateI", (int)type);
        if (type == PlayerStateType.ExplosiveGas && DataManager.Instance.gameMode == GameMode.PVP) ShowInvincible(true);
    }

    private void LogStateChange(PlayerStateType type)
    {
        if (GameControl.Instance is not { } battle) return;
        if (IsUser && battle.showPlayerLog) Log.Info($"<color=red>【Player】</color>:StateType->{stateType},type->{type}");
        if (roleBaseType == RoleBaseType.PVPPlayer && battle.showPVPPlayerLog)
        {
            Log.Info($"<color=magenta>【PVPPlayer】</color>:StateType->{stateType},type->{type}");
        }
    }

    /// <summary>Resets what lasts only as long as the current state.</summary>
    public void CheckCurrentState(PlayerStateType nextState)
    {
        if (stateType == PlayerStateType.JumpUp && nextState != PlayerStateType.JumpUp) jumpCount = 0;
        // A hit may end a pull before its animation has begun, so the animation's end can't be relied on to give back control.
        if (stateType == PlayerStateType.Adsorption && nextState != PlayerStateType.Adsorption && isAdsorptionState)
        {
            isAdsorptionState = false;
            CtlPlayer = true;
        }
        // The same goes for the leap at the crab boss.
        if (stateType == PlayerStateType.JumpForSlash && nextState != PlayerStateType.JumpForSlash) CtlPlayer = true;
        if (stateType == nextState) return;
        if (stateType == PlayerStateType.Relive) EndRevival();
        // Monsters keep away until the hero has entered or got up, and a finisher may cut that short.
        var keptMonstersAway = stateType is PlayerStateType.ComeIn or PlayerStateType.ChangePlayer or PlayerStateType.Relive;
        if (IsUser && keptMonstersAway && GameControl.Instance is { } battle) battle.StopAttackPlayer = false;
    }

    public void SetRollLoopState(int i)
    {
        rollLoopI = i;
        SetAnimation(PlayerStateType.RollLoop);
    }

    public void SetShowSword(bool isShow)
    {
        foreach (var sword in SwordTfs) sword.Object.SetActive(isShow);
    }

    public override bool isNameWithCurStateStype() => stateType switch
    {
        PlayerStateType.ComeIn => animaInfo.IsName("ComeIn"),
        PlayerStateType.ChangePlayer => animaInfo.IsName("ChangePlayer"),
        PlayerStateType.Attack => animaInfo.IsName(NumberedNames.Get("Attack", curAttack)),
        PlayerStateType.RushAttack => animaInfo.IsName("RushAttack"),
        PlayerStateType.JumpAttack => animaInfo.IsName(NumberedNames.Get("JumpAttack", jumpAttackI)),
        PlayerStateType.QTE => animaInfo.IsName("QTE.Start") || animaInfo.IsName("QTE.End"),
        PlayerStateType.ExplosiveGas => animaInfo.IsName("ExplosiveGas"),
        PlayerStateType.Skill => SkillAnimationName(CurSkill) is { } name && animaInfo.IsName(name),
        PlayerStateType.SkillForKO => curSkillStep != SkillStep.End && SkillAnimationName(curSkillIForKO) is { } name && animaInfo.IsName(name),
        _ => false,
    };

    /// <summary>The animation that a state starts directly. The others are reached through "StateI".</summary>
    private string? AnimationToPlay(PlayerStateType type) => type switch
    {
        PlayerStateType.Attack => NumberedNames.Get("Attack", curAttack),
        PlayerStateType.Skill => NumberedNames.Get(CurSkillSlot?.PreSkill != null ? "SkillPre" : "Skill", CurSkill),
        PlayerStateType.JumpAttack => NumberedNames.Get("JumpAttack", jumpAttackI),
        PlayerStateType.QTE => "QTE.Start",
        PlayerStateType.Hurt => NumberedNames.Get("Hurt", (int)CurHurtType),
        PlayerStateType.OpenDoor => NumberedNames.Get("OpenDoor", (int)openType),
        PlayerStateType.ClimbWall => "ClimbWall",
        PlayerStateType.RollLoop => NumberedNames.Get("RollLoop", rollLoopI),
        PlayerStateType.JumpUp => NumberedNames.Get("JumpUp", jumpCount),
        PlayerStateType.Floating => "Floating",
        PlayerStateType.BeStampede => "BeStampede.Fall",
        PlayerStateType.TailWind => "TailWind.Fall",
        PlayerStateType.Boxing => "Boxing.Wait",
        PlayerStateType.JumpForSlash => "JumpForSlash",
        PlayerStateType.ClampForShow => "ClampForShow.Struggle",
        PlayerStateType.ClampForPlier => "ClampForPlier.Fall",
        _ => null,
    };
}
