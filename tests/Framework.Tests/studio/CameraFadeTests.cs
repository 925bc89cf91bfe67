using System.Numerics;
using Dravo.Aid;

namespace Game.Tests;

public sealed class CameraFadeTests
{
    [Fact]
    public void A_fade_covers_the_screen_during_a_scene_change()
    {
        using var world = new TestWorld();
        var fade = DravoCameraFade.Instance;
        var cover = new Cover();
        fade.FadeAction = cover;
        var steps = new List<string>();
        fade.FadeInOut(0.2f, () => steps.Add($"covered {cover.Value}"), () => steps.Add($"clear {cover.Value}"));

        Time.Scale = 0;
        world.Run(10);
        Assert.Equal(0, cover.Value);
        Time.Scale = 1;
        Display.Resize(1920, 1080);
        world.Run(3);
        Assert.InRange(cover.Value, 0.4f, 0.6f);
        Assert.Equal(new Vector4(0, 0, 1920, 1080), cover.Area);
        world.Run(15);
        Assert.Equal(["covered 1", "clear 0"], steps);
        Assert.False(fade.Enabled);
        Assert.Same(fade, DravoCameraFade.Instance);
    }

    [Fact]
    public void A_new_fade_replaces_the_old_one()
    {
        using var world = new TestWorld();
        var steps = new List<string>();
        var fade = DravoCameraFade.Instance;
        fade.SetGUIRect(new Vector4(10, 10, 50, 50));
        fade.FadeIn(5, () => steps.Add("lost"));
        world.Run(2);
        fade.FadeIn(0, () => steps.Add("covered"));
        world.Run(10);
        Assert.Equal(["covered"], steps);
        Assert.True(fade.Enabled);
    }

    private sealed class Cover : DravoCameraFadeAction
    {
        public float Value { get; private set; }
        public Vector4 Area { get; private set; }

        protected override void OnUpdate(float progressVal) => Value = progressVal;
        public override void OnGUI(Vector4 guiRect) => Area = guiRect;
    }
}
