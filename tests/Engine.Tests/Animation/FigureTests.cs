using System.Numerics;

namespace Engine.Tests;

/// <summary>Uses one of the game's heroes and one of his skins, which has no clips of its own.</summary>
public sealed class FigureTests : IDisposable
{
    private readonly ContentFolder content = new(("Hero.xml", """
        <Machine>
          <Int name="StateI" />
          <Float name="WalkSpeed" value="1" />
          <State name="Move" by="WalkSpeed" when="StateI == 0"><Pick at="1" clip="Move.Idle" /><Pick at="2" clip="Move.Run" /></State>
          <State name="Attack0" />
          <State name="Attack1"><HitPause /></State>
          <State name="JumpAttack1" />
          <State name="Attack2" />
          <State name="WillDead" fade="0.03" />
          <State name="Dead" fade="0.1" />
          <State name="Dance" />
          <Layer joint="chest"><State name="Still" length="1" /><State name="Wave" clip="Stun" /></Layer>
          <Layer><State name="Fly" /></Layer>
        </Machine>
        """));
    private readonly TestWorld world;

    public FigureTests()
    {
        foreach (var name in new[] { "volt.glb.gz", "volt-2.glb.gz", "volt.txt", "comet.glb.gz", "comet.txt" })
        {
            File.Copy(Path.Combine(Folders.FindContent(), "Models/Heroes", name), Path.Combine(content.Path, name));
        }
        world = new TestWorld(content.Path);
    }

    public void Dispose()
    {
        world.Dispose();
        content.Dispose();
    }

    private static (Animator Animator, Figure Figure) NewHero(string model)
    {
        var obj = new SceneObject("hero");
        obj.Hide();
        var figure = obj.Add<Figure>();
        figure.model = Content.Model(model);
        var animator = obj.Add<Animator>();
        animator.machine = Content.Machine("Hero");
        obj.Show();
        return (animator, figure);
    }

    private static Vector3 JointPosition(Figure figure, string joint) => figure.Joints[figure.model!.Skeleton!.Find(joint)].Translation;

    [Fact]
    public void A_figure_without_an_animator_stands_in_its_modelled_pose()
    {
        var figure = new SceneObject("hero").Add<Figure>();
        figure.model = Content.Model("volt");
        Assert.All(figure.SkinMatrices, matrix => Assert.True((matrix - Matrix4x4.Identity).Translation.Length() < 1e-4f));
        Assert.True(JointPosition(figure, "hand.R").X > 0.2f);
        Assert.True(JointPosition(figure, "toes.L").Z > JointPosition(figure, "foot.L").Z);
    }

    [Fact]
    public void A_figure_has_only_the_states_of_its_models_table()
    {
        var (animator, _) = NewHero("volt-2");
        var row = StateTable.Of("volt")!.Rows["Attack0"];
        world.Run();
        Assert.True(animator.State().Loops);
        animator.Play("Attack0");
        world.Run();
        Assert.Equal(row.Length, animator.State().Length);
        Assert.False(animator.State().Loops);
        Assert.NotEmpty(row.ContactFrames);
        // The hero can't play states that the table doesn't list.
        animator.Play("Dance");
        world.Run();
        Assert.Contains("Dance", world.TakeError());
    }

    [Fact]
    public void Skins_share_the_clips_of_their_hero_and_cross_fade_between_them()
    {
        var (hero, skin) = (NewHero("volt"), NewHero("volt-2"));
        world.Run(5);
        Assert.Equal(JointPosition(hero.Figure, "head"), JointPosition(skin.Figure, "head"));
        foreach (var (animator, _) in new[] { hero, skin })
        {
            animator.SetInt("StateI", 15);
            animator.Play("Dead", 1);
        }
        var heights = new List<float> { JointPosition(skin.Figure, "head").Y };
        for (var i = 0; i < 4; i++)
        {
            world.Run();
            heights.Add(JointPosition(skin.Figure, "head").Y);
        }
        Assert.Equal(JointPosition(hero.Figure, "head"), JointPosition(skin.Figure, "head"));
        // From standing to lying in three steps, each lower than the previous one.
        Assert.True(heights[0] > 1.5f && heights[3] < 0.5f && heights[4] == heights[3], string.Join(' ', heights));
        Assert.True(heights[1] < heights[0] - 0.2f && heights[2] < heights[1] - 0.2f && heights[3] < heights[2] - 0.2f, string.Join(' ', heights));
    }

    [Fact]
    public void A_hit_pause_holds_the_pose_in_which_it_begins()
    {
        var (animator, figure) = NewHero("volt");
        animator.SetInt("StateI", 15);
        animator.Play("Attack1");
        world.Run(10);
        Assert.False(animator.Enabled);
        var hand = JointPosition(figure, "hand.R");
        animator.Evaluate();
        Assert.Equal(JointPosition(figure, "hand.R"), hand);
    }

