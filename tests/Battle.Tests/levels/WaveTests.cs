using System.Numerics;

namespace Game.Tests;

/// <summary>A battle field on a long floor, with a passive hero in it.</summary>
public sealed class WaveTests : IDisposable
{
    private readonly HeroStage stage = new("dawn");
    private readonly List<int> defeatedWaves = [];

    private GameControl Battle => stage.Battle;

    public WaveTests()
        => UGameEventDispatcher.addListener(WaveEnemyDead.WaveEnemyDeadTag, (_, evt) => defeatedWaves.Add(((WaveEnemyDead)evt).waveIndex));

    public void Dispose() => stage.Dispose();

    public static TheoryData<string, Action<Enemy>> Ends => new()
    {
        { "beaten", static enemy => enemy.ChangeCurHp(0, isAssign: true) },
        { "fallen", static enemy => enemy.Transform.Position = new Vector3(0, -50, enemy.Transform.Position.Z) },
        { "thrown out", static enemy => enemy.Transform.Position = enemy.Transform.Position with { Z = StageBounds.Current!.Value.High.Z + 1 } },
        { "swallowed", static enemy => enemy.SetDisappear() },
    };

    [Theory, MemberData(nameof(Ends))]
    public void A_wave_ends_however_its_monsters_disappear(string description, Action<Enemy> end)
    {
        Assert.NotEmpty(description);
        new SceneObject("camera").Add<CameraManager>();
        AddField(new EnemyWaveConfigData { enemyConfig = [NewEntry()] }, new EnemyWaveConfigData { enemyConfig = [NewEntry(), NewEntry()] });
        foreach (var count in (int[])[1, 2])
        {
            stage.RunUntil(() => Battle.enemysBorned.Count == count);
            stage.Run(60);
            foreach (var enemy in Battle.enemysBorned.ToArray()) end(enemy);
        }
        stage.RunUntil(() => Battle.passEnemyCreateCount == 1);
        Assert.Equal([1, 2], defeatedWaves);
    }

    [Fact]
    public void A_wave_counts_as_defeated_when_no_monster_is_left_even_if_more_are_due()
    {
        var firstEntry = NewEntry();
        firstEntry.NextTime = 3;
        AddField(new EnemyWaveConfigData { enemyConfig = [firstEntry, NewEntry(EnemyType.Quarnoid)] });
        stage.RunUntil(() => Battle.enemysBorned.Count == 1);
        Battle.enemysBorned[0].SetDisappear();
        stage.RunUntil(() => CountLiving(EnemyType.Quarnoid) == 1);
        Assert.Equal([1], defeatedWaves);
        Battle.LevelEnemys[0].SetDisappear();
        stage.RunUntil(() => Battle.passEnemyCreateCount == 1);
        Assert.Equal([1], defeatedWaves);
    }

    [Fact]
    public void A_wave_ends_without_its_crystals()
    {
        AddField(new EnemyWaveConfigData { enemyConfig = [NewEntry(EnemyType.CryStal), NewEntry()] },
            new EnemyWaveConfigData { enemyConfig = [NewEntry()] });
        for (var wave = 0; wave < 2; wave++)
        {
            stage.RunUntil(() => Battle.enemysBorned.Count == 1);
            Battle.enemysBorned[0].SetDisappear();
        }
        stage.RunUntil(() => Battle.passEnemyCreateCount == 1);
        Assert.Equal(1, CountLiving(EnemyType.CryStal));
    }

    [Theory]
    // While no monster is defeated, the next wave comes by its timer or not at all; defeating a key monster shortens a long wait.
    [InlineData(2, false, true)]
    [InlineData(30, false, false)]
    [InlineData(30, true, true)]
    [InlineData(1000000, false, false)]
    public void The_next_wave_starts_after_its_delay_or_the_key_monsters_death(float delay, bool isKeyDefeated, bool startsNextWave)
    {
        var keyEntry = NewEntry();
        keyEntry.isKeyEnemy = true;
        AddField(new EnemyWaveConfigData { enemyConfig = [keyEntry, NewEntry()] },
            new EnemyWaveConfigData { creatDelayTm = delay, enemyConfig = [NewEntry(EnemyType.Quarnoid)] });
        stage.RunUntil(() => Battle.LevelEnemys.Count == 2);
        stage.Run(30);
        if (isKeyDefeated) Battle.keyEnemy!.SetDisappear();
        stage.Run(90);
        Assert.Equal(startsNextWave, CountLiving(EnemyType.Quarnoid) == 1);
    }

    [Fact]
    public void Helpers_of_a_boss_respawn_until_it_is_defeated()
    {
        var boss = NewEntry(EnemyType.Drommok);
        boss.firstWaveDelay = 1;
        boss.waveDelay = 2;
        AddField(new EnemyWaveConfigData { enemyConfig = [boss, NewEntry(EnemyType.Quarnoid)] });
        for (var i = 0; i < 3; i++)
        {
            stage.RunUntil(() => CountLiving(EnemyType.Quarnoid) == 1);
            Battle.LevelEnemys.Find(static enemy => enemy.enemyType == EnemyType.Quarnoid)!.SetDisappear();
            stage.Run(30);
            Assert.Equal((0, 1), (CountLiving(EnemyType.Quarnoid), CountLiving(EnemyType.Drommok)));
        }
        Battle.LevelEnemys[0].SetDisappear();
        stage.RunUntil(() => Battle.passEnemyCreateCount == 1);
    }

