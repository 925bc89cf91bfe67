namespace Game.Battle;

/// <summary>The rounds of a ranked duel: who loses when the time is up, and the wait before the next round.</summary>
public sealed partial class GameControl
{
    private const float RecheckSeconds = 5;

    private IEnumerable<Player> Fighters
    {
        get
        {
            foreach (var fighter in (Player?[])[curPlayer, curPVPPlayer, curPet, curPVPPet])
            {
                if (fighter != null) yield return fighter;
            }
        }
    }

    private void ListenToDuelEvents()
    {
        this.Listen(EventTags.PVPEndTime, EndRound);
        this.Listen<PvpWaitChangeRoleEvent>(PvpWaitChangeRoleEvent.PvpWaitChangeRoleEventTag, BringInNextHero);
        this.Listen<PVPTimeResetEvent>(PVPTimeResetEvent.PVPTimeResetEventTag, BeginRound);
    }

    public void DisableControl() => SetControl(false);

    public void DelyCheckPvpState()
    {
        if (IsFallen(curPVPPlayer)) DefeatHero(curPVPPlayer!, isPlayer: false);
    }

    private void SetControl(bool hasControl)
    {
        foreach (var fighter in Fighters) fighter.CtlPlayer = hasControl;
    }

    /// <summary>Ends the duel when a side has no hero left. Only the first result counts.</summary>
    public void EndDuel(bool userLost)
    {
        if (IsDecided) return;
        CurGameState = userLost ? GameState.Fail : GameState.Win;
        var enteredHeroes = userLost ? curPlayerI : curPVPPlayerI;
        CommonMgr.mInstance.HUD?.ShowFallen(userLost, enteredHeroes - 1);
        UGameEventDispatcher.dispatcherEvent(this, new GameResultEvent(!userLost));
    }

    private void EndRound()
    {
        if (IsDecided || curPlayer is not { } user || curPVPPlayer is not { } rival) return;
        var userLost = user.curHp / user.HP < rival.curHp / rival.HP;
        var loser = userLost ? user : rival;
        var isLastHero = userLost ? CheckInitPlayer() : CheckInitPVPPlayer();
        if (isLastHero)
        {
            EndDuel(userLost);
        }
        else if (!IsFallen(loser))
        {
            DefeatHero(loser, isPlayer: userLost);
        }
        else if (!userLost)
        {
            CallLater(nameof(DelyCheckPvpState), RecheckSeconds);
        }
    }

    private void DefeatHero(Player loser, bool isPlayer)
    {
        // A freeze would keep the loser standing, and stay on him in his next battle.
        loser.EndLastingEffects();
        DisableControl();
        loser.SetAnimation(PlayerStateType.WillDead);
        UGameEventDispatcher.dispatcherEvent(this, new PVPChangeRoleEvent(isPlayer, _isStart: isPlayer));
    }

    private void BringInNextHero(PvpWaitChangeRoleEvent evt)
    {
        var enteredHeroes = evt.isPlayer ? curPlayerI : curPVPPlayerI;
        CommonMgr.mInstance.HUD?.ShowFallen(evt.isPlayer, enteredHeroes - 1);
        if (evt.isPlayer) ChangePlayer();
        else ChangePVPPlayer();
        DisableControl();
        // The last round may have ended with the winner behind the position where the next hero enters.
        if (curPlayer is not { } user || curPVPPlayer is not { } rival) return;
        var isRivalRight = rival.Transform.Position.Z >= user.Transform.Position.Z;
        user.ChangeRotation(isRivalRight);
        rival.ChangeRotation(!isRivalRight);
    }

    private void BeginRound(PVPTimeResetEvent evt)
    {
        if (!evt.isStart || !evt.isPlayer) return;
        SetControl(true);
        UGameEventDispatcher.dispatcherEvent(this, new UGameEvent(EventTags.PVPchangerole));
    }

    private static bool IsFallen(Player? hero) => hero is { StateType: PlayerStateType.WillDead or PlayerStateType.Dead };
}
