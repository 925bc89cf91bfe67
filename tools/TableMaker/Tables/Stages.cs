using Game.Data;
using TableMaker.Writing;

namespace TableMaker.Tables;

/// <summary>A story line: the monster level of each stage, in both difficulties.</summary>
public sealed record StoryLine(string Mode, int[] EasyLevels, int[] HardLevels)
{
    public static readonly StoryLine Feyn = new("普通关卡",
        [1, 2, 3, 4, 5, 6, 7, 8, 10, 11, 11, 11, 12, 13, 15, 17, 18, 20, 22, 25, 27, 28, 30, 31, 33], EvenSteps(25, 23, 1.25));

    public static readonly StoryLine Rok = new("罗克关卡", EvenSteps(20, 30, 1.2), EvenSteps(20, 52, 0.85));

    /// <summary>Every fifth level has a boss: it costs twice the stamina and gives twice the rewards.</summary>
    public static bool IsBoss(int index) => index % 5 == 4;

    private static int[] EvenSteps(int count, double firstLevel, double step) =>
        [.. Enumerable.Range(0, count).Select(i => Curve.Round(firstLevel + step * i))];
}

/// <summary>The rewards for winning a battle, in every mode with drops.</summary>
public static class Stages
{
    public const int TowerFloors = Game.Data.Tower.FloorCount, FinalLevels = 20, TeamStages = 6, EventLevels = 5;

    /// <summary>Pieces of the first draw's ally, for the first points.</summary>
    private const int FirstAllyPieces = 10;
    private const int PiecesPerLevel = 5;
    /// <summary>Up to this level, each first win gives extra pieces of the ally: points are a new player's main way to grow.</summary>
    private const int LastLevelWithExtraPieces = 14;
    /// <summary>The level that unlocks the deck gives a card for it.</summary>
    private const int DeckLevel = FeatureUnlocks.DeckStage, FirstCard = 134;
    /// <summary>The level that unlocks the relics gives the stones for the first node, which the next hint asks for.</summary>
    private const int RelicsLevel = FeatureUnlocks.RelicsStage;

    // The hero pieces that each of a world's five levels gives.
    private static readonly int[] PieceByLevel = [AllyPiece, 555, 554, 552, 553];

    public static int PieceAt(int index) => PieceByLevel[index % 5];

    /// <summary>A daily sweep covers nearly all floors at once, so this many floors give the reward of one level.</summary>
    private const int FloorsPerSweepReward = 8;

    /// <summary>The player level that unlocks a team stage, which is also the level of its monsters.</summary>
    public static int TeamLevel(int stage) => 30 + 6 * stage;

    public static int TowerLevel(int floor) => Math.Min(100, 5 + Curve.Round(0.8 * floor));

    public static TableFile Rewards()
    {
        var table = new XmlTable("StageProduce_Data", "id");
        AddStory(table, 1000, StoryLine.Feyn);
        AddStory(table, 2000, StoryLine.Rok);
        AddStory(table, 3000, new StoryLine("活动关卡", [20, 25, 30, 35, 40], [40, 45, 50, 55, 60]));

        // Three wins a day give about two runes. The result screen has room for six items, so the rare ones come first.
        for (var difficulty = 0; difficulty < 5; difficulty++)
        {
            AddSameRewards(table, 4000, "Boss关卡", difficulty, RandomItem(Libraries.Runes, 1, 667), Item(DestinyStone, 1, 300 + 100 * difficulty),
                RandomItem(Libraries.Gems(difficulty), 4));
        }
        for (var floor = 1; floor <= TowerFloors; floor++) AddFloor(table, floor);
        for (var day = 0; day < 7; day++) AddTrial(table, day);
        for (var stage = 0; stage < TeamStages; stage++)
        {
            AddSameRewards(table, 7000, "组队关卡", stage, Item(Iron, 5 + 2 * stage),
                RandomItem(Libraries.Devices(Math.Min(9, TeamLevel(stage) / 6)), 1, 250),
                RandomItem(Libraries.RareCards, 1, 150));
        }
        for (var level = 1; level <= FinalLevels; level++)
        {
            AddSameRewards(table, 8000, "终极试炼", level, Item(FinalPoint, 30 + 5 * level), Item(Gold, 100 + 30 * level));
        }
        return table.File();
    }

