using TableMaker.Writing;

namespace TableMaker.Tables;

/// <summary>The pools for random rewards.</summary>
public static class Libraries
{
    public const int HeroPieces = 89, BestDevices = 91, RareCards = 92, Runes = 120, PlainDevices = 277, GoodDevices = 278;

    private static readonly int[] DeviceWeights = [500, 300, 150, 45, 5];

    public static int Devices(int tier) => 100 + tier;
    /// <summary>The gems for each difficulty of the boss challenge.</summary>
    public static int Gems(int difficulty) => 130 + difficulty;

    public static TableFile All()
    {
        var table = new XmlTable("DropLibrary_Data", "ID");
        void Add(int id, int shownItem, IEnumerable<(int Item, int Weight)> entries, int count = 1) =>
            table.Row(("ID", id), ("libraryShowType", 1), ("libraryShowID", shownItem),
                ("dropDataList", FormatEntries(entries.Select(entry => (entry.Item, count, entry.Weight)))));

        Add(HeroPieces, AnyPiece, Heroes.All.OrderBy(hero => hero.Id).Select(hero => (hero.Piece, 60 / hero.Stars)), count: 4);
        Add(BestDevices, 730, DevicesOfGrade(6, 5));
        Add(RareCards, 257, Enumerable.Range(130, 32).Select(card => (card, Cards.Stars(card) == 3 ? 12 : 1)));
        for (var tier = 0; tier < Tables.Devices.TierCount; tier++)
        {
            Add(Devices(tier), Tables.Devices.Id(0, tier, 3), Enumerable.Range(1, 5).SelectMany(stars => DevicesOfGrade(tier, stars)));
        }
        Add(Runes, Tables.Runes.First, Enumerable.Range(Tables.Runes.First, 26)
            .Select(rune => (rune, Tables.Runes.Stars(rune) switch { 3 => 60, 4 => 30, _ => 10 })));
        for (var difficulty = 0; difficulty < 5; difficulty++)
        {
            Add(Gems(difficulty), FirstGem, Enumerable.Range(FirstGem, LastGem - FirstGem + 1).Select(gem => (gem, 1)), count: 1 + difficulty);
        }
        Add(PlainDevices, 702, Enumerable.Range(1, 3).SelectMany(tier => DevicesOfGrade(tier, 2).Concat(DevicesOfGrade(tier, 3))));
        Add(GoodDevices, 718, Enumerable.Range(3, 3).SelectMany(tier => DevicesOfGrade(tier, 3).Concat(DevicesOfGrade(tier, 4))));
        return table.File();
    }

    /// <summary>The three boxes that can be bought with points of the final challenge.</summary>
    public static TableFile FinalBoxes()
    {
        var table = new XmlTable("FinalChallengeBox_Data", "ID");
        (int, int, int)[] gems = [.. Enumerable.Range(FirstGem, LastGem - FirstGem + 1).Select(gem => (gem, 2, 10))];
        (int, int, int)[][] boxes =
        [
            [.. gems, (Iron, 20, 40), (MediumBook, 1, 40), (Shard, 2, 20), (ReviveStone, 1, 30)],
            [.. gems, (Iron, 30, 30), (Shard, 3, 30), (Wild3, 2, 20), (PlainRunes, 1, 30), (ReviveStone, 2, 30)],
            [.. gems, (Shard, 5, 40), (Wild4, 2, 20), (PremiumTicket, 1, 10), (GoodRunes, 1, 20), (DestinyStone, 2, 30), (ReviveStone, 3, 20)],
        ];
        for (var box = 0; box < boxes.Length; box++)
        {
            table.Row(("ID", box), ("libraryShowType", 1), ("libraryShowID", 3001 + box), ("dropDataList", FormatEntries(boxes[box])));
        }
        return table.File();
    }

    private static IEnumerable<(int, int)> DevicesOfGrade(int tier, int stars) =>
        Enumerable.Range(0, Tables.Devices.SlotCount).Select(slot => (Tables.Devices.Id(slot, tier, stars), DeviceWeights[stars - 1]));

    private static string FormatEntries(IEnumerable<(int Item, int Count, int Weight)> entries) =>
        string.Join(';', entries.Select(entry => $"{entry.Item},{entry.Count},{entry.Weight}"));
}
