using TableMaker.Writing;

namespace TableMaker.Tables;

/// <summary>The item definitions. texts/items.tsv lists the items with their kinds and texts.</summary>
public static class Items
{
    public const int StaminaCap = 60, MaxVip = 7, MaxGearLevel = 60, GearGrades = 3;

    private static readonly int[] BookExperience = [50, 250, 1000];
    private static readonly int[] CardPieces = [10, 15, 20, 30, 45];

    // The selling price of a complete item, by stars. Pieces, books and tickets bring a tenth, bulk materials much less.
    private static readonly int[] SellingPrices = [50, 100, 250, 600, 1500];
    private const double PiecePriceFactor = 0.1, BulkPriceFactor = 0.02;

    // Flash cards are drawn less often than others of their grade.
    private static readonly int[] ShiningCards = [154, 155, 156, 158, 159, 160, 161, 170, 171, 172];

    // Packs that are kept in the bag: owning them has a meaning, or a special screen opens them.
    private static readonly int[] KeptPacks = [89, 90, 91, 92, 93, 94, 95, 96, 97, 98, 99, 260, 274, 277, 278, 287, 291, 3001, 3002, 3003];

    // The grade sets the color of the frame and the size of the pickup. Items not listed have grade three.
    private static readonly Dictionary<int, int> Grades = new()
    {
        [Diamond] = 4, [Gold] = 2, [DestinyStone] = 4, [Vip] = 5, [PremiumTicket] = 4, [ReviveStone] = 5, [Essence] = 4,
        [Wild3] = 3, [Wild4] = 4, [Wild5] = 5, [Iron] = 2, [Steel] = 3, [Adamant] = 4, [EasyPass] = 2, [HardPass] = 3, [HellPass] = 4,
    };

    public static TableFile Definitions(Texts texts, IReadOnlyDictionary<int, string> icons)
    {
        var items = texts.Rows("items").Select(row => CreateItem(texts, row, icons)).Concat(Skins(texts));
        return new TableFile("CFG/UDataItem.json", JsonTable.Array(items.Select(item => item.Cells())) + "\n");
    }

    /// <summary>The names of a piece of gear, one per grade.</summary>
    public static string GearNames(Texts texts, int gear) =>
        string.Join(',', Enumerable.Range(1, GearGrades).Select(grade => texts.Misc($"gear.{gear}.{grade}").Chinese));

    private static Item CreateItem(Texts texts, Dictionary<string, string> row, IReadOnlyDictionary<int, string> icons)
    {
        var id = int.Parse(row["id"]);
        var item = new Item(id, row["zh"], row["desc_zh"], icons[id]) { Stars = Grades.GetValueOrDefault(id, 3) };
        return row["kind"] switch
        {
            "currency" => item with { Tag = "currency", Value = id switch { Stamina => StaminaCap, PvpScore => 1000, TrialEnergy => 100, _ => 0 } },
            "book" => WithSellingPrice(item with { Stars = id - SmallBook + 1, PileAmount = BookExperience[id - SmallBook] }, PiecePriceFactor),
            "hero" => Hero(item, Heroes.All.Single(hero => hero.Id == id)),
            "piece" => HeroPiece(item),
            "card" => Card(item),
            "card piece" => CardPiece(item),
            "rune" => WithSellingPrice(item with { Stars = Runes.Stars(id), DrawWeight = 10 }),
            "rune piece" => RunePiece(item),
            "device" => WithSellingPrice(item with { Stars = Devices.Stars(id) }),
            "capsule" => WithSellingPrice(item with { Stars = Laboratory.CapsuleStars(id), LevelLimit = Laboratory.MaxCapsuleLevel }),
            "skill" => Skill(item),
            "rank" => item with { StartLevel = id == TriedRank ? 4 : 1, LevelLimit = Heroes.MaxRank },
            "node" => item with { StartLevel = id == TriedPoint ? 51 : 1, LevelLimit = Heroes.MaxPoint },
            "gene" => item with { LevelLimit = Laboratory.GeneStepCount },
            "slot" => item with { LevelLimit = Devices.MaxSlotLevel },
            "gear" => Gear(item, GearNames(texts, id)),
            "relic" => item with { Stars = 5 },
            "relic node" => item with { LevelLimit = Relics.MaxLevel },
            "level" => Level(item),
            "gem" => WithSellingPrice(item with { Stars = 4, Tag = "stone" }, BulkPriceFactor),
            "material" or "stone" or "factor" => WithSellingPrice(item, BulkPriceFactor),
            // A sweep costs stamina, so its tickets are sold for stamina.
            "ticket" when id == SweepTicket => item with { SellingPrice = 5, SellingCurrency = Stamina },
            "ticket" => WithSellingPrice(item with { Value = id == RenameCard ? 1 : 0 }, PiecePriceFactor),
            "pack" => Pack(item with { Stars = 4, OpensImmediately = !KeptPacks.Contains(id) }),
            "upgrade" or "unknown" => item with { Stars = id % 5 + 1 },
            _ => item,
        };
    }

