namespace Game.Data;

/// <summary>
/// The cards, capsules or devices that the player owns. Each copy of an item has its own index: one more than the last index of that item, or
/// 0. An item without copies keeps its empty list.
/// </summary>
internal sealed class OwnedCopies(string key)
{
    private readonly SavedCollection<OrderedDictionary<int, List<int>>> indexes = new(
        key, text => SaveText.ParseMap(text, 1, numbers => numbers[0]), map => SaveText.OfMap(map, Texts.Of));

    /// <summary>The ids of all items that the player owns a copy of.</summary>
    public List<int> Ids { get; } = CreateListForRun();
    public OrderedDictionary<int, List<int>> Indexes => indexes.Value;

    public void Load() => indexes.Load();
    public void Save() => indexes.Save();

    public void RefreshIds(IEnumerable<int> itemIds)
    {
        Ids.Clear();
        foreach (var id in itemIds)
        {
            // The first count of an item may grant the player's starting stock, which adds the id already.
            if (UDataSupport.Instance.GetItemCount(id) > 0 && !Ids.Contains(id)) Ids.Add(id);
        }
    }

    /// <summary>Adds a copy and returns its index. The caller has to save.</summary>
    public int Add(int itemId)
    {
        Indexes.TryAdd(itemId, []);
        var copies = Indexes[itemId];
        var index = copies.Count > 0 ? copies[^1] + 1 : 0;
        if (copies.Count == 0 && !Ids.Contains(itemId)) Ids.Add(itemId);
        copies.Add(index);
        return index;
    }

    /// <summary>The caller has to save.</summary>
    public void Remove(int itemId, int index)
    {
        if (!Indexes.TryGetValue(itemId, out var copies)) return;
        copies.Remove(index);
        if (copies.Count == 0) Ids.Remove(itemId);
    }

    /// <summary>A list that is cleared whenever the game world starts over.</summary>
    public static List<int> CreateListForRun()
    {
        var list = new List<int>();
        World.AfterReset += list.Clear;
        return list;
    }
}
