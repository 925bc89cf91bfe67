namespace Game.Data;

/// <summary>The player's cards or capsules. Each one is either in a slot of a hero or unused. Every change is saved immediately.</summary>
internal sealed class HeroGear<T>(
    string ownedKey, string equippedKey, string unusedKey, int slotsPerHero, Func<int, int, int, T> create, Func<int, bool> isKnown)
    where T : class, IHeroGear
{
    private readonly SavedCollection<OrderedDictionary<int, List<T>>> equipped = new(
        equippedKey, text => TrimToLimit(SaveText.ParseMap(text, 3, CreateParser(create)), slotsPerHero), map => SaveText.OfMap(map, Format),
        (id, _) => isKnown(id));

    private readonly SavedCollection<List<T>> unused = new(
        unusedKey, text => SaveText.ParseList(text, 3, CreateParser(create)), list => SaveText.OfList(list, Format), (id, _) => isKnown(id));

    public OwnedCopies Owned { get; } = new(ownedKey);
    /// <summary>The equipped pieces of each hero, in the order in which they were equipped.</summary>
    public OrderedDictionary<int, List<T>> Equipped => equipped.Value;
    public List<T> Unused => unused.Value;

    public void LoadEquipped() => equipped.Load();
    public void LoadUnused() => unused.Load();
    public void SaveEquipped() => equipped.Save();
    public void SaveUnused() => unused.Save();

    public T? Find(int heroId, int itemId, int index) => Equipped.GetValueOrDefault(heroId)?.Find(piece => Matches(piece, itemId, index));
    public T? FindInSlot(int heroId, int slot) => Equipped.GetValueOrDefault(heroId)?.Find(piece => piece.Slot == slot);

    /// <summary>Those of the hero's first <paramref name="count"/> slots that are taken, or those that are free.</summary>
    public List<int> Slots(int heroId, int count, bool isTaken)
        => Enumerable.Range(0, Math.Max(count, 0)).Where(slot => (FindInSlot(heroId, slot) != null) == isTaken).ToList();

    /// <summary>Adds a new, unused piece and returns its index.</summary>
    public int Create(int itemId)
    {
        var index = Owned.Add(itemId);
        Unused.Add(create(itemId, index, -1));
        SaveUnused();
        Owned.Save();
        return index;
    }

    public void Delete(int itemId, int index)
    {
        Owned.Remove(itemId, index);
        Unused.RemoveAll(piece => Matches(piece, itemId, index));
        SaveUnused();
        Owned.Save();
    }

    /// <summary>Equips a piece. Returns null and changes nothing if all slots of the hero are taken.</summary>
    public T? Equip(int heroId, int itemId, int index, int slot)
    {
        Equipped.TryAdd(heroId, []);
        var pieces = Equipped[heroId];
        if (pieces.Count >= slotsPerHero)
        {
            DravoLog.Error($"hero {heroId} has no room for {itemId}");
            return null;
        }
        var piece = create(itemId, index, slot);
        pieces.Add(piece);
        Unused.RemoveAll(unusedPiece => Matches(unusedPiece, itemId, index));
        SaveUnused();
        SaveEquipped();
        return piece;
    }

    /// <summary>Unequips a piece. Returns null if the hero doesn't have it equipped.</summary>
    public T? Unequip(int heroId, int itemId, int index)
    {
        if (Find(heroId, itemId, index) is not { } piece) return null;
        Equipped[heroId].Remove(piece);
        piece.Slot = -1;
        Unused.Add(piece);
        SaveEquipped();
        SaveUnused();
        return piece;
    }

    /// <summary>Unequips all pieces of a hero. This also removes the hero from the map, and so from the saved order.</summary>
    public void UnequipAll(int heroId)
    {
        foreach (var piece in Equipped[heroId])
        {
            piece.Slot = -1;
            Unused.Add(piece);
        }
        Equipped.Remove(heroId);
        SaveUnused();
        SaveEquipped();
    }

    private static bool Matches(T piece, int itemId, int index) => piece.ItemId == itemId && piece.Index == index;
    private static string Format(T piece) => $"{piece.ItemId}_{piece.Index}_{piece.Slot}";
    private static Func<int[], T> CreateParser(Func<int, int, int, T> create) => numbers => create(numbers[0], numbers[1], numbers[2]);

    /// <summary>Cuts the first hero with too many pieces down to the limit, and ignores all heroes after that one.</summary>
    private static OrderedDictionary<int, List<T>> TrimToLimit(OrderedDictionary<int, List<T>> heroes, int limit)
    {
        for (var i = 0; i < heroes.Count; i++)
        {
            var pieces = heroes.GetAt(i).Value;
            if (pieces.Count <= limit) continue;
            pieces.RemoveRange(limit, pieces.Count - limit);
            while (heroes.Count > i + 1) heroes.RemoveAt(heroes.Count - 1);
        }
        return heroes;
    }
}
