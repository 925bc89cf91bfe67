namespace Game.Data;

/// <summary>
/// The slots of a store whose goods change: which offer is in each, and how often it was bought since the last change. The slots are filled
/// from several lists of offers, each saved under its own key.
/// </summary>
public sealed class StoreShelf(string changeDateKey, string purchasesKey, params (string Key, int SlotCount)[] offerLists)
{
    public int[] Offers => [.. offerLists.SelectMany(list => NumberList.Read(list.Key, list.SlotCount))];

    public int[] PurchaseCounts
    {
        get => NumberList.Read(purchasesKey, offerLists.Sum(list => list.SlotCount));
        set => NumberList.Save(purchasesKey, value);
    }

    public bool NeedsRenewal => StoreClock.HasNewGoods(Saved.Date(changeDateKey));

    /// <summary>Draws new goods. <paramref name="offerCounts"/> holds the number of offers in each list.</summary>
    public void Renew(params int[] offerCounts)
    {
        Saved.SetDate(changeDateKey, GameClock.Now);
        foreach (var ((key, slotCount), count) in offerLists.Zip(offerCounts))
        {
            NumberList.Save(key, Draws.WithoutReplacement(Enumerable.Range(0, count), slotCount));
        }
        PurchaseCounts = [];
    }
}
