namespace Engine.Tests;

public sealed class MachineTests : IDisposable
{
    private const string Fighter = """
        <Machine>
          <Int name="StateI" />
          <Float name="Speed" value="1" />
          <State name="Idle" length="0.2" loop="true" when="StateI == 0" fade="0.1"><Diary /></State>
          <State name="Hit" length="0.1"><Diary /><Counter marks="5,6" /></State>
          <State name="Start" length="0.1"><Diary tag="bare" /></State>
          <State name="Dead" length="0.1" when="StateI == 3"><Diary /></State>
          <Group name="Duel">
            <Diary tag="duel" />
            <State name="Start" length="0.1" when="StateI == 2" />
            <State name="Mid" length="0.1" />
            <State name="End" length="0.1" />
          </Group>
          <Transition from="Duel.Mid" to="Duel.End" />
          <Layer>
            <State name="Calm" length="1" />
            <State name="Blink" length="0.1" />
            <Transition from="Blink" to="Calm" />
          </Layer>
        </Machine>
        """;

    private readonly ContentFolder content = new(("Fighter.xml", Fighter));
    private readonly TestWorld world;

    public MachineTests()
    {
        world = new TestWorld(content.Path);
        Diary.Lines.Clear();
        Diary.LineWritten = null;
    }

    public void Dispose()
    {
        world.Dispose();
        content.Dispose();
    }

    private static Animator NewAnimator(string machine = "Fighter")
    {
        var obj = new SceneObject("fighter");
        obj.Hide();
        var animator = obj.Add<Animator>();
        animator.machine = Content.Machine(machine);
        obj.Show();
        return animator;
    }

    [Fact]
    public void A_state_changes_within_one_update_but_the_old_one_is_reported_during_the_cross_fade()
    {
        var animator = NewAnimator();
        animator.Play("Hit");
        world.Run(3);
        // Requested before the first update, so the first state is never entered; StateI still selects it, so the animator returns there.
        Assert.Equal("+Hit 0.0, -Hit 0.3, +Idle 0.0, .Idle 0.2", Diary.TakeText());
        Assert.Equal("Hit", animator.State().Name);
        Assert.True(animator.State().IsName("Hit"));
        world.Run(2);
        Assert.Equal("Idle", animator.State().Name);
        animator.SetInt("StateI", 3);
        Diary.TakeText();
        world.Run(5);
        Assert.Equal("-Idle 0.7, +Dead 0.0, .Dead 0.3, .Dead 0.7, .Dead 1.0, .Dead 1.3", Diary.TakeText());
    }

    [Fact]
    public void Play_starts_a_state_by_name_at_the_next_update()
    {
        var animator = NewAnimator();
        animator.SetInt("StateI", 9);
        world.Run(2);
        Diary.TakeText();
        animator.Play("Start");
        Assert.Equal("Idle", animator.State().Name);
        animator.Enabled = false;
        world.Run(5);
        Assert.Equal("", Diary.TakeText());
        animator.Enabled = true;
        world.Run();
        // A name without a group refers to the state outside the groups; it becomes current immediately, without a fade.
        Assert.Equal("-Idle 0.3, bare+Start 0.0", Diary.TakeText());
        Assert.Equal("Start", animator.State().Name);

        animator.Play("Start", 0.5f);
        animator.Evaluate();
        Assert.Equal("bare-Start 0.0, bare+Start 0.5", Diary.TakeText());
        animator.Play("Duel.Start");
        world.Run();
        animator.Play("Blink");
        world.Run();
        Assert.Equal("Duel.Start", animator.State().Name);
        Assert.True(animator.State().IsName("Start"));
        Assert.Equal("Blink", animator.State(1).Name);
        animator.Play("Nothing");
        Assert.Contains("no state Nothing", world.TakeError());
        Assert.True(animator.State().IsName("Duel.Start"));
    }

