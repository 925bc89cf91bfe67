namespace Game.Battle;

/// <summary>The level of a monster in each game mode.</summary>
internal static class EnemyLevels
{
    public const int Max = 100;
    private const int MaxBuffLevel = 9;
    /// <summary>Added to the debuff level, because monsters use the upper half of the levels.</summary>
    private const int BuffLevelOffset = 4;

    public static int Of(int entryLevel)
    {
        var profile = DataManager.Instance;
        var levelConfig = LevelSaver.Instance?.CurLevelConfig;
        var level = entryLevel >= 0 ? entryLevel : levelConfig?.enemyLevel ?? 1;
        var playerLevel = UDataSupport.Instance?.GetItemLevel((int)ItemIdEnum.角色等级) ?? 1;
        var isHard = profile.gameDiffculty == GameDiffculty.hard;
        switch (profile.gameMode)
        {
            case GameMode.剧情:
                if (isHard && entryLevel < 0 && levelConfig != null) level = levelConfig.enemyLevelHard;
                level += (isHard ? profile.LevelOfHard : profile.LevelOfEasy).GetValueOrDefault(profile.selectChapterI);
                break;
            case GameMode.BOSS:
                level = GetChallengeLevel(profile.curBossChallengeType, playerLevel);
                level += profile.LevelOfBoss.GetValueOrDefault(profile.selectChapterI);
                DravoLog.Log("enemyLvel e ", level);
                break;
            case GameMode.元素试炼: level = ElementLords.LevelFor(playerLevel, isHard); break;
            // The level follows the trial after the last one that was won, up to the last trial.
            case GameMode.终极试炼 when profile.levelOfFinal is { Length: > 0 } levels:
                level = playerLevel + levels[Math.Clamp(profile.saveFinalChallengeI + 1, 0, levels.Length - 1)];
                break;
        }
        return Math.Clamp(level, 1, Max);
    }

    public static int GetBuffLevel(int entryLevel)
    {
        var level = entryLevel >= 0 ? entryLevel : LevelSaver.Instance?.CurLevelConfig?.enemyBuffLevel ?? 1;
        return Math.Min(level + BuffLevelOffset, MaxBuffLevel);
    }

    private static int GetChallengeLevel(ChallengeType challengeType, int playerLevel) => challengeType switch
    {
        ChallengeType.简单 => (int)(playerLevel * 0.7f),
        ChallengeType.普通 => (int)(playerLevel * 0.85f),
        ChallengeType.噩梦 => (int)(playerLevel * 1.15f),
        ChallengeType.地狱 => (int)(playerLevel * 1.3f),
        _ => playerLevel,
    };
}
