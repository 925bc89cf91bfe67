namespace Game.Data;

/// <summary>
/// Counts the player's actions for daily tasks and achievements. Most actions are reported as daily missions; others are counted by the
/// currencies that the player spends. This doesn't work for items that can be sold, because a sale spends them too.
/// </summary>
internal static class ActionCounter
{
    private static readonly Dictionary<MissionEveryDay, RenWuType> TasksByMission = new()
    {
        [MissionEveryDay.关卡挑战] = RenWuType.完成普通关卡, [MissionEveryDay.PVP挑战] = RenWuType.完成pvp挑战,
        [MissionEveryDay.卡牌升级] = RenWuType.完成卡牌升级, [MissionEveryDay.卡牌洗练] = RenWuType.完成卡牌洗练,
        [MissionEveryDay.装备强化] = RenWuType.完成装备升级, [MissionEveryDay.远征副本] = RenWuType.完成远征,
        [MissionEveryDay.卡牌融合] = RenWuType.完成卡牌融合, [MissionEveryDay.神器升级] = RenWuType.完成神器升级,
        [MissionEveryDay.首领挑战] = RenWuType.完成boss挑战,
    };

    public static void CountMission(DataManager profile, MissionEveryDay mission, int times)
    {
        if (TasksByMission.TryGetValue(mission, out var kind)) profile.CountTask(kind, times);
        if (mission == MissionEveryDay.关卡挑战) Achievements.Count(ChengJiuType.完成普通关卡, times);
    }

    public static void CountSpent(DataManager profile, int itemId, int count)
    {
        switch ((ItemIdEnum)itemId)
        {
            case ItemIdEnum.金币: profile.CountTask(RenWuType.花费金币, count); break;
            case ItemIdEnum.钻石: profile.CountTask(RenWuType.花费钻石, count); break;
            case ItemIdEnum.PVP勋章: profile.CountTask(RenWuType.完成pvp积分兑换, 1); break;
        }
    }

    public static void CountPlainDraw(DataManager profile)
    {
        profile.CountTask(RenWuType.完成普通抽卡, 1);
        Achievements.Count(ChengJiuType.累计普通抽卡, 1);
    }

    /// <summary>A draw of five or more cards at once.</summary>
    public static void CountMultiDraw(DataManager profile)
    {
        profile.CountTask(RenWuType.完成五连抽卡, 1);
        Achievements.Count(ChengJiuType.累计五连抽卡, 1);
    }
}
