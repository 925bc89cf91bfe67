using System.Numerics;

namespace Game.Tests;

/// <summary>A hero on flat ground with the game's own tables, controlled and observed step by step, without a window or models.</summary>
public sealed class HeroWorld : IDisposable
{
    /// <summary>The height of the hero's model.</summary>
    public const float Height = 1.95f;

    private readonly TestWorld world;

    public Player Hero { get; }
    public GameControl Battle { get; }
    public Vector3 Position => Hero.Transform.Position;

    public HeroWorld(params float[] dice)
    {
        world = new TestWorld(dice: dice);
        Arena.RegisterComponents();
        UDataSupport.Instance = new UDataSupportImpl();
        var profile = Content.Template("Objects/Profile")!.Copy().Get<DataManager>()!;
        profile.SetLoadData();
        profile.CheckRoles();
        profile.savePassChapterI = 3;
        Battle = new SceneObject("GameControl").Add<GameControl>();
        AddGround(new Vector3(0, -0.5f, 0), new Vector3(20, 1, 200));
        Hero = NewHero();
        Run(5);
        Hero.SetAnimation(PlayerStateType.Move);
        Run(2);
    }

    public void Run(int steps = 1) => world.Run(steps);
    public void Dispatch(UGameEvent evt) => UGameEventDispatcher.dispatcherEvent(this, evt);

    /// <summary>Runs until the condition holds and returns the number of steps; fails if it never does.</summary>
    public int RunUntil(Func<bool> condition, int maxSteps = 300)
    {
        var steps = 0;
        for (; !condition(); steps++)
        {
            Assert.True(steps < maxSteps, $"still {Hero.StateType} after {maxSteps} steps");
            Run();
        }
        return steps;
    }

    public static SceneObject AddGround(Vector3 center, Vector3 size)
    {
        var ground = new SceneObject("ground") { Layer = ConstData.GroundLayer };
        ground.Transform.Position = center;
        ground.Add<ContactBox>().size = size;
        return ground;
    }

    public void Dispose() => world.Dispose();

    private static Player NewHero()
    {
        var body = new SceneObject("hero") { Layer = ConstData.PlayerLayer };
        body.Hide();
        var walk = body.Add<WalkController>();
        walk.center = new Vector3(0, Height / 2, 0);
        walk.height = Height;
        walk.radius = 0.3f;
        var hero = body.Add<Player>();
        hero.roleType = (RolesId)HeroId.Dawn;
        hero.groundPoint = NewPart(body, "feet", Vector3.Zero).Transform;
        hero.HandPoint = NewPart(body, "hand", new Vector3(0, 1, 0)).Transform;
        hero.head = NewPart(body, "head", new Vector3(0, Height, 0)).Transform;
        var animator = NewPart(body, "figure", Vector3.Zero).Add<Animator>();
        animator.machine = Content.Machine("Animators/Hero");
        animator.clips = "Models/Heroes/dawn";
        hero.speeds = [2, 2, 6];
        hero.drag = 20;
        hero.AttackBreakTime = 1;
        hero.attacks = [NewAttack(body), NewAttack(body), NewAttack(body)];
        hero.Jumpattacks = [NewAttack(body), NewAttack(body)];
        hero.playerRushAttack = NewAttack(body);
        hero.skills = [new CommonSkill { MidSkill = NewAttack(body) }, new CommonSkill { MidSkill = NewAttack(body) }];
        hero.InitLevels([1, 1], 1, 1);
        body.Show();
        return hero;
    }

    /// <summary>An attack with a single part that lasts nearly as long as its animation.</summary>
    private static NormalSkill NewAttack(SceneObject body)
    {
        var attack = NewPart(body, "attack", Vector3.Zero);
        attack.Hide();
        var step = NewPart(attack, "step", Vector3.Zero);
        step.Hide();
        var skill = attack.Add<NormalSkill>();
        skill.SkillSteps = [new NormalSkill.Step { StartWithAnim = 0.1f, HideWithAnim = 0.9f, isAutoHide = true, skillStepTF = step.Transform }];
        return skill;
    }

    private static SceneObject NewPart(SceneObject parent, string name, Vector3 localPosition)
    {
        var part = new SceneObject(name, parent.Transform);
        part.Transform.LocalPosition = localPosition;
        return part;
    }
}