    private static void AddStory(XmlTable table, int firstId, StoryLine line)
    {
        for (var index = 0; index < line.EasyLevels.Length; index++)
        {
            var factor = StoryLine.IsBoss(index) ? 2 : 1;
            var piece = PieceAt(index);
            int easy = line.EasyLevels[index], hard = line.HardLevels[index];
            var firstReward = line == StoryLine.Feyn ? FirstStoryReward(easy, piece, index) : FirstReward(easy, Item(piece, PiecesPerLevel));
            table.Row(("id", firstId + index + 1), ("stageMode", line.Mode), ("level", index + 1),
                ("expAdd1", 6 * Experience(easy)), ("expAdd2", factor * Experience(easy)),
                ("expAdd1Diff", 6 * Experience(hard)), ("expAdd2Diff", factor * Experience(hard)),
                ("firstProduceConfig", firstReward), ("produceConfig", RepeatedReward(easy, piece, factor)),
                ("firstDiffConfig", FirstReward(hard, Item(piece, PiecesPerLevel))),
                ("diffProduceConfig", RepeatedReward(hard, piece, factor)));
        }
    }

    private static int Experience(int level) => 20 + 4 * level;

    /// <summary>The full reward of an experience run.</summary>
    public static int FullExperience(int level) => 12 * Experience(level);

    /// <summary>The level of the monsters in resource runs, by player level.</summary>
    public static int ResourceRunLevel(int level) => level < 10 ? 1 : Math.Min(10 * (level / 10) - 5, 45);

    private static int ExtraPieces(int index) => index < LastLevelWithExtraPieces / 2 ? 10 : 5;

    /// <summary>The reward for the first win in a level of the first story line, whose early levels give more.</summary>
    private static string FirstStoryReward(int monsterLevel, int piece, int index) => index switch
    {
        0 => FirstReward(monsterLevel, Item(piece, FirstAllyPieces)),
        DeckLevel => FirstReward(monsterLevel, Item(FirstCard, 1), Item(piece, PiecesPerLevel), Item(AllyPiece, ExtraPieces(index))),
        RelicsLevel => FirstReward(monsterLevel, Item(piece, PiecesPerLevel), Item(FirstGem, Relics.Gems(1)), Item(Crystal, Relics.Crystals(1))),
        <= LastLevelWithExtraPieces when piece == AllyPiece => FirstReward(monsterLevel, Item(piece, PiecesPerLevel + ExtraPieces(index))),
        <= LastLevelWithExtraPieces => FirstReward(monsterLevel, Item(piece, PiecesPerLevel), Item(AllyPiece, ExtraPieces(index))),
        _ => FirstReward(monsterLevel, Item(piece, PiecesPerLevel)),
    };

    private static string FirstReward(int monsterLevel, params string[] specialItems) =>
        JoinEntries([Item(Gold, 6 * Curve.Gold(monsterLevel)), Item(Diamond, 20), .. specialItems, Item(SmallBook, 1)]);

    private static string RepeatedReward(int level, int piece, int factor)
    {
        List<string> plan =
        [
            Item(Gold, factor * Curve.Gold(level)), Item(piece, factor, 500),
            Item(SmallBook, factor, Chance(level, 60 + 5 * level)), Item(Iron, factor * 20, Chance(level, 100)),
        ];
        if (level >= 11) plan.Add(RandomItem(Libraries.Devices(Math.Min(9, level / 6)), factor, 60));
        if (level >= 20) plan.Add(RandomItem(Libraries.Runes, factor, 60));
        return JoinEntries([.. plan]);
    }

    /// <summary>On the first evening, nearly every battle gives something for cards and devices.</summary>
    private static int Chance(int level, int normalChance) => Math.Clamp(1600 - 100 * level, normalChance, 1000);

    // A new floor always has a reward; every fifth one adds diamonds and pieces, every tenth a rune.
    private static void AddFloor(XmlTable table, int floor)
    {
        var gold = Curve.Gold(TowerLevel(floor));
        List<string> firstPlan = [Item(Gold, 2 * gold), Item(Iron, 3 + floor / 10)];
        if (floor % 5 == 0) firstPlan.AddRange([Item(Diamond, 10), Item(PieceByLevel[floor / 5 % 5], 2)]);
        if (floor % 10 == 0) firstPlan.Add(RandomItem(Libraries.Runes, 1));
        var sweepPlan = JoinEntries(Item(Gold, gold / FloorsPerSweepReward), Item(SmallBook, 1, 100));
        AddRewards(table, 5000, "卡多斯帝国", floor, JoinEntries([.. firstPlan]), sweepPlan);
    }

