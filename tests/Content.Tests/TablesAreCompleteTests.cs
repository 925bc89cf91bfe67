using System.Reflection;
using Engine.Tests;

namespace Game.Tests;

/// <summary>Looks up every key that the game can request.</summary>
public sealed class TablesAreCompleteTests
{
    private static readonly (string Mode, int First, int Last)[] Stages =
    [
        ("普通关卡", 1, 25), ("罗克关卡", 1, 20), ("活动关卡", 1, 5), ("Boss关卡", 0, 4), ("卡多斯帝国", 1, 120), ("元素试炼", 0, 6), ("组队关卡", 0, 5),
        ("终极试炼", 1, 20),
    ];

    private readonly List<string> faults = [];

    [Fact]
    public void Every_table_row_that_the_game_looks_up_exists()
    {
        using var world = new TestWorld(Folders.FindContent());
        UPaymentConfigManager.Initialize();
        world.Errors.Clear();
        var tables = ConfigData.Instance;
        foreach (var hero in RosterHero.All)
        {
            foreach (var rank in Range(1, 6)) RequireRows(tables.roleConfigData[hero.Id][rank], Range(1, 60), $"hero {hero.Id}, rank {rank}");
            RequireRows(tables.skinConfigData[hero.Id], [0], $"skin of {hero.Id}");
            foreach (var skill in Range(0, 4).Select(i => hero.FirstSkill + i).Append(hero.LaserSkill))
            {
                RequireRows(tables.skillDamageConfigData[skill], Range(1, 35), $"skill {skill}");
                RequirePrices(skill, 2, 30);
            }
            RequirePrices(hero.Quality, 2, 6);
            RequireItems([hero.Id, hero.Quality, hero.Point, hero.Gene, hero.Piece], $"hero {hero.Id}");
        }
        foreach (var (rank, from, to) in ((int, int, int)[])[(1, 1, 10), (2, 11, 30), (3, 31, 50), (4, 51, 70), (5, 71, 90), (6, 91, 91)])
        {
            RequireRows(tables.rolePointLevelData[rank], Range(from, to), $"points of rank {rank}");
        }
        RequireTables(tables.enemyConfigdata, Range(0, 36), Range(1, 100), "monster");
        RequireTables(tables.cardConfigData, Range(100, 196), Range(1, 20), "card");
        RequireTables(tables.capsuleConfidData, Range(1501, 1520), Range(1, 10), "capsule");
        RequireTables(tables.runeConfigData, Range(360, 385), Range(1, 5), "rune");
        foreach (var rune in tables.runeConfigData.Values.SelectMany(levels => levels.Values))
        {
            RequireRows(tables.propertyConfigData[rune.attrId], [rune.level], $"attribute of rune {rune.id}");
        }
        RequireTables(tables.propertyDamageConfigData, Range(0, 3), Range(0, 9), "debuff");
        RequireTables(tables.runeBuffConfigData, Range(25, 38), Range(0, 90), "rune effect");
        RequireTables(tables.deviceSlotData, Range(530, 535), Range(0, 20), "device slot");
        RequireTables(tables.geneUpConfigData, Range(1, 10), Range(1, 30), "gene stage");
        RequireTables(tables.hallowConfigData, Range(20, 69), Range(0, 5), "relic node");
        RequireTables(tables.rewardConfigData, Range(0, 2), Range(1, 60), "resource level");
        RequireTables(tables.capsuleLinkConfigData, Range(1, 11), Range(1, 7), "capsule link");
        RequireTables(tables.capsuleLinkSkillConfigData, Range(1, 11), Range(1, 7), "capsule link skill");
        foreach (var trial in Range(0, 2)) RequireTables(tables.trialConfigData[trial], Range(1, 3), Range(1, 6), $"trial {trial}, class");
        RequireRows(tables.endlessConfigData, Range(1, 120), "floor");
        RequireRows(tables.levelBoxConfigData, Range(0, 4), "star box");
        foreach (var device in tables.deviceConfigData.Values)
        {
            if (device.unity_id != -1) RequireRows(tables.deviceUnityData, [device.unity_id], $"set of device {device.id}");
            RequireTables(tables.deviceAdditiveAttrData[device.level], Range(1, device.stars), Range(1, 7), $"device {device.id}, grade");
        }
        foreach (var slot in Range(530, 535)) RequirePrices(slot, 1, 20);
        foreach (var node in Range(20, 69)) RequirePrices(node, 1, 5);
        // A level without a price would be free.
        foreach (var star in Range(1, 5)) RequirePrices(249 + star, 2, 10 * star + 10);
        RequirePrices(515, 2, 60);
        RequirePrices(1110, 1, 91);

        CheckDrops(tables);
        Assert.True(faults.Count == 0, string.Join('\n', faults.Distinct().Take(50)));
    }

