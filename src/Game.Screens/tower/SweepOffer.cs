namespace Game;

/// <summary>What the day's sweep of the tower brings. It is drawn once: whoever opened the tower often enough could choose otherwise.</summary>
internal static class SweepOffer
{
    private const string DrawnForKey = "sweepDrawnFor";
    private const string ItemsKey = "sweepItems";

    /// <summary>Items and how many of each, for all floors up to the given one.</summary>
    public static Dictionary<int, int> UpTo(int floor)
    {
        var day = $"{Texts.Of(DataManager.Instance.EndlessTime.Date)} {floor}";
        if (UPlayerUtils.GetString(DrawnForKey, "") != day)
        {
            UPlayerUtils.Save(DrawnForKey, day);
            UPlayerUtils.Save(ItemsKey, SaveText.OfList(Draw(floor), static item => $"{item.Key}_{item.Value}"));
        }
        return SaveText.List(UPlayerUtils.GetString(ItemsKey, ""), 2, static numbers => (numbers[0], numbers[1])).ToDictionary();
    }

    private static Dictionary<int, int> Draw(int floors)
    {
        var sums = new Dictionary<int, int>();
        DataManager.Instance.secChallenge = true;
        for (var floor = 1; floor <= floors; floor++)
        {
            foreach (var drop in EndlessPanel.RowOf(floor).GetDropResult(false)) sums[drop.itemId] = sums.GetValueOrDefault(drop.itemId) + drop.count;
        }
        DataManager.Instance.secChallenge = false;
        return sums;
    }
}
