using System.Collections;
using System.Numerics;

namespace Engine.Tests;

public sealed class SteadyFrameTests
{
    private static IEnumerator Forever()
    {
        while (true) yield return null;
    }

    [Fact]
    public void Moving_and_animating_objects_allocates_nothing()
    {
        using var content = new ContentFolder(("Swing.xml", """
            <Machine>
              <Int name="Way" /><State name="Left" clip="swing" loop="true" fade="0.1" /><State name="Right" length="0.2" />
              <Transition from="Left" to="Right" /><Transition from="Right" to="Left" />
              <Clip name="swing"><Keys angle="0:0 0.2:30 0.4:0" x="0:0 0.4:5" /></Clip>
            </Machine>
            """));
        using var world = new TestWorld(content.Path);
        for (var i = 0; i < 5; i++)
        {
            var animator = new SceneObject("swing").Add<Animator>();
            animator.machine = Content.Machine("Swing");
            animator.StartRoutine(Forever());
            Tween.Scale(animator.Transform, 2, 0.3f).Looped(-1, LoopKind.BackAndForth);
            Tween.Rotation(new SceneObject("top").Transform, new Vector3(0, 720, 0), 1, RotationMode.Full).Looped();
        }
        world.Run(40);
        var allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        world.Run(100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - allocatedBefore);
    }
}