    [Fact]
    public void Every_level_that_can_be_chosen_has_its_goals()
    {
        using var world = new TestWorld(Folders.FindContent());
        foreach (var project in (string[])["Game.Framework", "Game.Data"]) ComponentType.Register(Assembly.Load(project));
        var levels = Engine.Content.Template("Objects/LevelGoals")!.Get<LevelGoalManager>()!;
        (LevelGoalManager.LevelInfor[] Levels, int Count)[] modes =
        [
            (levels.levelInfors, 25), (levels.levelInforsHard, 25), (levels.levelInforsLuoke, 20), (levels.levelHardInforsLuoke, 20),
            (levels.levelInforsBoss, 5), (levels.levelInfosAider, 6), (levels.levelEndless, 120),
            (levels.levelElement, 14), (levels.levelInfosFinal, 20),
        ];
        Assert.All(modes, mode => Assert.Equal(mode.Count, mode.Levels.Length));
        Assert.All(modes.SelectMany(mode => mode.Levels), level
            => Assert.True(level is { RecommendPower: > 0, levelGoals.Length: > 0, level_bgfight: not null }));
        LevelGoalManager.LevelInfor[][] starGoals =
        [
            levels.levelStarsInfors, levels.levelStarsInforsHard, levels.levelStarsInforsLuoke, levels.levelHardStarsInforsLuoke,
            levels.levelStarsInforsBoss,
        ];
        Assert.Equal([25, 25, 20, 20, 5], starGoals.Select(line => line.Length));
        Assert.All(starGoals.SelectMany(line => line), level => Assert.Equal(2, level.levelGoals.Length));
    }

    /// <summary>If the goal asks for fewer monsters than the level has, the last and strongest ones never come.</summary>
    [Fact]
    public void Tower_floors_and_final_trials_are_won_with_their_last_monster()
    {
        using var world = new TestWorld(Folders.FindContent());
        foreach (var project in (string[])["Game.Framework", "Game.Data"]) ComponentType.Register(Assembly.Load(project));
        var levels = Engine.Content.Template("Objects/LevelGoals")!.Get<LevelGoalManager>()!;
        var towerLevels = levels.levelEndless.Select((level, i) => (Name: $"E{i + 1}", Goal: level.levelGoals[0]));
        var finalLevels = levels.levelInfosFinal.Select((level, i) => (Name: $"Z{i}", Goal: level.levelGoals[0]));
        var monsterLevels = towerLevels.Concat(finalLevels).Where(static level => level.Goal.chapterGoalType == ChapterGoalType.EnemyKillCnt);
        Assert.All(monsterLevels, level => Assert.Equal(level.Goal.enemyKillCnt, CountMonsters(level.Name)));

        static int CountMonsters(string level) => LevelSaver.LoadRoadSystemSegment(level)!.enemys
            .SelectMany(static group => group.enemyCreat).SelectMany(static field => field.enemyWaveConfig)
            .Sum(static wave => wave.enemyConfig.Length);
    }

