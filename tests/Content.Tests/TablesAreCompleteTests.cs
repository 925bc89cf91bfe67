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
            foreach (var rank in Upto(1, 6)) Need(tables.roleConfigData[hero.Id][rank], Upto(1, 60), $"hero {hero.Id}, rank {rank}");
            Need(tables.skinConfigData[hero.Id], [0], $"skin of {hero.Id}");
            foreach (var skill in Upto(0, 4).Select(i => hero.FirstSkill + i).Append(hero.LaserSkill))
            {
                Need(tables.skillDamageConfigData[skill], Upto(1, 35), $"skill {skill}");
                NeedPrices(skill, 2, 30);
            }
            NeedPrices(hero.Quality, 2, 6);
            NeedItems([hero.Id, hero.Quality, hero.Point, hero.Gene, hero.Piece], $"hero {hero.Id}");
        }
        foreach (var (rank, from, to) in ((int, int, int)[])[(1, 1, 10), (2, 11, 30), (3, 31, 50), (4, 51, 70), (5, 71, 90), (6, 91, 91)])
        {
            Need(tables.rolePointLevelData[rank], Upto(from, to), $"points of rank {rank}");
        }
        NeedAll(tables.enemyConfigdata, Upto(0, 36), Upto(1, 100), "monster");
        NeedAll(tables.cardConfigData, Upto(100, 196), Upto(1, 20), "card");
        NeedAll(tables.capsuleConfidData, Upto(1501, 1520), Upto(1, 10), "capsule");
        NeedAll(tables.runeConfigData, Upto(360, 385), Upto(1, 5), "rune");
        foreach (var rune in tables.runeConfigData.Values.SelectMany(levels => levels.Values))
        {
            Need(tables.propertyConfigData[rune.attrId], [rune.level], $"attribute of rune {rune.id}");
        }
        NeedAll(tables.propertyDamageConfigData, Upto(0, 3), Upto(0, 9), "debuff");
        NeedAll(tables.runeBuffConfigData, Upto(25, 38), Upto(0, 90), "rune effect");
        NeedAll(tables.deviceSlotData, Upto(530, 535), Upto(0, 20), "device slot");
        NeedAll(tables.geneUpConfigData, Upto(1, 10), Upto(1, 30), "gene stage");
        NeedAll(tables.hallowConfigData, Upto(20, 69), Upto(0, 5), "relic node");
        NeedAll(tables.rewardConfigData, Upto(0, 2), Upto(1, 60), "resource level");
        NeedAll(tables.capsuleLinkConfigData, Upto(1, 11), Upto(1, 7), "capsule link");
        NeedAll(tables.capsuleLinkSkillConfigData, Upto(1, 11), Upto(1, 7), "capsule link skill");
        foreach (var trial in Upto(0, 2)) NeedAll(tables.trialConfigData[trial], Upto(1, 3), Upto(1, 6), $"trial {trial}, class");
        Need(tables.endlessConfigData, Upto(1, 120), "floor");
        Need(tables.levelBoxConfigData, Upto(0, 4), "star box");
        foreach (var device in tables.deviceConfigData.Values)
        {
            if (device.unity_id != -1) Need(tables.deviceUnityData, [device.unity_id], $"set of device {device.id}");
            NeedAll(tables.deviceAdditiveAttrData[device.level], Upto(1, device.stars), Upto(1, 7), $"device {device.id}, grade");
        }
        foreach (var slot in Upto(530, 535)) NeedPrices(slot, 1, 20);
        foreach (var node in Upto(20, 69)) NeedPrices(node, 1, 5);
        // A level without a price would be free.
        foreach (var star in Upto(1, 5)) NeedPrices(249 + star, 2, 10 * star + 10);
        NeedPrices(515, 2, 60);
        NeedPrices(1110, 1, 91);

        CheckDrops(tables);
        Assert.True(faults.Count == 0, string.Join('\n', faults.Distinct().Take(50)));
    }

    [Fact]
    public void Every_level_that_can_be_chosen_has_its_goals()
    {
        using var world = new TestWorld(Folders.FindContent());
        foreach (var project in (string[])["Game.Framework", "Game.Data"]) ComponentType.Register(Assembly.Load(project));
        var levels = Engine.Content.Template("Objects/LevelGoals")!.Get<LevelGoalManager>()!;
        (LevelGoalManager.LevelInfor[] Levels, int Count)[] wins =
        [
            (levels.levelInfors, 25), (levels.levelInforsHard, 25), (levels.levelInforsLuoke, 20), (levels.levelHardInforsLuoke, 20),
            (levels.levelInforsBoss, 5), (levels.levelInfosAider, 6), (levels.levelEndless, 120), (levels.levelElement, 14), (levels.levelInfosFinal, 20),
        ];
        Assert.All(wins, mode => Assert.Equal(mode.Count, mode.Levels.Length));
        Assert.All(wins.SelectMany(mode => mode.Levels), level
            => Assert.True(level is { RecommendPower: > 0, levelGoals.Length: > 0, level_bgfight: not null }));
        LevelGoalManager.LevelInfor[][] stars =
            [levels.levelStarsInfors, levels.levelStarsInforsHard, levels.levelStarsInforsLuoke, levels.levelHardStarsInforsLuoke, levels.levelStarsInforsBoss];
        Assert.Equal([25, 25, 20, 20, 5], stars.Select(line => line.Length));
        Assert.All(stars.SelectMany(line => line), level => Assert.Equal(2, level.levelGoals.Length));
    }

    /// <summary>If the goal asks for fewer monsters than the level has, the last and strongest ones never come.</summary>
    [Fact]
    public void Tower_floors_and_final_trials_are_won_with_their_last_monster()
    {
        using var world = new TestWorld(Folders.FindContent());
        foreach (var project in (string[])["Game.Framework", "Game.Data"]) ComponentType.Register(Assembly.Load(project));
        var levels = Engine.Content.Template("Objects/LevelGoals")!.Get<LevelGoalManager>()!;
        var counted = levels.levelEndless.Select((level, i) => ($"E{i + 1}", level)).Concat(levels.levelInfosFinal.Select((level, i) => ($"Z{i}", level)))
            .Where(static row => row.level.levelGoals[0].chapterGoalType == ChapterGoalType.EnemyKillCnt);
        Assert.All(counted, row => Assert.Equal(row.level.levelGoals[0].enemyKillCnt, LevelSaver.LoadRoadSystemSegment(row.Item1)!.enemys
            .SelectMany(static group => group.enemyCreat).SelectMany(static field => field.enemyWaveConfig).Sum(static wave => wave.enemyConfig.Length)));
    }

    [Fact]
    public void Templates_whose_names_are_composed_in_code_exist()
    {
        using var world = new TestWorld(Folders.FindContent());
        var drops = Upto(1, 5).Select(grade => $"EnemyDrop_type{grade}").Append("EnemyDrop_coin");
        Assert.Equal([], drops.Except(LoadPrefabName.GetListFile().Select(path => path[(path.LastIndexOf('/') + 1)..])));
        var faces = Enum.GetValues<EffectCard>().Where(card => card != EffectCard.无).Select(card => DataManagerExternal.effectCardPath + card);
        Assert.Equal([], faces.Where(path => !Engine.Content.Has(path)));
    }

    /// <summary>Everything that levels, packs and boxes give must exist.</summary>
    private void CheckDrops(ConfigData tables)
    {
        foreach (var (mode, first, last) in Stages)
        {
            foreach (var level in Upto(first, last))
            {
                if (tables.GetStageProductConfigByLevel(mode, level) is not { } stage)
                {
                    faults.Add($"{mode} {level} gives nothing");
                    continue;
                }
                foreach (var plan in (DropConfig[])[stage.firstDropItemConfig, stage.dropItemConfig, stage.firstDiffDropConfig, stage.diffDropConfig])
                {
                    if (plan.datas.Length == 0) faults.Add($"{mode} {level} lacks a plan");
                    NeedItems(plan.datas.Where(drop => drop.configType == DropConfigType.指定).Select(drop => drop.dropId), $"{mode} {level}");
                    Need(tables.dropLibraryData, plan.datas.Where(drop => drop.configType == DropConfigType.随机).Select(drop => drop.dropId), $"{mode} {level}");
                }
            }
        }
        foreach (var library in tables.dropLibraryData.Values.Concat(tables.finalChallengeBoxData.Values).Select(row => new DropLibraryItem(row)))
        {
            NeedItems(library.dataList.Select(entry => entry.itemId).Append(library.libraryData.libraryShowID), $"library {library.libraryId}");
            if (library.dataList.Any(entry => entry.dropWeights <= 0)) faults.Add($"library {library.libraryId} has a drop without weight");
        }
        foreach (var pack in tables.giftConfigData.Values)
        {
            NeedItems(pack.awards.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(entry => Texts.ToInt(entry.Split(',')[0])), $"pack {pack.id}");
        }
    }

    private static IEnumerable<int> Upto(int first, int last) => Enumerable.Range(first, last - first + 1);

    private void Need<T>(Dictionary<int, T> table, IEnumerable<int> keys, string what)
        => faults.AddRange(keys.Where(key => !table.ContainsKey(key)).Select(key => $"{what} has no {key}"));

    private void NeedAll<T>(Dictionary<int, Dictionary<int, T>> table, IEnumerable<int> outer, IEnumerable<int> inner, string what)
    {
        foreach (var key in outer)
        {
            if (table.TryGetValue(key, out var rows)) Need(rows, inner, $"{what} {key}");
            else faults.Add($"{what} {key} is missing");
        }
    }

    private void NeedItems(IEnumerable<int> ids, string what)
        => faults.AddRange(ids.Where(id => UDataManager.GetValueById<UDataItem>(id) == null).Select(id => $"{what}: there is no item {id}"));

    /// <summary>Without its own price, an upgrade would be free or cost as much as the next one.</summary>
    private void NeedPrices(int itemId, int first, int last)
    {
        foreach (var level in Upto(first, last))
        {
            if (USDKUtils.UPay.GetPayConfigItem(itemId, level, UDealPayReason.升级, true) == null) faults.Add($"item {itemId} has no price for level {level}");
        }
    }
}