    private static Item WithSellingPrice(Item item, double factor = 1)
        => item with { SellingPrice = Curve.Round(SellingPrices[item.Stars - 1] * factor) };

    // Only the boxes are ever in the bag.
    private static Item Pack(Item item) => item.Id < 100 ? WithSellingPrice(item) : item;

    private static Item Hero(Item item, Hero hero) => item with
    {
        HeadIcon = $"head_{hero.Id}",
        NameIcon = $"name_{hero.Id}",
        Stars = hero.Stars,
        RoleType = (int)hero.Class,
        Value = hero.Id == Heroes.First ? 1 : 0,
    };

    // Wild pieces belong to no hero and keep their own grade.
    private static Item HeroPiece(Item item)
    {
        var stars = Heroes.All.SingleOrDefault(hero => hero.Piece == item.Id)?.Stars ?? item.Stars;
        return WithSellingPrice(item with { Tag = "fragment", Stars = stars }, PiecePriceFactor);
    }

    private static Item Card(Item item) => WithSellingPrice(item with
    {
        Icon = $"face_{item.Id}",
        SmallIcon = item.Icon,
        Tag = "card",
        Stars = Cards.Stars(item.Id),
        CardType = Cards.Element(item.Id),
        LevelLimit = Cards.MaxLevel(Cards.Stars(item.Id)),
        DrawWeight = ShiningCards.Contains(item.Id) ? 4 : 10,
    });

    private static Item CardPiece(Item item)
    {
        var card = item.Id - Cards.PieceOffset;
        var stars = Cards.Stars(card);
        var piece = item with { Tag = "fragment", Stars = stars, CardType = Cards.Element(card), PieceCompose = CardPieces[stars - 1] };
        return WithSellingPrice(piece, PiecePriceFactor);
    }

    private static Item RunePiece(Item item)
    {
        var stars = Runes.Stars(item.Id - Runes.PieceOffset);
        return WithSellingPrice(item with { Stars = stars, DrawWeight = 10, PieceCompose = stars == 5 ? 20 : 10 }, PiecePriceFactor);
    }

    private static Item Skill(Item item)
    {
        var index = Enumerable.Range(0, Skills.PerHero).FirstOrDefault(index => Heroes.All.Any(hero => hero.Skill(index) == item.Id));
        return item with
        {
            SmallIcon = Skills.AllowedSlots(index),
            StartLevel = 1,
            LevelLimit = Skills.MaxLevel,
            UnLockLevel = Skills.UnlockingRank(index),
        };
    }

    // Name, description and picture contain one entry per grade.
    private static Item Gear(Item item, string names) => item with
    {
        Name = names,
        Describe = names,
        Icon = string.Join(',', Enumerable.Repeat(item.Icon, GearGrades)),
        StartLevel = 1,
        LevelLimit = MaxGearLevel,
    };

    // The badge of a level is the picture's name followed by the level.
    private static Item Level(Item item) => item.Id switch
    {
        Vip => item with { Icon = "UI_rewards_vip", LevelLimit = MaxVip },
        PlayerLevel => item with { StartLevel = 1, LevelLimit = Heroes.MaxLevel },
        _ => item,
    };

    private static IEnumerable<Item> Skins(Texts texts) =>
        from hero in Heroes.All.OrderBy(hero => hero.Id)
        from index in Enumerable.Range(1, hero.Skins.Length)
        select new Item(hero.SkinItem(index), texts.Misc($"skin.{hero.Skins[index - 1]}").Chinese, texts.Misc("skin.text").Chinese,
            $"hero_{hero.Id}_{index}")
        { Stars = 4 };
}
