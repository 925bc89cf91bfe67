namespace Game.Data;

/// <summary>
/// The places of a store whose goods change: which offer lies in each, and how often it was bought since. The places are filled from
/// several lists of offers, each saved under a key of its own.
/// </summary>
public sealed class StoreShelf(string changedKey, string boughtKey, params (string Key, int Places)[] parts)
{
    public int[] Offers => [.. parts.SelectMany(part => NumberList.Read(part.Key, part.Places))];

    public int[] Bought { get => NumberList.Read(boughtKey, parts.Sum(part => part.Places)); set => NumberList.Save(boughtKey, value); }

    public bool IsDue => StoreClock.HasNewGoods(Saved.Date(changedKey));

    /// <summary>Draws other goods; of each list there are so many offers.</summary>
    public void Renew(params int[] offers)
    {
        Saved.SetDate(changedKey, GameClock.Now);
        foreach (var ((key, places), count) in parts.Zip(offers)) NumberList.Save(key, DataManager.Instance.getRandoms(0, count, places));
        Bought = [];
    }
}