    [Fact]
    public void Waves_repeat_endlessly_in_a_gold_run()
    {
        DataManager.Instance.gameMode = GameMode.金币;
        AddField(new EnemyWaveConfigData { enemyConfig = [NewEntry()] }, new EnemyWaveConfigData { enemyConfig = [NewEntry(EnemyType.Quarnoid)] });
        foreach (var type in (EnemyType[])[EnemyType.Drevon, EnemyType.Quarnoid, EnemyType.Drevon, EnemyType.Quarnoid])
        {
            stage.RunUntil(() => CountLiving(type) == 1);
            stage.Run(60);
            Battle.LevelEnemys[0].SetDisappear();
        }
        stage.Run(30);
        Assert.Equal([1, 2, 1, 2], defeatedWaves);
        Assert.Equal(0, Battle.passEnemyCreateCount);
    }

    [Fact]
    public void A_monster_enters_along_its_path_and_moves_the_objects_on_it()
    {
        static TransformData Point(float y, float z) => new() { localPosition = new Vector3(0, y, z), localScale = Vector3.One };
        static SinglePathLineData NewPath(MoveBornType type, params TransformData[] points)
            => new() { duation = 1, moveBornType = type, pathPoints = points };

        var entry = NewEntry();
        entry.enemyCome = EnemyComeAnimation.Move;
        entry.path = new MovePathLineData
        {
            singlePathLines =
            [
                NewPath(MoveBornType.Idle, Point(4, 8), Point(4, 7), Point(4, 6)),
                NewPath(MoveBornType.Jump, Point(4, 6), Point(5, 5), Point(0.1f, 4)),
            ],
        };
        var splash = new MovePathPropData
        {
            prefabInfo = new PrefabInfoData { buildName = "SeaSplash", transformData = Point(-6, 0) },
            duation = 1, delay = 1, pathPoints = [Point(-6, 0), Point(0, 1), Point(0, 2)],
        };
        AddField(new EnemyWaveConfigData { enemyConfig = [entry], movePathProp = [splash] });
        stage.RunUntil(() => Battle.LevelEnemys.Count == 1);
        var (enemy, prop) = (Battle.LevelEnemys[0], World.All<MovePathProp>()[0].prefabTF!);
        stage.Run(20);
        Assert.Equal((Enemy.StateType.MoveBorn, MoveBornType.Idle, false, -6f),
            (enemy.curStateType, enemy.moveBornType, enemy.IsGravity, prop.Position.Y));
        Assert.InRange(enemy.Transform.Position.Z, 6, 7.5f);
        stage.RunUntil(() => enemy.moveBornType == MoveBornType.Jump);
        stage.RunUntil(() => enemy.IsBorned);
        Assert.True(enemy.IsGravity);
        Assert.InRange(prop.Position.Y, -0.01f, 0.01f);
    }

    [Fact]
    public void Monsters_that_jump_in_over_a_door_can_form_a_stack()
    {
        static EnemyConfigData NewClimber(float endZ)
        {
            var entry = NewEntry(EnemyType.VULM);
            entry.isStartTeam = true;
            entry.enemyCome = EnemyComeAnimation.Move;
            entry.path = new MovePathLineData
            {
                singlePathLines =
                [
                    new SinglePathLineData
                    {
                        duation = 0.9f, moveBornType = MoveBornType.Jump,
                        pathPoints = [.. new[] { 12, 10, endZ }.Select(static z
                            => new TransformData { localPosition = new Vector3(0, 0, z), localScale = Vector3.One })],
                    },
                ],
            };
            return entry;
        }

        // The camera manager knows the ends of the field, and monsters beyond them are removed.
        new SceneObject("camera").Add<CameraManager>();
        AddField(new EnemyWaveConfigData { enemyConfig = [NewClimber(8), NewClimber(7), NewClimber(6)] });
        stage.RunUntil(() => Battle.LevelEnemys.Count == 3);
        stage.RunUntil(() => Battle.LevelEnemys.TrueForAll(static enemy => enemy is RemoteEnemy { isFormation: true }));
        Assert.Equal(3, CountLiving(EnemyType.VULM));
        Assert.Empty(defeatedWaves);
    }

    private int CountLiving(EnemyType type) => Battle.LevelEnemys.Count(enemy => enemy.enemyType == type);

    private static EnemyConfigData NewEntry(EnemyType type = EnemyType.Drevon) => new()
    {
        enemyType = type, enemyLevel = 1, enemyBuffLevel = 1, groupIndex = -1, waveIndex = -1, firstWaveDelay = 5, waveDelay = 10, NextTime = 0.5f,
        enemyCome = EnemyComeAnimation.Attack,
    };

    private void AddField(params EnemyWaveConfigData[] waves)
    {
        LevelPart.Style = "harbour";
        var doors = (float[])[-10, 10];
        new SceneObject("plan").Add<EnemyGroup>().Deserialize(new EnemyGroupData
        {
            enemyCreat =
            [
                new EnemyCreatData
                {
                    selfData = new TransformData { localScale = new Vector3(4) },
                    doorData = [.. doors.Select(static z => new PrefabInfoData
                    {
                        buildName = "FieldDoor", transformData = new TransformData { localPosition = new Vector3(0, 0, z), localScale = Vector3.One },
                    })],
                    enemyWaveConfig = waves,
                },
            ],
        });
    }
}