    [Fact]
    public void The_states_of_a_group_share_its_behaviour()
    {
        var animator = NewAnimator();
        world.Run();
        animator.SetInt("StateI", 2);
        world.Run();
        Assert.Equal("+Idle 0.0, -Idle 0.2, duel+Duel.Start 0.0", Diary.TakeText());
        // StateI stays 2, but this doesn't enter the group again from within.
        animator.Play("Mid");
        world.Run(4);
        Assert.Equal("duel-Duel.Start 0.3, duel+Duel.Mid 0.0, duel.Duel.Mid 0.3, duel.Duel.Mid 0.7, duel-Duel.Mid 1.0, duel+Duel.End 0.0",
            Diary.TakeText());
    }

    [Fact]
    public void A_hidden_animator_starts_from_its_first_state_when_shown_again()
    {
        var animator = NewAnimator();
        animator.SetInt("StateI", 3);
        world.Run(3);
        animator.Enabled = false;
        Diary.TakeText();
        animator.Object.Hide();
        animator.Enabled = true;
        Assert.Equal("", Diary.TakeText());
        animator.Object.Show();
        Assert.Equal("Idle", animator.State().Name);
        Assert.Equal(0f, animator.State().NormalisedTime);
        Assert.Equal(0, animator.GetInt("StateI"));
        // States requested before the first update are entered immediately, even if the object was hidden.
        animator.Object.Hide();
        animator.SetInt("StateI", 3);
        animator.Object.Show();
        world.Run();
        Assert.Equal("+Dead 0.0", Diary.TakeText());
    }

    [Fact]
    public void A_behaviour_that_hides_its_object_gets_no_further_calls()
    {
        var animator = NewAnimator();
        Diary.LineWritten = (a, line) =>
        {
            if (line.StartsWith("-Idle")) a.Object.Hide();
        };
        world.Run();
        animator.SetInt("StateI", 3);
        world.Run(3);
        Assert.Equal("+Idle 0.0, -Idle 0.2", Diary.TakeText());
    }

    [Fact]
    public void The_time_of_a_state_depends_on_the_animators_speed_and_the_time_scale()
    {
        var (animator, unscaledAnimator) = (NewAnimator(), NewAnimator());
        unscaledAnimator.unscaled = true;
        animator.speed = 0.5f;
        world.Run();
        Time.Scale = 0;
        world.Run(3);
        Assert.Equal((0f, 0.5f), (animator.State().NormalisedTime, unscaledAnimator.State().NormalisedTime));
        Time.Scale = 1;
        world.Run(15);
        // The normalised time of a loop continues beyond 1.
        Assert.Equal(1.25f, animator.State().NormalisedTime, 1e-3f);
        Assert.Equal(0.2f, animator.State().Length);
        Assert.True(animator.State().Loops);
    }

    private sealed class Counter : StateBehaviour
    {
        public List<int> marks = [];
        public static List<int> Seen { get; } = [];

        protected override void OnEnter(Animator animator, StateInfo state, int layer)
        {
            marks.Add(1);
            Seen.Add(marks.Count);
        }
    }

    [Fact]
    public void Identical_animators_start_their_idle_loop_at_different_times()
    {
        content.Add("Crowd.xml", "<Machine><State name=\"Rest\" length=\"2\" loop=\"true\" anywhere=\"true\" /></Machine>");
        var (first, second) = (NewAnimator("Crowd"), NewAnimator("Crowd"));
        world.Run();
        Assert.InRange(MathF.Abs(first.State().NormalisedTime - second.State().NormalisedTime), 0.1f, 0.9f);
    }

    [Fact]
    public void Every_animator_has_its_own_instances_of_the_behaviours()
    {
        Counter.Seen.Clear();
        var (first, second) = (NewAnimator(), NewAnimator());
        foreach (var animator in new[] { first, second, first })
        {
            animator.Play("Hit");
            animator.Evaluate();
        }
        Assert.Equal([3, 3, 4], Counter.Seen);
    }

    [Fact]
    public void The_machine_of_an_animator_can_be_replaced_at_any_time()
    {
        var animator = NewAnimator();
        world.Run();
        content.Add("Other.xml", "<Machine><State name=\"Alone\" /></Machine>");
        animator.machine = Content.Machine("Other");
        Assert.Equal("Alone", animator.State().Name);
        Assert.Equal(1f, animator.State().Length);
        world.Run();
        Assert.Equal("+Idle 0.0", Diary.TakeText());
    }

