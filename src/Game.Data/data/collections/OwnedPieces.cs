namespace Game.Data;

/// <summary>
/// What the player owns of cards, capsules or devices. Every unit of an item is a piece of its own, told apart by its index: one more
/// than the last index of that item, or 0. An item without pieces keeps its empty list.
/// </summary>
internal sealed class OwnedPieces(string key)
{
    private readonly SavedCollection<OrderedDictionary<int, List<int>>> indexes = new(
        key, text => SaveText.Map(text, 1, numbers => numbers[0]), map => SaveText.OfMap(map, Texts.Of));

    /// <summary>The items of which there are pieces.</summary>
    public List<int> Ids { get; } = ListOfThisRun();
    public OrderedDictionary<int, List<int>> Indexes => indexes.Value;

    public void Load() => indexes.Load();
    public void Save() => indexes.Save();

    public void ListIds(IEnumerable<int> itemIds)
    {
        Ids.Clear();
        foreach (var id in itemIds)
        {
            // Counting an item for the first time may grant what the player starts with, and that lists it.
            if (UDataSupport.Instance.GetItemCount(id) > 0 && !Ids.Contains(id)) Ids.Add(id);
        }
    }

    /// <summary>The new piece's index. The caller saves.</summary>
    public int Add(int itemId)
    {
        if (!Indexes.TryGetValue(itemId, out var own)) Indexes.Add(itemId, own = []);
        var index = own.Count > 0 ? own[^1] + 1 : 0;
        if (own.Count == 0 && !Ids.Contains(itemId)) Ids.Add(itemId);
        own.Add(index);
        return index;
    }

    /// <summary>The caller saves.</summary>
    public void Remove(int itemId, int index)
    {
        if (!Indexes.TryGetValue(itemId, out var own)) return;
        own.Remove(index);
        if (own.Count == 0) Ids.Remove(itemId);
    }

    /// <summary>A list that a new world finds empty.</summary>
    public static List<int> ListOfThisRun()
    {
        var list = new List<int>();
        World.Emptied += list.Clear;
        return list;
    }
}
