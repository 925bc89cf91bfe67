namespace Game.Data;

/// <summary>
/// The slots of a store whose goods change: which offer is in each, and how often it was bought since the last change. The slots are filled
/// from several lists of offers, each saved under its own key.
/// </summary>
public sealed class StoreShelf(string changedKey, string boughtKey, params (string Key, int Places)[] parts)
{
    public int[] Offers => [.. parts.SelectMany(part => NumberList.Read(part.Key, part.Places))];

    public int[] Bought { get => NumberList.Read(boughtKey, parts.Sum(part => part.Places)); set => NumberList.Save(boughtKey, value); }

    public bool IsDue => StoreClock.HasNewGoods(Saved.Date(changedKey));

    /// <summary>Draws new goods. <paramref name="offers"/> holds the number of offers in each list.</summary>
    public void Renew(params int[] offers)
    {
        Saved.SetDate(changedKey, GameClock.Now);
        foreach (var ((key, places), count) in parts.Zip(offers)) NumberList.Save(key, DataManager.Instance.getRandoms(0, count, places));
        Bought = [];
    }
}