    private static void AddTrial(XmlTable table, int day)
    {
        string easy = Reward(factorCount: 3, shardCount: 1), hard = Reward(factorCount: 5, shardCount: 2);
        table.Row(("id", 6000 + day), ("stageMode", "元素试炼"), ("level", day), ("firstProduceConfig", easy), ("produceConfig", easy),
            ("firstDiffConfig", hard), ("diffProduceConfig", hard));

        static string Reward(int factorCount, int shardCount) =>
            JoinEntries([.. Enumerable.Range(FirstFactor, 3).Select(factor => Item(factor, factorCount)), Item(Shard, shardCount)]);
    }

    private static void AddSameRewards(XmlTable table, int firstId, string mode, int level, params string[] plan) =>
        AddRewards(table, firstId, mode, level, JoinEntries(plan), JoinEntries(plan));

    private static void AddRewards(XmlTable table, int firstId, string mode, int level, string firstPlan, string repeatPlan) =>
        table.Row(("id", firstId + level), ("stageMode", mode), ("level", level), ("firstProduceConfig", firstPlan), ("produceConfig", repeatPlan),
            ("firstDiffConfig", firstPlan), ("diffProduceConfig", repeatPlan));

    private static string JoinEntries(params string[] entries) => string.Join(';', entries);
    private static string Item(int id, int count, int chance = 1000) => Entry(0, id, count, chance);
    private static string RandomItem(int library, int count, int chance = 1000) => Entry(1, library, count, chance);
    private static string Entry(int type, int id, int count, int chance) => $"{type},{id},{count}{(chance < 1000 ? $",{chance}" : "")}";

    public static TableFile Tower()
    {
        string[] bosses = ["ZEKL", "SWD", "DLMK", "FLSK", "KLNS", "CJDRF", "ZEHEW", "BLKM", "ZEDLS", "ZEXES", "TWLS", "MORVANE"];
        var table = new XmlTable("Endless_Data", "id");
        for (var floor = 1; floor <= TowerFloors; floor++)
        {
            table.Row(("id", floor), ("level", TowerLevel(floor)), ("levelFight", Curve.RecommendedPower(TowerLevel(floor))), ("name", "卡多斯帝国"),
                ("bossImg", $"UI_boss_{bosses[(floor - 1) / 10 % bosses.Length]}"));
        }
        return table.File();
    }

    /// <summary>The star boxes of the five worlds.</summary>
    public static TableFile Boxes()
    {
        var table = new XmlTable("Box_Data", "id");
        for (var world = 0; world < 5; world++)
        {
            table.Row(("id", world), ("box1", "1,30"), ("box2", "1,40"), ("box3", "1,50"),
                ("box1Diff", "1,45"), ("box2Diff", "1,60"), ("box3Diff", "1,75"));
        }
        return table.File();
    }

    /// <summary>
    /// The rewards of gold, experience and crystal runs, by player level and monsters defeated. Their coins and crystals count too: three for each
    /// common monster, and six for each hit on a crystal. An average player who has just unlocked a run earns its full reward in half to three
    /// quarters of the time.
    /// </summary>
    public static TableFile ResourceRuns()
    {
        var table = new XmlTable("ResReward_Data", "type", "level");
        for (var type = 0; type < 3; type++)
        {
            for (var level = 1; level <= Heroes.MaxLevel; level++)
            {
                var (item, amount, fullCount) = type switch
                {
                    0 => (Gold, 0.5 * Curve.Power(level), 60),
                    1 => (ItemIds.Experience, (double)FullExperience(level), 90),
                    _ => (Crystal, 10 + level / 2.0, 250),
                };
                var awards = string.Join(';', new[] { 0.5, 0.75, 1 }.Select(fraction => $"{item},{Curve.Round(fraction * amount)}"));
                table.Row(("type", type), ("level", level), ("nomal", fullCount / 2), ("hard", fullCount), ("awards", awards));
            }
        }
        return table.File();
    }
}
