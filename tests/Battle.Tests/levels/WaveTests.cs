using System.Numerics;

namespace Game.Tests;

/// <summary>A battle field on a long floor, with a passive hero in it.</summary>
public sealed class WaveTests : IDisposable
{
    private readonly HeroStage stage = new("dawn");
    private readonly List<int> beaten = [];

    private GameControl Battle => stage.Battle;

    public WaveTests() => UGameEventDispatcher.addListener(WaveEnemyDead.WaveEnemyDeadTag, (_, evt) => beaten.Add(((WaveEnemyDead)evt).waveIndex));

    public void Dispose() => stage.Dispose();

    public static TheoryData<string, Action<Enemy>> Ends => new()
    {
        { "beaten", static enemy => enemy.ChangeCurHp(0, true) },
        { "fallen", static enemy => enemy.Transform.Position = new Vector3(0, -50, enemy.Transform.Position.Z) },
        { "thrown out", static enemy => enemy.Transform.Position = enemy.Transform.Position with { Z = StageBounds.Now!.Value.High.Z + 1 } },
        { "swallowed", static enemy => enemy.SetDisappear() },
    };

    [Theory, MemberData(nameof(Ends))]
    public void A_wave_ends_however_its_monsters_disappear(string how, Action<Enemy> end)
    {
        Assert.NotEmpty(how);
        new SceneObject("camera").Add<CameraManager>();
        Build(new EnemyWaveConfigData { enemyConfig = [Entry()] }, new EnemyWaveConfigData { enemyConfig = [Entry(), Entry()] });
        foreach (var count in (int[])[1, 2])
        {
            stage.RunUntil(() => Battle.enemysBorned.Count == count);
            stage.Run(60);
            foreach (var enemy in Battle.enemysBorned.ToArray()) end(enemy);
        }
        stage.RunUntil(() => Battle.passEnemyCreateCount == 1);
        Assert.Equal([1, 2], beaten);
    }

    [Fact]
    public void A_wave_counts_as_defeated_when_no_monster_is_left_even_if_more_are_due()
    {
        var first = Entry();
        first.NextTime = 3;
        Build(new EnemyWaveConfigData { enemyConfig = [first, Entry(EnemyType.Quarnoid)] });
        stage.RunUntil(() => Battle.enemysBorned.Count == 1);
        Battle.enemysBorned[0].SetDisappear();
        stage.RunUntil(() => Sent(EnemyType.Quarnoid) == 1);
        Assert.Equal([1], beaten);
        Battle.LevelEnemys[0].SetDisappear();
        stage.RunUntil(() => Battle.passEnemyCreateCount == 1);
        Assert.Equal([1], beaten);
    }

    [Fact]
    public void A_wave_ends_without_its_crystals()
    {
        Build(new EnemyWaveConfigData { enemyConfig = [Entry(EnemyType.CryStal), Entry()] }, new EnemyWaveConfigData { enemyConfig = [Entry()] });
        for (var wave = 0; wave < 2; wave++)
        {
            stage.RunUntil(() => Battle.enemysBorned.Count == 1);
            Battle.enemysBorned[0].SetDisappear();
        }
        stage.RunUntil(() => Battle.passEnemyCreateCount == 1);
        Assert.Equal(1, Sent(EnemyType.CryStal));
    }

    [Theory]
    // While no monster is defeated, the next wave comes by its timer or not at all; defeating a key monster shortens a long wait.
    [InlineData(2, false, true)]
    [InlineData(30, false, false)]
    [InlineData(30, true, true)]
    [InlineData(1000000, false, false)]
    public void The_next_wave_starts_after_its_delay_or_the_key_monsters_death(float delay, bool isKeyBeaten, bool comes)
    {
        var key = Entry();
        key.isKeyEnemy = true;
        Build(new EnemyWaveConfigData { enemyConfig = [key, Entry()] },
            new EnemyWaveConfigData { creatDelayTm = delay, enemyConfig = [Entry(EnemyType.Quarnoid)] });
        stage.RunUntil(() => Battle.LevelEnemys.Count == 2);
        stage.Run(30);
        if (isKeyBeaten) Battle.keyEnemy!.SetDisappear();
        stage.Run(90);
        Assert.Equal(comes, Sent(EnemyType.Quarnoid) == 1);
    }

    [Fact]
    public void Helpers_of_a_boss_respawn_until_it_is_defeated()
    {
        var boss = Entry(EnemyType.Drommok);
        boss.firstWaveDelay = 1;
        boss.waveDelay = 2;
        Build(new EnemyWaveConfigData { enemyConfig = [boss, Entry(EnemyType.Quarnoid)] });
        for (var i = 0; i < 3; i++)
        {
            stage.RunUntil(() => Sent(EnemyType.Quarnoid) == 1);
            Battle.LevelEnemys.Find(static enemy => enemy.enemyType == EnemyType.Quarnoid)!.SetDisappear();
            stage.Run(30);
            Assert.Equal((0, 1), (Sent(EnemyType.Quarnoid), Sent(EnemyType.Drommok)));
        }
        Battle.LevelEnemys[0].SetDisappear();
        stage.RunUntil(() => Battle.passEnemyCreateCount == 1);
    }