    [Fact]
    public void An_animation_layer_moves_only_its_own_joints()
    {
        var (standing, waving) = (NewHero("volt"), NewHero("volt"));
        waving.Animator.Play("Wave", 0.3f);
        world.Run(3);
        Assert.Equal(JointPosition(standing.Figure, "foot.L"), JointPosition(waving.Figure, "foot.L"));
        Assert.True(Vector3.Distance(JointPosition(standing.Figure, "head"), JointPosition(waving.Figure, "head")) > 0.02f);
    }

    /// <summary>
    /// Otherwise a quick spin jerks or shows the hero as thin as a line for one picture, and a somersault throws him up.
    /// </summary>
    [Theory]
    [InlineData("volt", "WillDead")]
    [InlineData("comet", "JumpAttack1")]
    public void A_body_that_turns_far_within_a_step_moves_smoothly_and_keeps_its_width(string model, string fastState)
    {
        DrawWorld.Interpolates = true;
        var (animator, figure) = NewHero(model);
        var skeleton = figure.model!.Skeleton!;
        var (hips, chest) = (skeleton.Find("hips"), skeleton.Find("chest"));
        Assert.True(Matrix4x4.Invert(skeleton.InverseBinds[hips], out var bindPose));
        animator.SetInt("StateI", 15);
        world.Run();
        foreach (var state in new[] { "Attack0", fastState, "Attack0" })
        {
            animator.Play(state);
            for (var stepsLeft = 6; stepsLeft > 0; stepsLeft--)
            {
                var (skinMatrix, hipsBefore) = (figure.SkinMatrices[chest], JointPosition(figure, "hips"));
                world.Run();
                DrawWorld.StepProgress = 0.001f;
                Assert.True(Vector4.Distance(skinMatrix.X, figure.DrawnSkin[chest].X) < 0.01f, $"{state} jerks");
                DrawWorld.StepProgress = 0.5f;
                Assert.True(figure.DrawnSkin[chest].GetDeterminant() > 0.6f, $"{state} is thin");
                var drawnHips = Vector3.Transform(bindPose.Translation, figure.DrawnSkin[hips]);
                Assert.True(Vector3.Distance(drawnHips, (hipsBefore + JointPosition(figure, "hips")) / 2) < 0.01f, $"{state} strays");
                DrawWorld.StepProgress = 1;
            }
        }
    }

    [Fact]
    public void An_object_mounted_on_a_joint_follows_it()
    {
        var (animator, figure) = NewHero("volt");
        figure.Transform.Position = new Vector3(3, 0, 8);
        figure.Transform.Angles = new Vector3(0, 90, 0);
        var sword = new SceneObject("sword", figure.Transform).Add<JointMount>();
        var spark = new SceneObject("spark").Add<JointMount>();
        sword.joint = "hand.R";
        spark.joint = "hand.R";
        spark.figure = figure;
        animator.SetFloat("WalkSpeed", 2);
        world.Run(7);
        var hand = figure.JointToWorld(figure.model!.Skeleton!.Find("hand.R")).Translation;
        Assert.True(Vector3.Distance(hand, sword.Transform.Position) < 1e-4f);
        Assert.True(Vector3.Distance(hand, spark.Transform.Position) < 1e-4f);
    }

    [Fact]
    public void A_figure_below_its_animator_moves_smoothly_from_the_first_step_on()
    {
        content.Add("Blow.xml", "<Machine><State name=\"Attack0\" /></Machine>");
        DrawWorld.Interpolates = true;
        var body = new SceneObject("body");
        body.Hide();
        var figure = new SceneObject("figure", body.Transform).Add<Figure>();
        figure.model = Content.Model("volt");
        var animator = body.Add<Animator>();
        animator.machine = Content.Machine("Blow");
        body.Show();
        world.Run();
        var hand = figure.model!.Skeleton!.Find("hand.R");
        for (var step = 1; step <= 3; step++)
        {
            var handBefore = figure.SkinMatrices[hand].Translation;
            world.Run();
            DrawWorld.StepProgress = 0.001f;
            Assert.True(Vector3.Distance(handBefore, figure.DrawnSkin[hand].Translation) < 1e-3f, $"it jumps in step {step}");
            DrawWorld.StepProgress = 1;
        }
    }

