namespace Game.Screens;

/// <summary>The equipment of a player on the world rankings, as rows of icons.</summary>
internal static class LeaderboardGear
{
    /// <summary>Items beyond the number of icons are left out.</summary>
    public static void Show(IReadOnlyList<RewardItem> icons, IEnumerable<int> items)
    {
        int[] ids = [.. items];
        icons.Show(ids, static (icon, id) => icon.Init(id, num: 1, "", RewardItem.DefaultSize, scaleToSize: false));
    }

    /// <summary>The cards of all heroes, the best first.</summary>
    public static IEnumerable<int> CardsOf(List<WorldRoleInfo>? heroes)
    {
        var cards = (heroes ?? [])
            .SelectMany(static hero => hero.equipCard != null && hero.equipCard.TryGetValue(hero.roleId, out var deck) ? deck : []);
        return cards.OrderByDescending(static card => card.star).ThenByDescending(static card => card.level).Select(static card => card.cardId);
    }
}
