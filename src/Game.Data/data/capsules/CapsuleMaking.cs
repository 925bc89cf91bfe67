namespace Game.Data;

/// <summary>Makes capsules from materials, some of which may be cards.</summary>
public static class CapsuleMaking
{
    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    public static int CountOf(int itemId) => ItemRange.IsCard(itemId) ? CardLists.Count(itemId) : Store.GetItemCount(itemId);

    /// <summary>The first material that the player doesn't have enough of.</summary>
    public static RewardAttr? Missing(IEnumerable<RewardAttr> recipe)
        => recipe.FirstOrDefault(static material => CountOf(material.itemId) < material.num);

    /// <summary>Returns false and spends nothing if a material is missing, or if a needed card is equipped or on an expedition.</summary>
    public static bool Make(int capsuleId, IReadOnlyList<RewardAttr> recipe)
    {
        if (Missing(recipe) != null) return false;
        var copiesByMaterial = recipe.Where(static material => ItemRange.IsCard(material.itemId))
            .ToDictionary(static material => material, static material => FreeCopies(material.itemId).Take(material.num).ToArray());
        if (copiesByMaterial.Any(static entry => entry.Value.Length < entry.Key.num)) return false;
        foreach (var material in recipe)
        {
            if (copiesByMaterial.TryGetValue(material, out var copyIndexes))
            {
                foreach (var copyIndex in copyIndexes) Store.UseCard(material.itemId, copyIndex, pos: -1);
            }
            else
            {
                Store.UseItemCount(material.itemId, material.num);
            }
        }
        Claims.Give(capsuleId, 1);
        return true;
    }

    private static IEnumerable<int> FreeCopies(int cardId)
        => (PlayerGear.Cards.Owned.Indexes.GetValueOrDefault(cardId) ?? [])
            .Where(copyIndex => !Profile.IsCardEquiped(cardId, copyIndex, DataManagerExternal.AnyHero))
            .Where(copyIndex => !Profile.IsCardOnExpedition(cardId, copyIndex));
}
