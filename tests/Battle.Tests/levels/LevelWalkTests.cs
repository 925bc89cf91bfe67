using System.Numerics;

namespace Game.Tests;

/// <summary>Lets automatic fighting play every level of the game.</summary>
public sealed class LevelWalkTests
{
    private const int MaxSteps = 30 * 400;
    /// <summary>The lifetime of each monster in seconds, long enough for every entrance.</summary>
    private const float MonsterLifetimeSeconds = 3;

    /// <summary>The first floors of the tower contain all pieces of the composed levels.</summary>
    private const int FloorsWithAllPieces = 16;

    public static TheoryData<string> Levels =>
        [.. Directory.GetFiles(Path.Combine(Folders.FindContent(), "Segments"), "*.bytes")
            .Select(file => Path.GetFileNameWithoutExtension(file)).Where(IsTested).Order()];

    [Theory, MemberData(nameof(Levels))]
    public void Every_level_can_be_completed_without_jumping_and_sends_all_its_monsters(string name)
    {
        using var stage = new HeroStage("dawn");
        var (battle, hero) = (stage.Battle, stage.Hero);
        var segment = LevelSaver.LoadRoadSystemSegment(name)!;
        LevelSaver.GetRoadSystemObj(name);
        foreach (var scenery in battle.builds) scenery.ShowBuild();
        hero.Transform.Position = battle.playerBitthPoint!.Position + new Vector3(0, 0.05f, 0);
        // From here on, the hero stands only on the level's own ground.
        World.Find("floor")!.Destroy();
        stage.Run(10);
        battle.SortBoards();
        hero.IsAutoFight = true;
        // Operates the switches, which wait for the player.
        UGameEventDispatcher.addListener(StartOrgan.EVENT_TAG, (_, evt) =>
        {
            var step = ((StartOrgan)evt).info;
            if (step.step != OrganStep.NoticeUI) return;
            UGameEventDispatcher.dispatcherEvent(this, new StartOrgan(new OrganStepInfo { step = OrganStep.UIClick, openType = step.openType }));
        });

        var spawnTimes = new Dictionary<Enemy, float>();
        var spawnedTypes = new List<EnemyType>();
        var endZ = segment.colliders[0].door!.rightDoor!.localPosition.Z - 1;
        for (var steps = 0; hero.Transform.Position.Z < endZ; steps++)
        {
            Assert.True(steps < MaxSteps, $"he gets no further than {hero.Transform.Position} and is in {hero.StateType}, " +
                $"{battle.passEnemyCreateCount} fields passed, {battle.LevelEnemys.Count} monsters left");
            Assert.True(hero.Transform.Position.Y > -1, $"he falls at {hero.Transform.Position}");
            // Some monsters have their own level and would defeat the hero with one hit.
            hero.isInvincibleInQTE = true;
            // A pooled monster may be used again as a new one.
            foreach (var removedEnemy in spawnTimes.Keys.Except(battle.LevelEnemys).ToArray()) spawnTimes.Remove(removedEnemy);
            foreach (var enemy in battle.LevelEnemys.ToArray())
            {
                if (spawnTimes.TryAdd(enemy, Time.Now)) spawnedTypes.Add(enemy.enemyType);
                if (Time.Now < spawnTimes[enemy] + MonsterLifetimeSeconds) continue;
                spawnTimes.Remove(enemy);
                enemy.SetDisappear();
            }
            stage.Run();
        }

        var fields = segment.enemys.SelectMany(group => group.enemyCreat).ToArray();
        Assert.Equal(fields.Length, battle.passEnemyCreateCount);
        var planned = fields.SelectMany(field => field.enemyWaveConfig).SelectMany(wave => wave.enemyConfig).Where(HasTemplate);
        Assert.Equal(planned.Select(entry => entry.enemyType).Order(), spawnedTypes.Order());
    }

    /// <summary>An attack may carry the hero past a switch; he would then have to turn back.</summary>
    [Fact]
    public void The_switch_of_a_door_can_be_reached_from_in_front_of_it()
    {
        const float minDistance = 0.6f;
        using var world = new TestWorld(Folders.FindContent());
        var doorCount = 0;
        foreach (var level in Levels.Select(static row => row.Data).Where(static level => level[0] is 'F' or 'R'))
        {
            var organs = LevelSaver.LoadRoadSystemSegment(level)!.colliders[0].organDatas;
            foreach (var organ in organs.Where(static organ => organ.openType != OpenType.None))
            {
                foreach (var door in organ.doAnimators.Where(static part => part.buildName == "OrganDoor"))
                {
                    doorCount++;
                    Assert.True(organ.selfData.localScale.Z / 2 > door.transformData!.localPosition.Z - minDistance,
                        $"{level} at {organ.selfData.localPosition.Z}");
                }
            }
        }
        Assert.NotEqual(0, doorCount);
    }

    private static bool IsTested(string name) => name[0] switch
    {
        'F' or 'R' or 'B' => true,
        'E' => int.Parse(name[1..]) <= FloorsWithAllPieces,
        _ => name.EndsWith('0'),
    };

    private static bool HasTemplate(EnemyConfigData entry) => Content.Has("Prefab/Enemies/" + EnemyConfig.GetPrefabName(entry.enemyType));
}
