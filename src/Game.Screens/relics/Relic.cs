namespace Game.Screens;

/// <summary>A relic and its ten nodes, and what happens when one of them opens.</summary>
public static class Relic
{
    /// <summary>From this level on, a node opens the nodes behind it.</summary>
    public const int LevelToOpenNext = 5;

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    public static int[] NodesOf(ItemIdEnum relic)
        => [.. Enumerable.Range(0, Profile.GetHolyPointSize()).Select(i => Profile.GetHolyItemPointId(relic, i))];

    /// <summary>The number of nodes that have a level.</summary>
    public static int ActiveNodes(ItemIdEnum relic)
        => NodesOf(relic).Count(node => Store.GetItemCount(node) > 0 && Store.GetItemLevel(node) > 0);

    /// <summary>Gives the player a relic or a node.</summary>
    public static void Grant(int itemId) => Claims.Give(itemId, 1);

    public static void OpenNode(ItemIdEnum relic, int node)
    {
        Grant(node);
        UpgradableNodes(relic).Add(node);
    }

    /// <summary>The open nodes of a relic that can still be upgraded.</summary>
    public static List<int> UpgradableNodes(ItemIdEnum relic)
    {
        Profile.dir_holyId_holyPointId_canLvUp.TryAdd((int)relic, []);
        return Profile.dir_holyId_holyPointId_canLvUp[(int)relic];
    }

    /// <summary>Shows what the whole relic adds to every hero.</summary>
    public static void ShowBonuses(ItemIdEnum relic, ShowAttr[] rows)
    {
        var bonuses = Profile.GetHolyAttrs(relic).ToArray();
        rows.Show(bonuses, static (row, bonus) => row.Refresh(bonus.Key, (int)bonus.Value, showJiaHao: true));
    }
}