    private sealed class Feet : Component
    {
        public List<int> Steps { get; } = [];
        public void Step(int foot) => Steps.Add(foot);
    }

    [Fact]
    public void A_state_calls_methods_at_the_given_times()
    {
        content.Add("Walk.xml", """
            <Machine><State name="Walk" length="0.2" loop="true"><Call at="0" method="Step(1)" /><Call at="0.5" method="Step(2)" /></State></Machine>
            """);
        var walker = new SceneObject("walker");
        var feet = walker.Add<Feet>();
        NewAnimator("Walk").Transform.SetParent(walker.Transform);
        world.Run(2);
        Assert.Equal([1], feet.Steps);
        world.Run(9);
        Assert.Equal([1, 2, 1, 2], feet.Steps);
    }

    [Fact]
    public void Changing_the_clip_of_a_state_does_not_repeat_its_calls()
    {
        content.Add("Pace.xml", """
            <Machine>
              <Float name="Pace" value="1" />
              <State name="Walk" by="Pace" loop="true">
                <Pick at="0" clip="slow" />
                <Pick at="1" clip="fast" />
                <Call at="0.5" method="Step(1)" />
              </State>
              <Clip name="slow"><Keys x="0:0 0.4:1" /></Clip>
              <Clip name="fast"><Keys x="0:0 0.2:1" /></Clip>
            </Machine>
            """);
        var walker = new SceneObject("walker");
        var feet = walker.Add<Feet>();
        var animator = NewAnimator("Pace");
        animator.Transform.SetParent(walker.Transform);
        world.Run(5);
        animator.SetFloat("Pace", 0);
        world.Run(4);
        Assert.Equal([1], feet.Steps);
    }

    [Fact]
    public void A_machine_can_extend_another_one()
    {
        File.WriteAllText(Path.Combine(content.Path, "Chief.xml"), """
            <Machine base="Fighter">
              <Int name="Rage" value="7" />
              <Instead of="Counter"><Diary tag="instead" /></Instead>
              <State name="Idle" length="0.1" />
              <State name="Dead"><Diary tag="own" /></State>
              <Group name="Duel"><State name="Mid" length="0.3" /></Group>
              <State name="Roar" length="0.1" when="Rage == 8"><Diary /></State>
            </Machine>
            """);
        var animator = NewAnimator("Chief");
        world.Run(5);
        // The state comes from the base machine, with its behaviour and loop, but with the new length.
        Assert.Equal("+Idle 0.0, .Idle 0.3, .Idle 0.7, .Idle 1.0, .Idle 1.3", Diary.TakeText());
        animator.Play("Hit");
        world.Run(1);
        Assert.Contains("instead", Diary.TakeText());
        animator.SetInt("StateI", 3);
        world.Run(1);
        Assert.Contains("own", Diary.TakeText());
        animator.SetInt("StateI", 9);
        animator.Play("Duel.Mid");
        world.Run(6);
        Assert.Equal("Duel.Mid", animator.State().Name);
        animator.SetInt("Rage", 8);
        world.Run(1);
        Assert.Contains("+Roar", Diary.TakeText());
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void Errors_in_a_machine_file_are_logged_with_their_line()
    {
        content.Add("Bad.xml", """
            <Machine>
              <State name="A" lenght="2" />
              <State name="B" when="X == 1" />
              <Sleepwalker />
              <Transition from="A" to="C" />
              <Transition from="A" to="B" when="maybe" />
            </Machine>
            """);
        var animator = NewAnimator("Bad");
        Assert.Equal(
            ["Bad.xml(4): there is no state behaviour Sleepwalker", "Bad.xml(2): State has no lenght", "Bad.xml(5): there is no state C",
             "Bad.xml(6): \"maybe\" is no condition", "Bad.xml(3): there is no parameter X"], world.Errors);
        world.Errors.Clear();
        world.Run(40);
        Assert.Equal("A", animator.State().Name);
    }
}