    [Fact]
    public void Templates_whose_names_are_composed_in_code_exist()
    {
        using var world = new TestWorld(Folders.FindContent());
        var drops = Range(1, 5).Select(grade => $"EnemyDrop_type{grade}").Append("EnemyDrop_coin");
        Assert.Equal([], drops.Except(LoadPrefabName.GetListFile().Select(path => path[(path.LastIndexOf('/') + 1)..])));
        var cardPictures = Enum.GetValues<EffectCard>().Where(card => card != EffectCard.无).Select(card => DataManagerExternal.effectCardPath + card);
        Assert.Equal([], cardPictures.Where(path => !Engine.Content.Has(path)));
    }

    /// <summary>Everything that levels, packs and boxes give must exist.</summary>
    private void CheckDrops(ConfigData tables)
    {
        foreach (var (mode, first, last) in Stages)
        {
            foreach (var level in Range(first, last))
            {
                if (tables.GetStageProductConfigByLevel(mode, level) is not { } stage)
                {
                    faults.Add($"{mode} {level} gives nothing");
                    continue;
                }
                DropConfig[] plans = [stage.firstDropItemConfig, stage.dropItemConfig, stage.firstDiffDropConfig, stage.diffDropConfig];
                foreach (var plan in plans)
                {
                    if (plan.datas.Length == 0) faults.Add($"{mode} {level} lacks a plan");
                    var fixedDrops = plan.datas.Where(drop => drop.configType == DropConfigType.指定);
                    var randomDrops = plan.datas.Where(drop => drop.configType == DropConfigType.随机);
                    RequireItems(fixedDrops.Select(drop => drop.dropId), $"{mode} {level}");
                    RequireRows(tables.dropLibraryData, randomDrops.Select(drop => drop.dropId), $"{mode} {level}");
                }
            }
        }
        foreach (var library in tables.dropLibraryData.Values.Concat(tables.finalChallengeBoxData.Values).Select(row => new DropLibraryItem(row)))
        {
            RequireItems(library.dataList.Select(entry => entry.itemId).Append(library.libraryData.libraryShowID), $"library {library.libraryId}");
            if (library.dataList.Any(entry => entry.dropWeights <= 0)) faults.Add($"library {library.libraryId} has a drop without weight");
        }
        foreach (var pack in tables.giftConfigData.Values)
        {
            RequireItems(pack.awards.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(entry => Texts.ToInt(entry.Split(',')[0])),
                $"pack {pack.id}");
        }
    }

    private static IEnumerable<int> Range(int first, int last) => Enumerable.Range(first, last - first + 1);

    private void RequireRows<T>(Dictionary<int, T> table, IEnumerable<int> keys, string description)
        => faults.AddRange(keys.Where(key => !table.ContainsKey(key)).Select(key => $"{description} has no {key}"));

    private void RequireTables<T>(Dictionary<int, Dictionary<int, T>> table,
        IEnumerable<int> outerKeys, IEnumerable<int> innerKeys, string description)
    {
        foreach (var key in outerKeys)
        {
            if (table.TryGetValue(key, out var rows)) RequireRows(rows, innerKeys, $"{description} {key}");
            else faults.Add($"{description} {key} is missing");
        }
    }

    private void RequireItems(IEnumerable<int> ids, string description)
        => faults.AddRange(ids.Where(id => UDataManager.GetValueById<UDataItem>(id) == null).Select(id => $"{description}: there is no item {id}"));

    /// <summary>Without its own price, an upgrade would be free or cost as much as the next one.</summary>
    private void RequirePrices(int itemId, int first, int last)
    {
        foreach (var level in Range(first, last))
        {
            if (USDKUtils.UPay.GetPayConfigItem(itemId, level, UDealPayReason.升级, true) == null)
            {
                faults.Add($"item {itemId} has no price for level {level}");
            }
        }
    }
}