    [Fact]
    public void Waves_repeat_endlessly_in_a_gold_run()
    {
        DataManager.Instance.gameMode = GameMode.金币;
        Build(new EnemyWaveConfigData { enemyConfig = [Entry()] }, new EnemyWaveConfigData { enemyConfig = [Entry(EnemyType.Quarnoid)] });
        foreach (var type in (EnemyType[])[EnemyType.Drevon, EnemyType.Quarnoid, EnemyType.Drevon, EnemyType.Quarnoid])
        {
            stage.RunUntil(() => Sent(type) == 1);
            stage.Run(60);
            Battle.LevelEnemys[0].SetDisappear();
        }
        stage.Run(30);
        Assert.Equal([1, 2, 1, 2], beaten);
        Assert.Equal(0, Battle.passEnemyCreateCount);
    }

    [Fact]
    public void A_monster_enters_along_its_path_and_moves_the_objects_on_it()
    {
        static TransformData At(float up, float along) => new() { localPosition = new Vector3(0, up, along), localScale = Vector3.One };
        static SinglePathLineData Leg(MoveBornType pose, params TransformData[] points) => new() { duation = 1, moveBornType = pose, pathPoints = points };

        var entry = Entry();
        entry.enemyCome = EnemyComeAnimation.Move;
        entry.path = new MovePathLineData
        {
            singlePathLines = [Leg(MoveBornType.Idle, At(4, 8), At(4, 7), At(4, 6)), Leg(MoveBornType.Jump, At(4, 6), At(5, 5), At(0.1f, 4))],
        };
        var splash = new MovePathPropData
        {
            prefabInfo = new PrefabInfoData { buildName = "SeaSplash", transformData = At(-6, 0) },
            duation = 1, delay = 1, pathPoints = [At(-6, 0), At(0, 1), At(0, 2)],
        };
        Build(new EnemyWaveConfigData { enemyConfig = [entry], movePathProp = [splash] });
        stage.RunUntil(() => Battle.LevelEnemys.Count == 1);
        var (enemy, prop) = (Battle.LevelEnemys[0], World.All<MovePathProp>()[0].prefabTF!);
        stage.Run(20);
        Assert.Equal((Enemy.StateType.MoveBorn, MoveBornType.Idle, false, -6f), (enemy.curStateType, enemy.moveBornType, enemy.IsGravity, prop.Position.Y));
        Assert.InRange(enemy.Transform.Position.Z, 6, 7.5f);
        stage.RunUntil(() => enemy.moveBornType == MoveBornType.Jump);
        stage.RunUntil(() => enemy.IsBorned);
        Assert.True(enemy.IsGravity);
        Assert.InRange(prop.Position.Y, -0.01f, 0.01f);
    }

    [Fact]
    public void Monsters_that_jump_in_over_a_door_can_form_a_stack()
    {
        static EnemyConfigData Climber(float along)
        {
            var entry = Entry(EnemyType.VULM);
            entry.isStartTeam = true;
            entry.enemyCome = EnemyComeAnimation.Move;
            entry.path = new MovePathLineData
            {
                singlePathLines =
                [
                    new SinglePathLineData
                    {
                        duation = 0.9f, moveBornType = MoveBornType.Jump,
                        pathPoints = [.. new[] { 12, 10, along }.Select(static z
                            => new TransformData { localPosition = new Vector3(0, 0, z), localScale = Vector3.One })],
                    },
                ],
            };
            return entry;
        }

        // The camera manager knows the ends of the field, and monsters beyond them are removed.
        new SceneObject("camera").Add<CameraManager>();
        Build(new EnemyWaveConfigData { enemyConfig = [Climber(8), Climber(7), Climber(6)] });
        stage.RunUntil(() => Battle.LevelEnemys.Count == 3);
        stage.RunUntil(() => Battle.LevelEnemys.TrueForAll(static enemy => enemy is RemoteEnemy { isFormation: true }));
        Assert.Equal(3, Sent(EnemyType.VULM));
        Assert.Empty(beaten);
    }

    private int Sent(EnemyType type) => Battle.LevelEnemys.Count(enemy => enemy.enemyType == type);

    private static EnemyConfigData Entry(EnemyType type = EnemyType.Drevon) => new()
    {
        enemyType = type, enemyLevel = 1, enemyBuffLevel = 1, groupIndex = -1, waveIndex = -1, firstWaveDelay = 5, waveDelay = 10, NextTime = 0.5f,
        enemyCome = EnemyComeAnimation.Attack,
    };

    private void Build(params EnemyWaveConfigData[] waves)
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
                    doorData = [.. doors.Select(static along => new PrefabInfoData
                    {
                        buildName = "FieldDoor", transformData = new TransformData { localPosition = new Vector3(0, 0, along), localScale = Vector3.One },
                    })],
                    enemyWaveConfig = waves,
                },
            ],
        });
    }
}
