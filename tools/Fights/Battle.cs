using System.Reflection;
using Game;

namespace Fights;

/// <summary>One level of the first story line, fought from its loading to its result without a window, as fast as the machine can.</summary>
public sealed class Battle
{
    private const float StepSeconds = 1f / 30;
    /// <summary>Nobody needs so long; whoever gets here is stuck.</summary>
    private const float MostMinutes = 12;
    private const int MostLoadingSteps = 30 * 60;
    /// <summary>After so long without a new file the scene has been read.</summary>
    private const int MillisecondsToRead = 100;

    private readonly FixedClock clock = new(new DateTime(2027, 3, 1, 12, 0, 0));
    private readonly Screens screens;
    private readonly FightRecord record;

    private static GameControl Fight => GameControl.Instance!;

    private Battle(int level, int seed)
    {
        World.Reset(new WorldServices { Clock = clock, Dice = new SystemDice(seed) });
        record = new FightRecord(level, seed);
        Log.Quiet = true;
        Log.Line += (kind, text) =>
        {
            if (kind == LogLevel.Error) record.Errors.Add(text);
        };
        foreach (var part in (string[])["Game.Framework", "Game.Data", "Game.Battle"]) ComponentType.Register(Assembly.Load(part));
        UDataSupport.Instance = new UDataSupportImpl();
        foreach (var lasting in (string[])["Objects/LevelGoals", "Objects/Profile"]) Content.Template(lasting)!.Copy().SurviveSceneLoads();
        Step();
        var profile = DataManager.Instance;
        (profile.gameMode, profile.chapterType, profile.gameDiffculty) = (GameMode.剧情, ChapterLevelType.斐恩篇, GameDiffculty.easy);
        (profile.selectChapterI, profile.savePassChapterI) = (level, level - 1);
        Usual.Grow(profile, level);
        ResourcePool.InitDic();
        screens = new Screens(record);
    }

    /// <summary>Fights a level once. Equal seeds give equal fights. Whoever wants to see it is called after each step.</summary>
    public static FightRecord Run(int level, int seed, Action? watch = null)
    {
        var battle = new Battle(level, seed);
        battle.Load();
        battle.FightOn(watch);
        World.Reset();
        return battle.record;
    }

    private void Load()
    {
        LevelGoalManager.Instance!.gameResultData = new GameResultData();
        var scene = Scenes.Load("Game");
        // Files are read beside the steps. To wait for them without a step makes equal seeds equal fights.
        for (var read = -1f; read < scene.Progress; Thread.Sleep(MillisecondsToRead)) read = scene.Progress;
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
        var player = new MiddlingPlayer();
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

    /// <summary>Where a fight stands, for whoever has to find out why it goes no further.</summary>
    private static string Describe()
    {
        var hero = Fight.curPlayer;
        var others = Fight.LevelEnemys.Select(enemy => $"{enemy.enemyType} {enemy.curStateType} at {enemy.Transform.Position:0.0} with {enemy.curHp:0}");
        return $"hero {hero?.StateType} ({hero?.animator.State().Name} {hero?.animator.State().NormalisedTime:0.0}, enabled {hero?.animator.Enabled}, speed {hero?.animator.speed}) at {hero?.Transform.Position:0.0}, {Fight.passEnemyCreateCount} fields passed, time at {Time.Scale}, held back {Fight.StopAttackPlayer}; {string.Join("; ", others)}";
    }

    private void Wait(Func<bool> condition)
    {
        for (var left = MostLoadingSteps; !condition(); left--)
        {
            if (left == 0) throw new InvalidOperationException($"level {record.Level} can't be loaded: {string.Join('\n', record.Errors)}");
            Step();
        }
    }

    private void Step()
    {
        clock.Pass(StepSeconds);
        World.Step();
    }
}
