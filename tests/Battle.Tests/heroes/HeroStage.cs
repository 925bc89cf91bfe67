using System.Numerics;
using System.Runtime.CompilerServices;
using System.Xml.Linq;

namespace Game.Tests;

/// <summary>
/// One of the game's heroes on a long floor, with dummies as needed. The hero is controlled through the same methods as by the screens.
/// </summary>
public sealed class HeroStage : IDisposable
{
    private const int AnyHero = 505;

    private readonly Arena arena;

    /// <summary>The templates of all heroes, in their first skin. Called before any world exists.</summary>
    public static TheoryData<string> Heroes
        => [.. XDocument.Load(Path.Combine(Folders.FindContent(), "Objects/GameControl.xml")).Descendants("playerNames")
            .Select(static row => row.Attribute("prefabName")!.Value).Where(static name => !name.Contains('-'))];

    public Player Hero => arena.Hero;
    public GameControl Battle => arena.Battle;
    public List<string> Errors => arena.Errors;

    /// <summary>Random numbers repeat the values of <paramref name="dice"/>.</summary>
    public HeroStage(string template, params float[] dice)
    {
        arena = new Arena(dice.Length > 0 ? dice : [0.5f]);
        ResourcePool.InitDic();
        UDataSupport.Instance!.UpgradeItemLevel((int)ItemIdEnum.角色等级, 1);
        Battle.playerNames = [new ItemId_PrefabName { itemId = AnyHero, prefabName = template }];
        Battle.showCome = true;
        Battle.InitPlayer(AnyHero);
        arena.Hero = Battle.curPlayer!;
        Hero.Transform.Position = new Vector3(0, 0.05f, 0);
        Hero.InitLevels([1, 1, 1, 1], 1, 1);
        Hero.Object.Show();
        RunUntil(() => Hero.StateType == PlayerStateType.Move && Hero.IsGround);
        Run(10);
    }

    public void Run(int steps = 1) => arena.Run(steps * Time.FrameStep);

    /// <summary>Runs until the condition holds and returns the number of steps.</summary>
    public int RunUntil(Func<bool> condition, int maxSteps = 300, [CallerArgumentExpression(nameof(condition))] string conditionText = "")
    {
        for (var steps = 0; steps < maxSteps; steps++)
        {
            if (condition()) return steps;
            Run();
        }
        Assert.Fail($"waited in vain for {conditionText}; he is in {Hero.StateType}, playing {Hero.animator.State().Name}");
        return 0;
    }

    public void Dispatch(UGameEvent evt) => UGameEventDispatcher.dispatcherEvent(null, evt);

    /// <summary>Runs to the end of the current state, until the hero can be controlled again.</summary>
    public void RunToEndOf(PlayerStateType state)
    {
        Assert.Equal(state, Hero.StateType);
        RunUntil(() => Hero.StateType == PlayerStateType.Move && Hero.IsGround);
        Assert.True(Hero.CtlPlayer, $"after {state} he doesn't obey");
    }

    /// <summary>After the second jump the hero hangs in the air.</summary>
    public void JumpTwice()
    {
        Hero.SetJump();
        Run(4);
        Hero.SetJump();
        RunUntil(() => Hero.JumpCount == 2);
        Run(2);
    }

    /// <summary>Calls the companion, which only one hero has.</summary>
    public Player CallPet()
    {
        Dispatch(new UGameEvent(EventTags.InitPet));
        var pet = Battle.curPet!;
        RunUntil(() => pet.StateType == PlayerStateType.Move);
        return pet;
    }

    public Dummy AddDummy(float z, float y = 0) => PassiveEnemy.Create<Dummy>(z, y);

    /// <summary>Spawns a real monster that fights back.</summary>
    public Enemy Spawn(string template, float z, Action<EnemyConfig>? configure = null) => arena.Spawn(template, z, configure);

    /// <summary>Spawns a real monster and runs until it is ready to fight.</summary>
    public Enemy SpawnReady(string template, float z, Action<EnemyConfig>? configure = null, float? life = null)
        => arena.SpawnReady(template, z, configure, life);

    public void Dispose() => arena.Dispose();
}
