using System.Numerics;
using System.Runtime.CompilerServices;

namespace Game.Tests;

/// <summary>A long floor with a passive hero, and monsters that attack: no level, no screens, no window.</summary>
public sealed class Arena : IDisposable
{
    private readonly TestWorld world;
    private readonly List<EnemyType> killed = [];

    public GameControl Battle { get; }
    /// <summary>The hero that spawned monsters fight.</summary>
    public Player Hero { get; internal set; }
    public IReadOnlyList<EnemyType> Killed => killed;
    public List<string> Errors => world.Errors;

    /// <summary>Random numbers repeat the values of <paramref name="dice"/>.</summary>
    public Arena(params float[] dice)
    {
        world = new TestWorld(Folders.FindContent(), dice: dice);
        RegisterComponents();
        UDataSupport.Instance = new UDataSupportImpl();
        Content.Template("Objects/Profile")!.Copy().Get<DataManager>()!.SetLoadData();
        DataManager.Instance.CheckRoles();
        new SceneObject("goals").Add<LevelGoalManager>();
        var floor = new SceneObject("floor") { Layer = ConstData.GroundLayer };
        floor.Transform.Position = new Vector3(0, -0.5f, 0);
        floor.Add<ContactBox>().size = new Vector3(3.3f, 1, 200);

        var battle = Content.Template("Objects/Battle")!.Copy();
        battle.Show();
        Battle = battle.Get<GameControl>()!;
        world.Run();
        Battle.StopAttackPlayer = false;
        Battle.CurGameState = GameState.Runing;
        // The hero is never shown, so none of his code runs: he only marks a position on the lane.
        var hero = new SceneObject("hero");
        hero.Hide();
        Hero = hero.Add<Player>();
        UGameEventDispatcher.addListener(KillEnemyEvent.EVENT_TAG, (_, evt) => killed.Add(((KillEnemyEvent)evt).enemyType));
    }

    /// <summary>Lets templates create the components of a battle.</summary>
    internal static void RegisterComponents()
    {
        foreach (var project in (string[])["Game.Framework", "Game.Data", "Game.Battle"])
        {
            ComponentType.Register(System.Reflection.Assembly.Load(project));
        }
    }

    /// <summary>Registers the hero with the battle, for code that asks for him. He still isn't shown.</summary>
    public Arena WithHero()
    {
        ResourcePool.InitDic();
        Battle.playerNames = [new ItemId_PrefabName { itemId = HeroId.Dawn, prefabName = "dawn" }];
        Battle.InitPlayer(HeroId.Dawn);
        Hero = Battle.curPlayer!;
        return this;
    }

    /// <summary>Replaces the battle by a new one, which knows the mode and the team that were chosen in the meantime.</summary>
    public GameControl RestartBattle()
    {
        ResourcePool.InitDic();
        Battle.Object.Hide();
        var battle = Content.Template("Objects/Battle")!.Copy();
        battle.Show();
        Run(0.05f);
        return battle.Get<GameControl>()!;
    }

    /// <summary>Runs the start of a battle until the heroes stand on the lane.</summary>
    public void ShowFighters()
    {
        foreach (var step in (GameStartStep[])[GameStartStep.InitPlayer, GameStartStep.ShowPlayer, GameStartStep.GamePanelEnable])
        {
            UGameEventDispatcher.dispatcherEvent(null, new GameStartEvent(step));
            Run(2);
        }
    }

    /// <summary>Spawns a monster at a position on the lane, without an entrance.</summary>
    public Enemy Spawn(string template, float z, Action<EnemyConfig>? configure = null)
        => Fights.Monsters.Spawn(template, new Vector3(0, 0.02f, z), Hero, configure);

    /// <summary>Spawns a monster and runs until it is ready to fight.</summary>
    public Enemy SpawnReady(string template, float z, Action<EnemyConfig>? configure = null, float? life = null)
    {
        var enemy = Spawn(template, z, configure);
        RunUntil(() => enemy.IsBorned, 30);
        if (life != null) enemy.HP = enemy.curHp = life.Value;
        return enemy;
    }

    public void Run(float seconds) => world.Run((int)MathF.Round(seconds / Time.FrameStep));

    public void RunUntil(Func<bool> condition, float maxSeconds = 20, [CallerArgumentExpression(nameof(condition))] string conditionText = "")
    {
        var endTime = Time.Now + maxSeconds;
        while (!condition())
        {
            Assert.True(Time.Now < endTime, "waited in vain for " + conditionText);
            world.Run();
        }
    }

    public void Dispose() => world.Dispose();
}
