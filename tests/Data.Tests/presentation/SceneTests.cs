using System.Numerics;

namespace Game.Tests;

public sealed class SceneTests
{
    [Fact]
    public void A_slow_motion_never_ends_a_pause()
    {
        using var world = new TestWorld();
        var scene = new SceneObject("Scene").Add<EnvirmentManager>();
        scene.StartTimeScale(0.2f, 1);
        Assert.Equal(0.2f, Time.Scale);
        var pause = GameSpeed.Hold(scene, SpeedReason.Pause, 0);
        world.Run(40);
        Assert.Equal(0, Time.Scale);

        pause.Dispose();
        Assert.Equal(1, Time.Scale);
        scene.StartTimeScale(0, 1);
        Assert.Equal(0, Time.Scale, 2);
        world.Run(40);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void Overlapping_tints_restore_the_original_colours()
    {
        using var world = new TestWorld();
        var skyColor = DrawWorld.Atmosphere.SkyColor;
        var scene = new SceneObject("Scene").Add<EnvirmentManager>();
        var houseRenderer = new SceneObject("House").Add<MeshRenderer>();
        houseRenderer.OwnMaterial.Color = Color.White;
        scene.AddParent(houseRenderer.Transform, true, true);
        scene.SetFog(new SceneFogConfig { isOpen = true, startDis = 10, endDis = 50 }, 0, false);

        scene.SetColor(new Color(1, 0, 0, 1), new SceneFogConfig { isOpen = true, startDis = 1, endDis = 5 }, 0.2f, 1);
        world.Run(15);
        Assert.Equal(new Color(1, 0, 0, 1), houseRenderer.OwnMaterial.Color);
        Assert.Equal(0, DrawWorld.Atmosphere.SkyColor.Y);
        scene.SetColor(new Color(0, 0, 1, 1), null, 0.2f, 1);
        world.Run(90);

        Assert.Equal(Color.White, houseRenderer.OwnMaterial.Color);
        Assert.Equal(skyColor, DrawWorld.Atmosphere.SkyColor);
        Assert.Equal(new Vector2(10, 50), DrawWorld.Atmosphere.FogRange);
    }

    [Fact]
    public void Screen_animations_also_play_during_a_pause()
    {
        using var world = new TestWorld();
        Time.Scale = 0;
        var panel = new SceneObject("Panel", isRect: true);
        var group = panel.Add<CanvasGroup>();
        var isDone = false;
        DataManagerExternal.ShowAnim(panel.Transform,
        [
            new MyAnim { type = AnimType.Scale, isSetStartValue = true, startValue = new Vector3(0.8f), endValue = Vector3.One, animTime = 0.2f },
            new MyAnim { type = AnimType.Faded, isSetStartValue = true, startFaded = 0, endFaded = 1, animTime = 0.2f },
        ], () => isDone = true);
        Assert.Equal((0.8f, 0f), (panel.Transform.LocalScale.X, ((IFadeable)group).Alpha));

        world.Run(7);
        Assert.Equal(1, panel.Transform.LocalScale.X);
        Assert.False(isDone);
        world.Run(7);
        Assert.Equal(1, ((IFadeable)group).Alpha);
        Assert.True(isDone);
    }

    [Fact]
    public void A_looping_spawner_creates_its_effects_at_their_times_and_reuses_copies()
    {
        using var world = new TestWorld();
        var holder = new SceneObject("Skill");
        holder.Hide();
        var tool = holder.Add<LoopGenerateTool>();
        tool.particle = new SceneObject("Blast");
        tool.particle.Add<TrailRenderer>().startWidth = 4;
        tool.loopInfo =
        [
            new LoopParticleInfos { createTime = 1, particleScale = 0.5f },
            new LoopParticleInfos { createTime = 0.5f, particleScale = 0 },
        ];
        holder.Show();

        world.Run(16);
        var firstEffect = Assert.Single(holder.Transform.Children).Object;
        Assert.True(firstEffect.ActiveSelf);
        firstEffect.Hide();
        world.Run(16);
        Assert.Same(firstEffect, Assert.Single(holder.Transform.Children).Object);
        Assert.True(firstEffect.ActiveSelf);
        Assert.Equal(2, firstEffect.Get<TrailRenderer>()!.startWidth);
    }

    [Fact]
    public void An_effect_reused_by_others_is_spawned_again()
    {
        using var player = new PlayerWorld();
        ResourcePool.InitDic();
        var holder = new SceneObject("Flame");
        holder.Hide();
        var flame = new LoopParticleInfos { particleName = "Lamp", parTrans = holder.Transform };
        holder.Add<ParticalGenerateTool>().parInfos = [flame];
        holder.Show();
        var firstEffect = Assert.Single(holder.Transform.Children);
        holder.Hide();
        holder.Show();
        Assert.Same(firstEffect, Assert.Single(holder.Transform.Children));

        holder.Hide();
        Assert.Same(firstEffect, player.Profile.fightPool.Spawn("Lamp", default, Quaternion.Identity, null, true, false));
        holder.Show();
        Assert.NotSame(firstEffect, Assert.Single(holder.Transform.Children));
    }
}
