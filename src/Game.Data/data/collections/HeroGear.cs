namespace Game.Data;

/// <summary>The player's cards or capsules. Each one is either in a slot of a hero or unused. Every change is saved immediately.</summary>
internal sealed class HeroGear<T>(
    string ownedKey, string wornKey, string unusedKey, int slotsOfAHero, Func<int, int, int, T> make, Func<int, bool> isKnown)
    where T : class, IHeroGear
{
    private readonly SavedCollection<OrderedDictionary<int, List<T>>> worn = new(
        wornKey, text => UpToFullHero(SaveText.Map(text, 3, Read(make)), slotsOfAHero), map => SaveText.OfMap(map, Write),
        (id, _) => isKnown(id));

    private readonly SavedCollection<List<T>> unused = new(
        unusedKey, text => SaveText.List(text, 3, Read(make)), list => SaveText.OfList(list, Write), (id, _) => isKnown(id));

    public OwnedCopies Owned { get; } = new(ownedKey);
    /// <summary>The equipped pieces of each hero, in the order in which they were equipped.</summary>
    public OrderedDictionary<int, List<T>> Worn => worn.Value;
    public List<T> Unused => unused.Value;

    public void LoadWorn() => worn.Load();
    public void LoadUnused() => unused.Load();
    public void SaveWorn() => worn.Save();
    public void SaveUnused() => unused.Save();

    public T? Find(int heroId, int itemId, int index) => Worn.GetValueOrDefault(heroId)?.Find(piece => Is(piece, itemId, index));
    public T? At(int heroId, int slot) => Worn.GetValueOrDefault(heroId)?.Find(piece => piece.Slot == slot);

    /// <summary>Those of the hero's first <paramref name="count"/> slots that are taken, or those that are free.</summary>
    public List<int> Slots(int heroId, int count, bool isTaken)
        => Enumerable.Range(0, Math.Max(count, 0)).Where(slot => At(heroId, slot) != null == isTaken).ToList();

    /// <summary>Adds a new, unused piece and returns its index.</summary>
    public int Create(int itemId)
    {
        var index = Owned.Add(itemId);
        Unused.Add(make(itemId, index, -1));
        SaveUnused();
        Owned.Save();
        return index;
    }

    public void Delete(int itemId, int index)
    {
        Owned.Remove(itemId, index);
        Unused.RemoveAll(piece => Is(piece, itemId, index));
        SaveUnused();
        Owned.Save();
    }

    /// <summary>Equips a piece. Returns null and changes nothing if all slots of the hero are taken.</summary>
    public T? PutOn(int heroId, int itemId, int index, int slot)
    {
        if (!Worn.TryGetValue(heroId, out var carried)) Worn.Add(heroId, carried = []);
        if (carried.Count >= slotsOfAHero)
        {
            DravoLog.Error($"hero {heroId} has no room for {itemId}");
            return null;
        }
        var piece = make(itemId, index, slot);
        carried.Add(piece);
        Unused.RemoveAll(other => Is(other, itemId, index));
        SaveUnused();
        SaveWorn();
        return piece;
    }

    /// <summary>Unequips a piece. Returns null if the hero doesn't have it equipped.</summary>
    public T? TakeOff(int heroId, int itemId, int index)
    {
        if (Find(heroId, itemId, index) is not { } piece) return null;
        Worn[heroId].Remove(piece);
        piece.Slot = -1;
        Unused.Add(piece);
        SaveWorn();
        SaveUnused();
        return piece;
    }

    /// <summary>Unequips all pieces of a hero. This also removes the hero from the map, and so from the saved order.</summary>
    public void TakeAllOff(int heroId)
    {
        foreach (var piece in Worn[heroId])
        {
            piece.Slot = -1;
            Unused.Add(piece);
        }
        Worn.Remove(heroId);
        SaveUnused();
        SaveWorn();
    }

    private static bool Is(T piece, int itemId, int index) => piece.ItemId == itemId && piece.Index == index;
    private static string Write(T piece) => $"{piece.ItemId}_{piece.Index}_{piece.Slot}";
    private static Func<int[], T> Read(Func<int, int, int, T> make) => numbers => make(numbers[0], numbers[1], numbers[2]);

    /// <summary>Cuts the first hero with too many pieces down to the limit, and ignores all heroes after that one.</summary>
    private static OrderedDictionary<int, List<T>> UpToFullHero(OrderedDictionary<int, List<T>> heroes, int limit)
    {
        for (var i = 0; i < heroes.Count; i++)
        {
            var carried = heroes.GetAt(i).Value;
            if (carried.Count <= limit) continue;
            carried.RemoveRange(limit, carried.Count - limit);
            while (heroes.Count > i + 1) heroes.RemoveAt(heroes.Count - 1);
        }
        return heroes;
    }
}