    /// <summary>A spin of more than half a turn within a step would otherwise go backwards.</summary>
    [Fact]
    public void A_quick_blow_goes_through_the_frames_of_its_clip_between_two_steps()
    {
        DrawWorld.Interpolates = true;
        var (animator, figure) = NewHero("comet");
        var frozenFigure = new SceneObject("still").Add<Figure>();
        frozenFigure.model = figure.model;
        var clip = (JointClip)Content.Model("comet")!.Clips["hit3"];
        var hand = figure.model!.Skeleton!.Find("hand.R");
        Assert.True(Matrix4x4.Invert(figure.model.Skeleton.InverseBinds[hand], out var bindPose));
        animator.SetInt("StateI", 15);
        animator.Play("Attack2");
        world.Run();
        animator.speed = 4;
        for (var frame = 4; frame <= 12; frame += 4)
        {
            world.Run();
            for (var framesBack = 1; framesBack < 4; framesBack++)
            {
                DrawWorld.StepProgress = 1 - framesBack / 4f;
                frozenFigure.Freeze(clip, (frame - framesBack) / JointClip.FramesPerSecond);
                Assert.True(Vector3.Distance(frozenFigure.Joints[hand].Translation, DrawnHand()) < 1e-3f, $"frame {frame - framesBack}");
            }
            DrawWorld.StepProgress = 1;
        }

        Vector3 DrawnHand() => Vector3.Transform(bindPose.Translation, figure.DrawnSkin[hand]);
    }

    /// <summary>Weapons and trails would otherwise leave the hand in quick attacks.</summary>
    [Theory]
    [InlineData(0, 0, 30)]
    [InlineData(14, 0, 180)]
    [InlineData(14, 1.5f, 0)]
    public void Mounted_objects_stay_on_the_drawn_hand_between_two_steps(float towardsCamera, float behind, float yaw)
    {
        DrawWorld.Interpolates = true;
        var (animator, figure) = NewHero("volt");
        figure.towardsCamera = towardsCamera;
        figure.behind = behind;
        figure.Transform.Angles = new Vector3(0, yaw, 0);
        var hand = figure.model!.Skeleton!.Find("hand.R");
        Assert.True(Matrix4x4.Invert(figure.model.Skeleton.InverseBinds[hand], out var bindPose));
        var mover = new SceneObject("mover").Transform;
        var mounts = Array.ConvertAll([figure.Transform, null, mover], parent =>
        {
            var mount = new SceneObject("sword", parent).Add<JointMount>();
            mount.joint = "hand.R";
            mount.figure = figure;
            return mount.Object.Add<SpriteRenderer>();
        });
        var tip = new SceneObject("tip", mounts[0].Transform).Add<SpriteRenderer>();
        tip.Transform.LocalPosition = new Vector3(0, 0.5f, 0);
        animator.SetInt("StateI", 15);
        world.Run();
        foreach (var state in new[] { "Attack0", "WillDead", "Attack0" })
        {
            animator.Play(state);
            for (var stepsLeft = 6; stepsLeft > 0; stepsLeft--)
            {
                figure.Transform.Position += new Vector3(0, 0.1f, 0.3f);
                figure.Transform.Rotate(new Vector3(0, 5, 0));
                mover.Position -= new Vector3(0, 0, 0.5f);
                world.Run();
                foreach (var stepProgress in new[] { 0.001f, 0.25f, 0.5f, 0.75f, 1 })
                {
                    DrawWorld.StepProgress = stepProgress;
                    var drawnHand = Vector3.Transform(bindPose.Translation, figure.DrawnSkin[hand] * figure.DrawnModelToObject * figure.DrawnToWorld);
                    Assert.All(mounts,
                        mount => Assert.True(Vector3.Distance(drawnHand, mount.DrawnToWorld.Translation) < 1e-3f, $"{state} at {stepProgress}"));
                    Assert.Equal(0.5f, Vector3.Distance(drawnHand, tip.DrawnToWorld.Translation), 0.002f);
                }
            }
        }
    }

    /// <summary>Flames rise even on a monster that faces left.</summary>
    [Fact]
    public void An_object_mounted_on_a_mirrored_figure_is_never_upside_down()
    {
        var (_, figure) = NewHero("volt");
        figure.towardsCamera = 14;
        figure.Transform.Angles = new Vector3(0, 180, 0);
        string[] joints = ["head", "chest", "hand.L", "hand.R"];
        var mounts = Array.ConvertAll(joints, joint =>
        {
            var mount = new SceneObject(joint).Add<JointMount>();
            mount.joint = joint;
            mount.figure = figure;
            return mount;
        });
        for (var stepsLeft = 30; stepsLeft > 0; stepsLeft--)
        {
            world.Run();
            Assert.All(mounts, mount =>
            {
                var up = Vector3.TransformNormal(Vector3.UnitY, figure.JointToWorld(figure.model!.Skeleton!.Find(mount.joint)));
                Assert.True(Vector3.Dot(up, mount.Transform.Up) > 0.99f, mount.joint);
            });
        }
    }

    [Fact]
    public void A_damaged_model_is_logged_and_returns_null()
    {
        content.Add("broken.glb.gz", "nothing of the kind");
        Assert.Null(Content.Model("broken"));
        Assert.Contains("the model broken can't be read", world.TakeError());
    }

    private sealed class HitPause : StateBehaviour
    {
        protected override void OnUpdate(Animator animator, StateInfo state, int layer) => animator.Enabled = state.NormalisedTime < 0.3f;
    }
}
