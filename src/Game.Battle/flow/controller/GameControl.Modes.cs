namespace Game.Battle;

/// <summary>What the individual game modes change.</summary>
public sealed partial class GameControl
{
    private static readonly HashSet<int> ExpeditionRivals
        = [.. Enum.GetValues<RolesId>().Select(static hero => (int)hero).Where(static hero => !RosterHero.IsStoryBoss(hero))];

    /// <summary>One entry for ten levels of the player.</summary>
    public float[] hpMultipleByLevel = [];
    public BossPlayerConfig[] bossPlayerConfigs = [];

    public float hpMultiple { get; private set; } = 1;
    public float PlayerPower { get; private set; }
    public float EnemyPower { get; private set; }

    /// <summary>Ratio of the player's power to the enemies' power; 1 if either is missing.</summary>
    public float PowerRatio => PlayerPower > 0 && EnemyPower > 0 ? PlayerPower / EnemyPower : 1;

    /// <summary>The row of a chapter that is played with a fixed hero; -1 for none.</summary>
    public int CheckBossPlayer()
    {
        var profile = DataManager.Instance;
        if (profile.gameMode != GameMode.剧情 || profile.gameDiffculty != GameDiffculty.easy) return -1;
        return Array.FindIndex(bossPlayerConfigs, row => row.chapterI == profile.selectChapterI);
    }

    public void InitPower()
    {
        var profile = DataManager.Instance;
        var isDuel = profile.gameMode == GameMode.PVP;
        var level = PlayerExperience.Level;
        if (!isDuel) hpMultiple = 1;
        else if (hpMultipleByLevel.ElementAtOrDefault(level / 10) is > 0 and var multiple) hpMultiple = multiple;
        var fixedHeroIndex = CheckBossPlayer();
        profile.IsBossChapter = fixedHeroIndex >= 0;
        if (fixedHeroIndex >= 0) TryPlayerId = playerNames[bossPlayerConfigs[fixedHeroIndex].playerI].itemId;

        var recommendedPower = LevelGoalManager.Instance?.CurLevelInfor?.RecommendPower ?? 0;
        EnemyPower = isDuel ? Math.Max(profile.pvpHelper.PvpPlayerUser?.power ?? 0, profile.pvpHelper.DivisionPower) : recommendedPower;
        if (fixedHeroIndex >= 0) PlayerPower = recommendedPower;
        else if (isDuel) PlayerPower = playerIds.Sum(entry => profile.GetPvpPower(entry.roleId, IspvpPlayer: false, Index: 0));
        else PlayerPower = playerIds.Count > 0 ? profile.GetPower(playerIds[0].roleId) : 0;
        if (isDuel && profile.pvpType == PVPType.擂台赛) profile.pvpHelper.SetBrainLevelByPower();
    }

    public void RevialFinalChallenge()
    {
        curPlayerI = 0;
        var hero = new PVPRoleId(0, DataManager.Instance.FinalChallengeRoleId, 0);
        if (playerIds.Count == 0) playerIds.Add(hero);
        else playerIds[0] = hero;
        SpawnPlayer(-1);
        CurGameState = GameState.Runing;
        CommonMgr.mInstance.HUD?.Show();
    }

    private void InitTeams()
    {
        var profile = DataManager.Instance;
        playerIds = [.. profile.GetSelectRoleTeamIds().OrderBy(static entry => entry.pos)];
        pvpPlayerIds = [];
        curPlayerI = 0;
        curPVPPlayerI = 0;
        switch (profile.gameMode)
        {
            case GameMode.PVP:
                playerIds = profile.GetPVPTeamIds();
                pvpPlayerIds = profile.pvpHelper.IstestRoles ? profile.pvpHelper.testRoles : profile.pvpHelper.brainTeamIds;
                break;
            case GameMode.远征 when profile.expeditionLevelType == ExpeditionLevelType.PVP:
                var heroes = Array.FindAll(playerNames, static entry => ExpeditionRivals.Contains(entry.itemId));
                expeditionPlayerId = heroes.Length == 0 ? 0 : heroes[Dice.Int(0, heroes.Length)].itemId;
                break;
            case GameMode.终极试炼:
                playerIds = [new PVPRoleId(0, profile.FinalChallengeRoleId, 0)];
                break;
        }
        var hasFriend = profile.gameMode == GameMode.组队 || profile.isAidPlayer;
        if (hasFriend && profile.pvpHelper.AidPlayerUser?.roleInfo?.ElementAtOrDefault(0) is { } friend)
        {
            curAidPlayerId = friend.roleId;
            aidPlayerSkinIndex = friend.skinIndex;
        }
    }
}
