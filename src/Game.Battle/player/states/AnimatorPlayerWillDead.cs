namespace Game.Battle;

/// <summary>Decides what follows the death of a hero: another hero, a revival, or the end of the battle.</summary>
public sealed class AnimatorPlayerWillDead : PlayerBehaviour
{
    protected override PlayerStateType OwnState => PlayerStateType.WillDead;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        if (target.roleBaseType == RoleBaseType.Pet || Battle is not { } battle) return;
        if (target.roleBaseType == RoleBaseType.PVPPlayer) LevelGoalManager.Instance?.gameResultData.killPlayerCnt += 1;
        var profile = DataManager.Instance;
        if (profile.gameMode == GameMode.PVP && !HandleDeathInDuel(battle)) return;
        if (profile.gameMode != GameMode.PVP && battle.CurGameState == GameState.Win)
        {
            // The battle has been won in the meantime: the hero gets up for his victory pose.
            if (target.IsUser) EnterState(PlayerStateType.WakeUp);
            return;
        }
        var isBattleLost = profile.GetCanDoublePlayer ? HandleDeathInPair(battle) : HandleDeathAlone(battle);
        if (isBattleLost) Send(new UGameEvent(EventTags.PlayerDead));
    }

    /// <summary>With two heroes who take turns, the other one enters if he is alive. Returns true if the battle is lost.</summary>
    private bool HandleDeathInPair(GameControl battle)
    {
        if (battle.GetPlayerCount >= 2 && DataManager.Instance.playerHPInfo is null or { curHP: > 0 })
        {
            if (TryRuneRevival(battle)) return false;
            ClearEffects(withCapsules: true);
            CommonMgr.mInstance.HUD?.RemoveAllCapsuleAttr();
            battle.ChangePlayer();
            return false;
        }
        if (!target.IsUser || TryRuneRevival(battle)) return false;
        CommonMgr.mInstance.HUD?.RemoveAllCapsuleAttr();
        battle.CurGameState = GameState.Fail;
        return true;
    }

    /// <summary>An ally is revived once. Returns true if the battle is lost.</summary>
    private bool HandleDeathAlone(GameControl battle)
    {
        if (target.roleBaseType == RoleBaseType.AidPlayer)
        {
            target.aiderReliveCount++;
            if (target.aiderReliveCount == 1) target.SetRelive();
        }
        if (!target.IsUser) return false;
        if (DataManager.Instance.gameMode == GameMode.PVP) return true;
        if (TryRuneRevival(battle)) return false;
        battle.CurGameState = GameState.Fail;
        return true;
    }

    /// <summary>Handles the death of a duellist. Returns false if it has decided the duel.</summary>
    private bool HandleDeathInDuel(GameControl battle)
    {
        if (target.roleBaseType is not (RoleBaseType.PVPPlayer or RoleBaseType.Player)) return true;
        var isUser = target.IsUser;
        ClearEffects(withCapsules: isUser);
        var isLastHero = isUser ? battle.CheckInitPlayer() : battle.CheckInitPVPPlayer();
        if (isLastHero)
        {
            battle.EndDuel(isUser);
            return false;
        }
        if (!battle.IsDecided) Send(new PVPChangeRoleEvent(isUser, _isStart: isUser));
        return true;
    }

    /// <summary>Revives the hero with the rune of revival, which works once in a battle.</summary>
    private bool TryRuneRevival(GameControl battle)
    {
        if (target.runeIndirectBuff.GetValueOrDefault((int)AttackBuff.符文复活) == 0 || battle.runeReliveCount != 0) return false;
        battle.runeReliveCount = 1;
        target.SetRelive();
        target.SetReliveEffect();
        return true;
    }

    private void ClearEffects(bool withCapsules)
    {
        target.RemoveRuneDebuff();
        if (withCapsules) target.RemoveAllCapsuleAttr();
        target.curDebuff.Clear();
        target.RemoveAllRuneBuff();
    }
}
