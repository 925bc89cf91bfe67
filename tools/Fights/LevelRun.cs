using System.Reflection;
using ModelPlayer;

namespace Fights;

/// <summary>
/// Plays one level, such as "F3", "R12", "F3-hard" or "E40" of another mode, from loading to result, without a window and as fast as the machine
/// allows.
/// </summary>
public sealed class LevelRun
{
    /// <summary>No fight takes this long; one that does is stuck.</summary>
    private const float MaxMinutes = 12;
    private const int MaxLoadingSteps = 30 * 60;
    /// <summary>
    /// The minimum power for other modes, where monsters mostly follow the player's level whatever power is recommended. It is about the power at
    /// which the last of these modes opens.
    /// </summary>
    private const int MinPowerOutsideStory = 12000;
    /// <summary>The limit for growing a player. The top of the tower requires far more power than the story.</summary>
    private const int MaxDays = 400;

    private readonly FixedClock clock;
    private readonly ScreenStandIn screens;
    private readonly FightRecord record;

    private static GameControl Battle => GameControl.Instance!;

    private LevelRun(string level, int seed, float powerRatio)
    {
        // Grow a diligent player to the level's recommended power.
        var player = new SimulatedPlayer(seed);
        clock = player.Clock;
        record = new FightRecord(level, seed);
        foreach (var assemblyName in (string[])["Game.Framework", "Game.Data", "Game.Battle"]) ComponentType.Register(Assembly.Load(assemblyName));
        var profile = DataManager.Instance;
        LevelShortcuts.SelectLevel(profile, level);
        var power = LevelGoalManager.Instance!.CurLevelInfor.RecommendPower;
        if (profile.gameMode != GameMode.剧情) power = Math.Max(power, MinPowerOutsideStory);
        player.GrowTo((int)(power * powerRatio), MaxDays);
        // Growing has played other levels.
        LevelShortcuts.SelectLevel(profile, level);
        foreach (var component in (Component[])[profile, LevelGoalManager.Instance, UIHelp.Instance!]) component.Object.SurviveSceneLoads();
        Log.LineWritten += (logLevel, message) =>
        {
            if (logLevel == LogLevel.Error) record.Errors.Add(message);
        };
        ResourcePool.InitDic();
        screens = new ScreenStandIn(record);
    }

    /// <summary>
    /// Plays a level once, with a share of its recommended power. Equal seeds give equal fights. <paramref name="onStep"/> is called after each step.
    /// </summary>
    public static FightRecord Play(string level, int seed, Action? onStep = null, float powerRatio = 1)
    {
        var run = new LevelRun(level, seed, powerRatio);
        run.Load();
        run.PlayUntilOver(onStep);
        World.Reset();
        return run.record;
    }

    private void Load()
    {
        LevelGoalManager.Instance!.gameResultData = new GameResultData();
        var scene = Scenes.Load("Game");
        StepUntil(() => scene.IsDone);
        var fight = CommonMgr.mInstance.FIGHT!;
        fight.LoadBuilds();
        StepUntil(() => fight.GetLoadPercent() >= 0.3f);
        fight.LoadPlayers();
        StepUntil(() => fight.GetLoadPercent() >= 0.2f);
        fight.LoadEnemys();
        StepUntil(() => fight.GetLoadPercent() >= 0.2f);
        screens.ShowHero();
    }

    private void PlayUntilOver(Action? onStep)
    {
        var player = new AveragePlayer();
        var endTime = Time.Now + MaxMinutes * 60;
        while (!screens.IsOver && Time.Now < endTime)
        {
            if (screens.IsFighting) player.PlayStep();
            screens.PlayStep();
            Step();
            record.RecordStep(Battle);
            onStep?.Invoke();
        }
        record.SetResult(screens.Result, Battle.PowerRatio, DescribeState());
    }

    /// <summary>Describes the state of a fight, to find out why it is stuck.</summary>
    private static string DescribeState()
    {
        var hero = Battle.curPlayer;
        var enemyStates = Battle.LevelEnemys
            .Select(enemy => $"{enemy.enemyType} {enemy.curStateType} at {enemy.Transform.Position:0.0} with {enemy.curHp:0}");
        var clip = hero?.animator.State() is { } animatorState
            ? $"{animatorState.Name} {animatorState.NormalisedTime:0.0}, speed {hero.animator.speed}" : "none";
        return $"hero {hero?.StateType} ({clip}) at {hero?.Transform.Position:0.0}, {Battle.passEnemyCreateCount} fields passed, " +
            $"time at {Time.Scale}, held back {Battle.StopAttackPlayer}; {string.Join("; ", enemyStates)}";
    }

    private void StepUntil(Func<bool> condition)
    {
        for (var stepsLeft = MaxLoadingSteps; !condition(); stepsLeft--)
        {
            if (stepsLeft == 0) throw new InvalidOperationException($"level {record.Level} can't be loaded: {string.Join('\n', record.Errors)}");
            Step();
        }
    }

    /// <summary>Waits for files that are loaded in the background, so that equal seeds give equal fights.</summary>
    private void Step()
    {
        while (Content.IsReading) Thread.Sleep(1);
        clock.Advance(Lane.StepSeconds);
        World.Step();
    }
}
