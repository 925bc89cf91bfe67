namespace Game.Data;

/// <summary>Makes capsules from materials, some of which may be cards.</summary>
public static class CapsuleMaking
{
    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    public static int Held(int itemId) => ItemRange.IsCard(itemId) ? Profile.GetCardNum(itemId) : Store.GetItemCount(itemId);

    /// <summary>The first material that the player doesn't have enough of.</summary>
    public static RewardAttr? Missing(IEnumerable<RewardAttr> recipe) => recipe.FirstOrDefault(static need => Held(need.itemId) < need.num);

    /// <summary>Returns false and spends nothing if a material is missing, or if a needed card is equipped or on an expedition.</summary>
    public static bool Make(int capsuleId, IReadOnlyList<RewardAttr> recipe)
    {
        if (Missing(recipe) != null) return false;
        var cards = recipe.Where(static need => ItemRange.IsCard(need.itemId))
            .ToDictionary(static need => need, static need => FreeCopies(need.itemId).Take(need.num).ToArray());
        if (cards.Any(static need => need.Value.Length < need.Key.num)) return false;
        foreach (var need in recipe)
        {
            if (!cards.TryGetValue(need, out var copies)) Store.UseItemCount(need.itemId, need.num);
            else foreach (var copy in copies) Store.UseCard(need.itemId, copy, -1);
        }
        Claims.Give(capsuleId, 1);
        return true;
    }

    private static IEnumerable<int> FreeCopies(int cardId)
        => (Profile.GetCardIndexDic(true).GetValueOrDefault(cardId) ?? [])
            .Where(copy => !Profile.IsCardEquiped(cardId, copy, 0) && !Profile.IsCardAway(cardId, copy));
}
