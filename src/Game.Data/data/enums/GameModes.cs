namespace Game.Data;

/// <summary>The mode of a battle. Member names are part of save keys.</summary>
public enum GameMode
{
    None = 0, 剧情 = 1, BOSS = 2, PVP = 3, 经验 = 4, 金币 = 5, 水晶 = 6, 远征 = 7, 组队 = 8, 无尽 = 9, 擂台赛 = 10,
    角斗场 = 11, 元素试炼 = 12, 终极试炼 = 13, 图萨克实验室 = 14,
}

/// <summary>The kind of a PVP fight.</summary>
public enum PVPType
{
    普通 = 0, 擂台赛 = 1, 角斗场 = 2,
}

public enum ExpeditionLevelType
{
    Normal = 0, BOSS = 1, PVP = 2,
}

/// <summary>Story difficulty. Member names are part of save keys.</summary>
public enum GameDiffculty
{
    easy = 0, hard = 1,
}

/// <summary>Difficulty of a boss challenge.</summary>
public enum ChallengeType
{
    简单 = 0, 普通 = 1, 困难 = 2, 噩梦 = 3, 地狱 = 4,
}

/// <summary>What a resource level gives.</summary>
public enum ResChallengeType
{
    金币 = 0, 经验 = 1, 水晶 = 2,
}

/// <summary>The story line.</summary>
public enum ChapterLevelType
{
    斐恩篇 = 1, 罗克篇 = 2, 活动篇 = 3,
}

/// <summary>The kind of a level's goals.</summary>
public enum ChapterType
{
    NormalChapter = 0, BossChapter = 1,
}

/// <summary>What a level goal asks for.</summary>
public enum ChapterGoalType
{
    TimeLimit = 0, EnemyMutiple = 1, Revive = 2, HpHave = 3, EnemyWaveMutiple = 4, BossMutiple = 5,
    Combo = 6, NoDead = 7, Rechive = 8, EnemyKillCnt = 9, KillPlayer = 10,
}

/// <summary>What an elite task asks for.</summary>
public enum EliteTaskGoalType
{
    BossMultiple = 0, PassChapter = 1,
}

/// <summary>The one kind of chapter reward.</summary>
public enum RewardsType
{
    ChapterRewards = 0,
}
