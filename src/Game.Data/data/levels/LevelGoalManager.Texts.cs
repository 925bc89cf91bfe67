namespace Game.Data;

/// <summary>What the goals and enemies are called.</summary>
public sealed partial class LevelGoalManager
{
    private const string NoName = "没有名字";

    private static readonly (string Name, string Head)[] Enemies =
    [
        ("德瑞冯", ""), ("夸诺星人", ""), ("乌姆", ""), ("塞西克", ""), ("翁布雷", ""), ("精英萨昆·焚羽枭", ""), ("布拉克莫", ""),
        ("佐尔胡尔瓦", ""), ("佐尔德鲁斯", ""), ("佐尔托布拉", ""), ("超级德瑞冯·灭刃", ""), ("佐尔凯勒", "ZEKL"), ("塔维洛斯", "TWLS"),
        ("佐尔希尔斯", "ZEXES"), ("究极希尔斯", "ZEJJXES"), ("索维达", "SWD"), ("佐尔克雷尼斯", "KLNS"), ("领主佐尔托布拉", "ZETBL"),
        ("领主超级德瑞冯·灭刃", "CJDRF"), (NoName, ""), ("领主佐尔胡尔瓦", "ZEHEW"), ("普雷索星人", ""), ("熔岩布拉克莫", ""),
        ("领主布拉克莫", "BLKM"), ("领主佐尔德鲁斯", "ZEDLS"), ("萨昆·焚羽枭", ""), (NoName, ""), (NoName, ""), (NoName, ""),
        ("莫尔万", "MORVANE"), ("埃斯梅特德瑞冯", "ASMTDRF"), ("德罗莫克", "DLMK"), ("极恶莫尔万", "JEMEW"), ("芬拉斯克", "FLSK"),
        ("骸甲瓦斯科", "GLWSK"), ("托尔维", "Tolvek"),
    ];

    public string EnemyName(EnemyType enemyType)
        => Language.Of(enemyType >= 0 && (int)enemyType < Enemies.Length ? Enemies[(int)enemyType].Name : NoName);

    public string GetBossHeadSprite(EnemyType enemyType)
    {
        var head = enemyType >= 0 && (int)enemyType < Enemies.Length ? Enemies[(int)enemyType].Head : "";
        if (head.Length > 0) return "UI_boss_" + head;
        DravoLog.Error("有boss没有头像！！！");
        return "UI_boss_MORVANE";
    }

    /// <summary>A goal in words: as the aim of the level, or as the condition of a star.</summary>
    public string GetLevelGoal(LevelGoal levelGoal, bool isLevelTarget) => levelGoal.chapterGoalType switch
    {
        ChapterGoalType.TimeLimit => Language.Of("{0}秒内通关", levelGoal.limitTm),
        ChapterGoalType.EnemyMutiple when isLevelTarget => Language.Of("击杀{0}",
            List(levelGoal.enemyGoal.Select(goal => Language.Of("{0}只{1}", goal.enemyMount, EnemyName(goal.enmeyType))))),
        ChapterGoalType.EnemyMutiple => Language.Of("击杀怪物{0}", CountKill(levelGoal)),
        ChapterGoalType.Revive => Language.Of("复活次数不超过{0}", levelGoal.reviveCount),
        ChapterGoalType.HpHave => Language.Of("通关血量不低于{0}%", (int)(levelGoal.hpSurplus * 100)),
        ChapterGoalType.EnemyWaveMutiple => Language.Of("击杀{0}波怪物", levelGoal.waveMutiple),
        ChapterGoalType.BossMutiple when isLevelTarget => Language.Of("击败{0}",
            List(levelGoal.enemyGoal.Select(goal => EnemyName(goal.enmeyType)))),
        ChapterGoalType.BossMutiple => Language.Of("击杀领主{0}", CountKill(levelGoal)),
        ChapterGoalType.Combo => Language.Of("连击数达到{0}", levelGoal.comboCount),
        ChapterGoalType.NoDead => Language.Of("不复活情况下通关"),
        ChapterGoalType.Rechive => Language.Of("抵达终点"),
        ChapterGoalType.EnemyKillCnt => Language.Of("消灭{0}只怪物", levelGoal.enemyKillCnt),
        ChapterGoalType.KillPlayer => Language.Of("消灭{0}次敌方主角", levelGoal.playerKillCnt),
        _ => "",
    };

    public string CountKill(LevelGoal levelGoal) => string.Concat(levelGoal.enemyGoal.Select(goal
        => (goal.enemyMount == 1 ? EnemyName(goal.enmeyType) : Language.Of("{0}{1}只", EnemyName(goal.enmeyType), goal.enemyMount)) + " "));

    /// <summary>Chinese needs nothing between the parts.</summary>
    private static string List(IEnumerable<string> parts) => string.Join(ULanguageManager.GetLang().StartsWith("zh") ? "" : ", ", parts);
}
