namespace Game.Data;

/// <summary>The texts of goals and the names of enemies.</summary>
public sealed partial class LevelGoalManager
{
    private const string NoName = "没有名字";

    /// <summary>Names and portraits of enemies. Those that are missing here have no name, and only bosses have a portrait.</summary>
    private static readonly Dictionary<EnemyType, (string Name, string Head)> Enemies = new()
    {
        [EnemyType.Drevon] = ("德瑞冯", ""),
        [EnemyType.Quarnoid] = ("夸诺星人", ""),
        [EnemyType.VULM] = ("乌姆", ""),
        [EnemyType.Thessik] = ("塞西克", ""),
        [EnemyType.Ombrel] = ("翁布雷", ""),
        [EnemyType.Sarkun] = ("精英萨昆·焚羽枭", ""),
        [EnemyType.Brakmor] = ("布拉克莫", ""),
        [EnemyType.ZorHulvar] = ("佐尔胡尔瓦", ""),
        [EnemyType.ZorDrusk] = ("佐尔德鲁斯", ""),
        [EnemyType.ZorTobrak] = ("佐尔托布拉", ""),
        [EnemyType.HyperDrevon] = ("超级德瑞冯·灭刃", ""),
        [EnemyType.ZorKelb] = ("佐尔凯勒", "ZEKL"),
        [EnemyType.Tavelos] = ("塔维洛斯", "TWLS"),
        [EnemyType.ZorSylth] = ("佐尔希尔斯", "ZEXES"),
        [EnemyType.VaelSylth] = ("究极希尔斯", "ZEJJXES"),
        [EnemyType.Sorvida] = ("索维达", "SWD"),
        [EnemyType.Zorcrennith] = ("佐尔克雷尼斯", "KLNS"),
        [EnemyType.ZorTobrakBoss] = ("领主佐尔托布拉", "ZETBL"),
        [EnemyType.HyperDrevonBoss] = ("领主超级德瑞冯·灭刃", "CJDRF"),
        [EnemyType.ZorHulvarBoss] = ("领主佐尔胡尔瓦", "ZEHEW"),
        [EnemyType.Plessor] = ("普雷索星人", ""),
        [EnemyType.BrakmorEX] = ("熔岩布拉克莫", ""),
        [EnemyType.BrakmorBoss] = ("领主布拉克莫", "BLKM"),
        [EnemyType.ZorDruskBoss] = ("领主佐尔德鲁斯", "ZEDLS"),
        [EnemyType.SarkunNormal] = ("萨昆·焚羽枭", ""),
        [EnemyType.Morvane] = ("莫尔万", "MORVANE"),
        [EnemyType.EsmetDrevon] = ("埃斯梅特德瑞冯", "ASMTDRF"),
        [EnemyType.Drommok] = ("德罗莫克", "DLMK"),
        [EnemyType.EvilMorvane] = ("极恶莫尔万", "JEMEW"),
        [EnemyType.Fennrask] = ("芬拉斯克", "FLSK"),
        [EnemyType.SkullVaskol] = ("骸甲瓦斯科", "GLWSK"),
        [EnemyType.Tolvek] = ("托尔维", "Tolvek"),
    };

    public string EnemyName(EnemyType enemyType)
        => Language.Of(Enemies.TryGetValue(enemyType, out var enemy) ? enemy.Name : NoName);

    public string GetBossHeadSprite(EnemyType enemyType)
    {
        if (Enemies.TryGetValue(enemyType, out var boss) && boss.Head.Length > 0) return "UI_boss_" + boss.Head;
        DravoLog.Error("有boss没有头像！！！");
        return "UI_boss_MORVANE";
    }

    /// <summary>The text of a goal: as the target of the level, or as the condition for a star.</summary>
    public string GetLevelGoal(LevelGoal levelGoal, bool isLevelTarget) => levelGoal.chapterGoalType switch
    {
        ChapterGoalType.TimeLimit => Language.Of("{0}秒内通关", levelGoal.limitTm),
        ChapterGoalType.EnemyMutiple when isLevelTarget => Language.Of("击杀{0}",
            JoinList(levelGoal.enemyGoal.Select(goal => Language.Of("{0}只{1}", goal.enemyMount, EnemyName(goal.enmeyType))))),
        ChapterGoalType.EnemyMutiple => Language.Of("击杀怪物{0}", CountKill(levelGoal)),
        ChapterGoalType.Revive => Language.Of("复活次数不超过{0}", levelGoal.reviveCount),
        ChapterGoalType.HpHave => Language.Of("通关血量不低于{0}%", (int)(levelGoal.hpSurplus * 100)),
        ChapterGoalType.EnemyWaveMutiple => Language.Of("击杀{0}波怪物", levelGoal.waveMutiple),
        ChapterGoalType.BossMutiple when isLevelTarget => Language.Of("击败{0}",
            JoinList(levelGoal.enemyGoal.Select(goal => EnemyName(goal.enmeyType)))),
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

    /// <summary>Separates the parts with commas, which Chinese doesn't need here.</summary>
    private static string JoinList(IEnumerable<string> parts) => string.Join(ULanguageManager.GetLang().StartsWith("zh") ? "" : ", ", parts);
}
