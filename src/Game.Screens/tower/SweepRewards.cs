namespace Game.Screens;

/// <summary>The rewards of the day's sweep. They are drawn once; otherwise the player could open the tower again and again for better ones.</summary>
internal static class SweepRewards
{
    private const string DrawnForKey = "sweepDrawnFor";
    private const string FloorsKey = "sweepFloors";

    /// <summary>The rewards of each floor up to the given one.</summary>
    public static OrderedDictionary<int, List<RewardAttr>> UpTo(int floor)
    {
        var day = $"{Texts.Of(DataManager.Instance.EndlessTime.Date)} {floor}";
        if (UPlayerUtils.GetString(DrawnForKey, "") != day || UPlayerUtils.GetString(FloorsKey, "") == "")
        {
            UPlayerUtils.Save(DrawnForKey, day);
            UPlayerUtils.Save(FloorsKey, SaveText.OfMap(Draw(floor), static reward => $"{reward.itemId}_{reward.num}"));
        }
        return SaveText.ParseMap(UPlayerUtils.GetString(FloorsKey, ""), fieldCount: 2, static numbers => new RewardAttr(numbers[0], numbers[1]));
    }

    private static Dictionary<int, List<RewardAttr>> Draw(int floors)
    {
        DataManager.Instance.secChallenge = true;
        var rewards = Enumerable.Range(1, floors).ToDictionary(static floor => floor, static floor =>
        {
            var drops = EndlessPanel.RowOf(floor).GetDropResult(isClear: false);
            return drops.Select(static drop => new RewardAttr(drop.itemId, drop.count)).ToList();
        });
        DataManager.Instance.secChallenge = false;
        return rewards;
    }
}
