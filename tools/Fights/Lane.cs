using System.Numerics;

namespace Fights;

/// <summary>A battle without a level: a long road with the game's own rules, on a clock that runs as fast as the machine allows.</summary>
internal sealed class Lane
{
    public const float StepSeconds = 1f / 30;
    private const int MostSteps = 300;
    private const int Experienced = 5;

    private readonly FixedClock clock = new(new DateTime(2027, 3, 1, 12, 0, 0));

    public static GameControl Fight => GameControl.Instance!;

    /// <summary>The fighters must be chosen and upgraded before the battle begins.</summary>
    public Lane(int seed, Action<DataManager> prepare)
    {
        World.Reset(new WorldServices { Clock = clock, Dice = new SystemDice(seed) });
        Log.Quiet = true;
        foreach (var part in (Type[])[typeof(UGameEvent), typeof(DataManager), typeof(GameControl)]) ComponentType.Register(part.Assembly);
        UDataSupport.Instance = new UDataSupportImpl();
        foreach (var lasting in (string[])["Objects/LevelGoals", "Objects/Profile"]) Content.Template(lasting)!.Copy().SurviveSceneLoads();
        // The profile loads in its first step.
        Run();
        // In the very first battle the hero can't lose, so pretend that it has been won.
        DataManager.Instance.savePassChapterI = Experienced;
        prepare(DataManager.Instance);
        ResourcePool.InitDic();
        var road = new SceneObject("road") { Layer = ConstData.GroundLayer };
        road.Transform.Position = new Vector3(0, -0.5f, 0);
        road.Add<ContactBox>().size = new Vector3(20, 1, 400);
        new SceneObject("fight").Add<FightInit>();
        Content.Template("Objects/Battle")!.Copy().Show();
        Run();
        Fight.showCome = true;
        Fight.CurGameState = GameState.Runing;
    }

    public void Enter(Player hero, float place)
    {
        hero.Transform.Position = new Vector3(0, 0.05f, place);
        hero.Object.Show();
        for (var left = MostSteps; left > 0 && hero.StateType != PlayerStateType.Move; left--) Run();
    }

    public void Run(float seconds)
    {
        for (var steps = seconds / StepSeconds; steps > 0; steps--) Run();
    }

    public void Run()
    {
        clock.Pass(StepSeconds);
        World.Step();
    }
}
