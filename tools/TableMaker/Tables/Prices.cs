using TableMaker.Writing;

namespace TableMaker.Tables;

/// <summary>All prices: upgrades, purchases, and the packs sold for real money.</summary>
public static class Prices
{
    // The first rank-up is affordable on the first evening.
    private static readonly int[] RankGold = [1_500, 80_000, 500_000, 2_500_000, 4_500_000];
    private static readonly int[] HeroPieces = [20, 60, 140, 260];
    private static readonly int[] HeroDiamonds = [600, 1600, 3600, 6800];
    private static readonly double[] CardPriceFactors = [2.3, 3.5, 5, 7.4, 11.5];

    /// <summary>A purchase for real money. Orders are delivered under its id.</summary>
    private sealed record Charge(int Id, double Money, int Item, int Count);

    private static readonly Charge[] Charges =
    [
        new(1, 6, Diamond, 100), new(2, 25, Diamond, 462), new(3, 98, Diamond, 1826),
        new(4, 168, Diamond, 3168), new(5, 328, Diamond, 6248), new(6, 648, Diamond, 12760),
        new(7, 1, 265, 1), new(8, 30, 261, 1), new(9, 30, 262, 1), new(14, 30, Gold, 300000), new(15, 12, 264, 1), new(17, 30, 260, 1),
        new(18, 6, 269, 1), new(19, 12, 263, 1), new(20, 12, 270, 1), new(21, 12, 271, 1), new(23, 30, 268, 1), new(24, 0.1, Gold, 200),
        new(26, 18, 274, 1), new(27, 30, 275, 1), new(28, 28, 273, 1), new(29, 12, 276, 1), new(30, 6, 280, 1), new(31, 18, 281, 1),
        new(32, 30, 282, 1), new(33, 3, 284, 1), new(34, 38, 283, 1), new(35, 68, 285, 1), new(37, 9.9, 286, 1), new(38, 68, 287, 1),
        new(40, 98, 289, 1), new(41, 68, 290, 1), new(43, 18, 292, 1), new(45, 68, 293, 1), new(46, 30, 294, 1),
        new(51, 6, RenameCard, 1), new(52, 3, TrialEnergy, 100), new(53, 6, 279, 1), new(54, 12, 291, 1), new(55, 3, Gold, 30000),
    ];

    private static readonly (int Item, int Count, int Diamonds)[] DiamondPrices =
    [
        (DestinyStone, 1, 6), (DestinyStone, 5, 30), (DestinyStone, 10, 60), (DestinyStone, 20, 120), (MediumBook, 5, 80),
        (89, 1, 500), (PlainRunes, 1, 60), (GoodRunes, 1, 180), (267, 1, 1800),
        (277, 1, 100), (278, 1, 300), (351, 1, 50),
    ];

    public static TableFile All(Texts texts)
    {
        var names = texts.Rows("items").ToDictionary(row => int.Parse(row["id"]), TranslatedText.Of);
        var items = UpgradePrices().Concat(PurchasePrices()).GroupBy(price => price.Item, price => price.Text).OrderBy(prices => prices.Key)
            .Select(prices => new (string, object?)[] { ("itemId", prices.Key), ("content", string.Join('|', prices)) });
        var charges = Charges.OrderBy(charge => charge.Id).Select(charge => new (string, object?)[]
        {
            ("cId", charge.Id), ("money", charge.Money), ("desc", texts.Compose(ProductName(charge, names[charge.Item]))),
            ("isGift", charge.Item is Diamond or Gold ? 0 : 1),
        });
        return new TableFile("CFG/UDatapayConfig.json",
            $"{{\"items\":{JsonTable.Array(items)},\n\"charges\":{JsonTable.Array(charges)}}}\n");
    }

    /// <summary>The amount of the first material, or otherwise of gold, that an upgrade costs; 0 above the highest level.</summary>
    public static int Amount(int item, int level)
    {
        var step = UpgradePrices().FirstOrDefault(price => price.Item == item && price.Count == level);
        if (step == null) return 0;
        return step.Gold > 0 ? step.Gold : int.Parse(step.Materials.Split('#')[0].Split('*')[1]);
    }

    private static TranslatedText ProductName(Charge charge, TranslatedText name) => charge.Count == 1 ? name
        : new TranslatedText($"{charge.Count}{name.Chinese}", Array.ConvertAll(name.Translations, text => $"{charge.Count} {text}"));

    /// <summary>
    /// A price with its reward. Type 0 is an upgrade, for which the count is the level, and type 1 a purchase. Two more fields of the game's format
    /// stay 0.
    /// </summary>
    private sealed record Price(int Item, int Type, int Count, int Gold, int Diamonds, string Materials, int Charge, string Reward)
    {
        public string Text => $"{Type}_{Count}_{Gold}_{Diamonds}_{Materials}_0_0_{Charge}_{Reward}";
    }

    private static Price UpgradePrice(int item, int level, string materials, int gold = 0, bool grantsLevel = false) =>
        new(item, 0, level, gold, 0, materials, 0, grantsLevel ? $"2${item}${level}$$" : "");

