using System.Reflection;

namespace Fights;

/// <summary>
/// Plays one level, such as "F3", "R12", "F3-hard" or "E40" of another mode, from loading to result, without a window and as fast as the machine
/// allows.
/// </summary>
public sealed class Battle
{
    /// <summary>No fight takes this long; one that does is stuck.</summary>
    private const float MostMinutes = 12;
    private const int MostLoadingSteps = 30 * 60;
    /// <summary>
    /// The minimum power for other modes, where monsters mostly follow the player's level whatever power is recommended. It is about the power at
    /// which the last of these modes opens.
    /// </summary>
    private const int OutsideStory = 12000;
    /// <summary>The limit for growing a player. The top of the tower requires far more power than the story.</summary>
    private const int MostDays = 400;

    private readonly FixedClock clock;
    private readonly Screens screens;
    private readonly FightRecord record;

    private static GameControl Fight => GameControl.Instance!;

    private Battle(string level, int seed, float share)
    {
        // Grow a diligent player to the level's recommended power.
        var player = new ModelPlayer.Player(seed);
        clock = player.Clock;
        record = new FightRecord(level, seed);
        foreach (var part in (string[])["Game.Framework", "Game.Data", "Game.Battle"]) ComponentType.Register(Assembly.Load(part));
        var profile = DataManager.Instance;
        LevelShortcuts.Take(profile, level);
        var power = LevelGoalManager.Instance!.CurLevelInfor.RecommendPower;
        player.GrowTo((int)((profile.gameMode == GameMode.剧情 ? power : Math.Max(power, OutsideStory)) * share), MostDays);
        LevelShortcuts.Take(profile, level);
        foreach (var lasting in (Component[])[profile, LevelGoalManager.Instance, UIHelp.Instance!]) lasting.Object.SurviveSceneLoads();
        Log.Line += (kind, text) =>
        {
            if (kind == LogLevel.Error) record.Errors.Add(text);
        };
        ResourcePool.InitDic();
        screens = new Screens(record);
    }

    /// <summary>
    /// Plays a level once, with a share of its recommended power. Equal seeds give equal fights. <paramref name="watch"/> is called after each step.
    /// </summary>
    public static FightRecord Run(string level, int seed, Action? watch = null, float share = 1)
    {
        var battle = new Battle(level, seed, share);
        battle.Load();
        battle.FightOn(watch);
        World.Reset();
        return battle.record;
    }

    private void Load()
    {
        LevelGoalManager.Instance!.gameResultData = new GameResultData();
        var scene = Scenes.Load("Game");
        Wait(() => scene.IsDone);
        var fight = CommonMgr.mInstance.FIGHT!;
        fight.LoadBuilds();
        Wait(() => fight.GetLoadPercent() >= 0.3f);
        fight.LoadPlayers();
        Wait(() => fight.GetLoadPercent() >= 0.2f);
        fight.LoadEnemys();
        Wait(() => fight.GetLoadPercent() >= 0.2f);
        screens.Begin();
    }

    private void FightOn(Action? watch)
    {
        var player = new AveragePlayer();
        var end = Time.Now + MostMinutes * 60;
        while (!screens.IsOver && Time.Now < end)
        {
            if (screens.IsFighting) player.Play();
            screens.Play();
            Step();
            record.Watch(Fight);
            watch?.Invoke();
        }
        record.End(screens.Result, Fight.PowerRatio, Describe());
    }

    /// <summary>Describes the state of a fight, to find out why it is stuck.</summary>
    private static string Describe()
    {
        var hero = Fight.curPlayer;
        var others = Fight.LevelEnemys.Select(enemy => $"{enemy.enemyType} {enemy.curStateType} at {enemy.Transform.Position:0.0} with {enemy.curHp:0}");
        var clip = hero?.animator.State() is { } state ? $"{state.Name} {state.NormalisedTime:0.0}, speed {hero.animator.speed}" : "none";
        return $"hero {hero?.StateType} ({clip}) at {hero?.Transform.Position:0.0}, {Fight.passEnemyCreateCount} fields passed, " +
            $"time at {Time.Scale}, held back {Fight.StopAttackPlayer}; {string.Join("; ", others)}";
    }

    private void Wait(Func<bool> condition)
    {
        for (var left = MostLoadingSteps; !condition(); left--)
        {
            if (left == 0) throw new InvalidOperationException($"level {record.Level} can't be loaded: {string.Join('\n', record.Errors)}");
            Step();
        }
    }

    /// <summary>Wait for files that are loaded in the background, so that equal seeds give equal fights.</summary>
    private void Step()
    {
        while (Content.IsReading) Thread.Sleep(1);
        clock.Pass(Lane.StepSeconds);
        World.Step();
    }
}
