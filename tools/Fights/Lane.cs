using System.Numerics;

namespace Fights;

/// <summary>A battle without a level: a long road with the game's own rules, on a clock that runs as fast as the machine allows.</summary>
internal sealed class Lane
{
    public const float StepSeconds = 1f / 30;
    private const int MaxEntranceSteps = 300;
    private const int PassedLevel = 5;

    private readonly FixedClock clock = new(new DateTime(2027, 3, 1, 12, 0, 0));

    public static GameControl Battle => GameControl.Instance!;

    /// <summary>The fighters must be chosen and upgraded before the battle begins.</summary>
    public Lane(int seed, Action<DataManager> prepareProfile)
    {
        World.Reset(new WorldServices { Clock = clock, Dice = new SystemDice(seed) });
        Log.IsQuiet = true;
        foreach (var type in (Type[])[typeof(UGameEvent), typeof(DataManager), typeof(GameControl)]) ComponentType.Register(type.Assembly);
        UDataSupport.Instance = new UDataSupportImpl();
        foreach (var templateName in (string[])["Objects/LevelGoals", "Objects/Profile"]) Content.Template(templateName)!.Copy().SurviveSceneLoads();
        // The profile loads in its first step.
        Step();
        // In the very first battle the hero can't lose, so pretend that it has been won.
        DataManager.Instance.savePassChapterI = PassedLevel;
        prepareProfile(DataManager.Instance);
        ResourcePool.InitDic();
        var road = new SceneObject("road") { Layer = ConstData.GroundLayer };
        road.Transform.Position = new Vector3(0, -0.5f, 0);
        road.Add<ContactBox>().size = new Vector3(20, 1, 400);
        new SceneObject("fight").Add<FightInit>();
        Content.Template("Objects/Battle")!.Copy().Show();
        Step();
        Battle.showCome = true;
        Battle.CurGameState = GameState.Runing;
    }

    public void EnterHero(Player hero, float z)
    {
        hero.Transform.Position = new Vector3(0, 0.05f, z);
        hero.Object.Show();
        for (var stepsLeft = MaxEntranceSteps; stepsLeft > 0 && hero.StateType != PlayerStateType.Move; stepsLeft--) Step();
    }

    public void RunSeconds(float seconds)
    {
        for (var steps = seconds / StepSeconds; steps > 0; steps--) Step();
    }

    public void Step()
    {
        clock.Advance(StepSeconds);
        World.Step();
    }
}