    private static Price PurchasePrice(int item, int count, int diamonds = 0, int gold = 0, string materials = "", int charge = 0) =>
        new(item, 1, count, gold, diamonds, materials, charge, $"1${item}${count}$$");

    private static IEnumerable<Price> UpgradePrices()
    {
        for (var level = 2; level <= Heroes.MaxLevel; level++)
        {
            var previousLevel = level - 1;
            yield return UpgradePrice(PlayerLevel, level, $"{Experience}*{Curve.Round(40 * previousLevel + 16.5 * previousLevel * previousLevel)}");
        }

        // The screens replace the first material with the hero's own pieces.
        for (var point = 1; point <= Heroes.MaxPoint; point++)
        {
            yield return UpgradePrice(TriedPoint, point, $"{AnyPiece}*{Curve.Round(2.5 + 0.55 * point)}");
        }

        foreach (var hero in Heroes.All)
        {
            for (var rank = 2; rank <= Heroes.MaxRank; rank++) yield return UpgradePrice(hero.Rank, rank, "", RankGold[rank - 2], grantsLevel: true);
            for (var index = 0; index < Skills.PerHero; index++)
            {
                for (var level = 2; level <= Skills.MaxLevel; level++)
                {
                    // One point for each of the first ten levels, then two, then three.
                    var points = (level - 1) / 10 + 1;
                    yield return UpgradePrice(hero.Skill(index), level, $"{SkillPoint}*{points}#{PlayerLevel}*{Math.Max(1, 2 * level - 4)}");
                }
            }
        }

        for (var stars = 1; stars <= 5; stars++)
        {
            for (var level = 2; level <= Cards.MaxLevel(stars); level++)
            {
                yield return UpgradePrice(249 + stars, level, $"{CardExperience}*{Curve.Round(CardPriceFactors[stars - 1] * Math.Pow(level, 1.5))}");
            }
        }

        for (var slot = 0; slot < Devices.SlotCount; slot++)
        {
            for (var level = 1; level <= Devices.MaxSlotLevel; level++)
            {
                yield return UpgradePrice(Devices.FirstSlot + slot, level,
                    $"{MetalPrice(level)}#{Gold}*{100 * Curve.Round(2 * Math.Pow(level, 3))}", grantsLevel: true);
            }
        }

        for (var node = Relics.FirstNode; node < Relics.FirstNode + Relics.NodeCount; node++)
        {
            for (var level = 1; level <= Relics.MaxLevel; level++)
            {
                var step = Relics.Step(node, level);
                var gem = FirstGem + Relics.Relic(node) - Relics.First;
                var gold = 100 * Curve.Round(40 * Math.Pow(step, 1.2));
                yield return UpgradePrice(node, level,
                    $"{gem}*{Relics.Gems(step)}#{Crystal}*{Relics.Crystals(step)}#{Gold}*{gold}", grantsLevel: true);
            }
        }

        for (var piece = Gear.First; piece < Gear.First + Gear.PieceCount; piece++)
        {
            for (var level = 2; level <= Items.MaxGearLevel; level++) yield return UpgradePrice(piece, level, "", 20 * level, grantsLevel: true);
        }
    }

    /// <summary>
    /// Five irons make a Burning Steel, five of those an Adamant, so the price rises continuously. The first level costs what the workshop gives a
    /// new player.
    /// </summary>
    private static string MetalPrice(int slotLevel)
    {
        var irons = Curve.Round(20 * Math.Pow(slotLevel, 2.1));
        return slotLevel switch
        {
            <= 7 => $"{Iron}*{irons}",
            <= 14 => $"{Steel}*{irons / 5}",
            _ => $"{Adamant}*{irons / 25}",
        };
    }

    private static IEnumerable<Price> PurchasePrices()
    {
        foreach (var charge in Charges) yield return PurchasePrice(charge.Item, charge.Count, charge: charge.Id);
        foreach (var (item, count, diamonds) in DiamondPrices) yield return PurchasePrice(item, count, diamonds);

        // After a trial in battle, a hero is offered without the price in pieces, so each also needs a price in diamonds. The exception is the first
        // ally, who is recruited only with pieces: with a price in diamonds, no red point would show that there are enough pieces.
        foreach (var hero in Heroes.All)
        {
            var diamonds = hero.Id == Heroes.FirstAlly ? 0 : HeroDiamonds[hero.Stars - 2];
            yield return PurchasePrice(hero.Id, 1, diamonds, materials: $"{hero.Piece}*{HeroPieces[hero.Stars - 2]}");
            for (var index = 1; index <= hero.Skins.Length; index++) yield return PurchasePrice(hero.SkinItem(index), 1, 300 * index);
        }

        yield return PurchasePrice(PlainTicket, 1, gold: 2000);
        for (var tickets = 1; tickets <= 9; tickets++) yield return PurchasePrice(PremiumTicket, tickets, 150 * tickets);
        for (var grade = 0; grade < 3; grade++)
        {
            for (var passes = 1; passes <= 5; passes++) yield return PurchasePrice(EasyPass + grade, passes, (20 + 15 * grade) * passes);
        }
    }
}
