namespace Game.Data;

/// <summary>Reads rewards from the tables: "item,count;item,count;".</summary>
internal static class RewardTables
{
    private const int FirstGrowthBox = (int)ItemIdEnum.成长礼包开始;
    private const int LevelsPerBox = 5;

    public static List<RewardAttr> Read(string awards)
        => awards.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(entry => entry.Split(','))
            .Select(parts => new RewardAttr(Texts.ToInt(parts[0]), Texts.ToInt(parts.ElementAtOrDefault(1)))).ToList();

    public static List<RewardAttr> OfResourceLevel(int type, int level) => FindRow(type, level) is { } row ? Read(row.awards) : [];

    /// <summary>
    /// The count of the reward, by the number of kills: that of the first reward at first, of the second above the row's "nomal", and of the
    /// last from its "hard" on.
    /// </summary>
    public static int CountByKills(int type, int level, int kills)
    {
        var rewards = OfResourceLevel(type, level);
        if (rewards.Count == 0) return 0;
        var row = FindRow(type, level)!;
        if (kills >= row.hard) return rewards[^1].num;
        if (kills > row.nomal && rewards.Count > 1) return rewards[1].num;
        return rewards[0].num;
    }

    /// <summary>The boxes of the growth fund open one after another, every five levels of the player.</summary>
    public static bool IsGrowthBoxOpen(int box)
    {
        if (box is < FirstGrowthBox or > (int)ItemIdEnum.成长礼包结束) return false;
        return PlayerExperience.Level >= GrowthBoxLevel(box);
    }

    public static int GrowthBoxLevel(int box) => LevelsPerBox * (box - FirstGrowthBox + 1);

    private static Rec_RewardData? FindRow(int type, int level)
    {
        var row = ConfigData.Instance.rewardConfigData.GetValueOrDefault(type)?.GetValueOrDefault(level);
        if (row == null) DravoLog.Error($"there are no rewards of kind {type} for level {level}");
        return row;
    }
}
