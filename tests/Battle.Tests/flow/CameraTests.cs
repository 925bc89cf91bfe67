using System.Numerics;

namespace Game.Tests;

public sealed class CameraTests
{
    private const float UsualDistance = 5.25f;

    [Fact]
    public void The_camera_moves_back_to_show_all_fighters_and_returns_afterwards()
    {
        using var arena = new Arena(0.5f).WithHero();
        var rig = NewRig(arena.Hero);
        var enemies = new[] { -3.2f, 3.4f }.Select(z => arena.Spawn("Drevon", z)).ToArray();
        foreach (var enemy in enemies) enemy.animator.Enabled = false;
        arena.Run(3);
        Assert.All(enemies, enemy => Assert.True(rig.CheckInCamera(enemy.Transform, -0.3f), $"{enemy.Transform.Position}"));
        Assert.True(rig.CheckInCamera(arena.Hero.Transform, -1));

        foreach (var enemy in enemies) enemy.Object.Hide();
        arena.Run(8);
        Assert.Equal(UsualDistance, rig.Transform.Position.X, 0.05f);
    }

    [Fact]
    public void The_camera_moves_closer_during_a_long_combo()
    {
        using var arena = new Arena(0.5f).WithHero();
        var rig = NewRig(arena.Hero);
        arena.Spawn("Drevon", 1).animator.Enabled = false;
        for (var hit = 0; hit < 30; hit++)
        {
            arena.Battle.SetAddCombo();
            arena.Run(0.2f);
        }
        Assert.InRange(rig.Transform.Position.X, UsualDistance * 0.9f, UsualDistance * 0.95f);
        arena.Run(8);
        Assert.Equal(UsualDistance, rig.Transform.Position.X, 0.05f);
    }

    [Fact]
    public void An_enemy_stays_in_view_while_the_hero_jumps_over_it()
    {
        using var arena = new Arena(0.5f).WithHero();
        var rig = NewRig(arena.Hero);
        rig.sceenYoffsetUp = 1;
        rig.sceenYoffsetDown = 0.3f;
        var enemy = arena.Spawn("ZorTobrak", 1);
        enemy.animator.Enabled = false;
        enemy.IsBorned = true;
        arena.Run(2);
        var hero = arena.Hero;
        var minScreenY = float.MaxValue;
        hero.IsGround = false;
        const float height = 2.6f, seconds = 0.8f;
        for (var time = 0f; time < seconds; time += Time.FrameStep)
        {
            hero.Transform.Position = hero.Transform.Position with { Y = height * MathF.Sin(MathF.PI * time / seconds) };
            arena.Run(Time.FrameStep);
            minScreenY = Math.Min(minScreenY, rig.mainCamera!.WorldToScreen(enemy.Transform.Position + new Vector3(0, 0.6f, 0)).Y);
        }
        Assert.True(minScreenY > 0, $"{minScreenY}");
    }

    [Fact]
    public void The_camera_ignores_an_enemy_that_still_rises_from_below_the_road()
    {
        using var arena = new Arena(0.5f).WithHero();
        var rig = NewRig(arena.Hero);
        rig.sceenYoffsetUp = 1;
        rig.sceenYoffsetDown = 0.3f;
        var enemy = arena.Spawn("Drevon", 1);
        enemy.animator.Enabled = false;
        enemy.IsBorned = true;
        arena.Run(1);
        var usualHeight = rig.Transform.Position.Y;

        enemy.IsBorned = false;
        for (var i = 0; i < 30; i++)
        {
            enemy.Transform.Position = enemy.Transform.Position with { Y = -2.5f };
            arena.Run(Time.FrameStep);
        }

        Assert.Equal(usualHeight, rig.Transform.Position.Y, 0.05f);
    }

    [Fact]
    public void A_hero_at_the_end_of_the_stage_is_in_view()
    {
        using var arena = new Arena(0.5f).WithHero();
        var rig = NewRig(arena.Hero);
        rig.SetMoveLimit(AddMarker(-9), AddMarker(0));
        arena.Run(3);
        Assert.True(rig.CheckInCamera(arena.Hero.Transform, -0.6f));
        Assert.False(rig.CheckInCamera(AddMarker(2), 0));
    }

    [Fact]
    public void The_camera_moves_smoothly_when_its_limits_change()
    {
        using var arena = new Arena(0.5f).WithHero();
        var rig = NewRig(arena.Hero);
        rig.SetMoveLimit(AddMarker(-20), AddMarker(20));
        arena.Run(1);
        rig.SetMoveLimit(AddMarker(0), AddMarker(20));
        var (startZ, maxStepZ) = (rig.Transform.Position.Z, 0f);
        for (var i = 0; i < 30; i++)
        {
            var previousZ = rig.Transform.Position.Z;
            arena.Run(Time.FrameStep);
            maxStepZ = Math.Max(maxStepZ, rig.Transform.Position.Z - previousZ);
        }
        Assert.True(rig.Transform.Position.Z > startZ + 1.5f, $"{rig.Transform.Position}");
        Assert.InRange(maxStepZ, 0.01f, 0.4f);
    }

    [Fact]
    public void Overlapping_camera_pauses_restore_its_own_speed()
    {
        using var arena = new Arena(0.5f).WithHero();
        var rig = NewRig(arena.Hero);
        var originalSpeed = rig.tempSpeed;
        rig.Pause(0.5f, 9);
        arena.Run(0.7f);
        Assert.Equal(9, rig.tempSpeed);
        rig.Pause(0.5f, 7);
        arena.Run(2);
        Assert.Equal(originalSpeed, rig.tempSpeed);
        Assert.False(rig.StopFollow);
    }

    [Fact]
    public void A_stronger_camera_shake_replaces_a_weaker_one()
    {
        using var arena = new Arena(0.5f).WithHero();
        var rig = NewRig(arena.Hero);
        rig.ShakeHarder(CameraShakeType.DepthShark, 0.1f, 0.5f, 0.02f, 0.1f);
        rig.ShakeHarder(CameraShakeType.VerticalShark, 0.4f, 0.5f, 0.02f, 0.1f);
        rig.ShakeHarder(CameraShakeType.HorizontalShark, 0.2f, 0.5f, 0.02f, 0.1f);
        arena.Run(0.1f);
        var offset = rig.mainCamera!.Transform.LocalPosition;
        Assert.Equal((0, 0), (offset.X, offset.Z));
        Assert.InRange(offset.Y, 0.2f, 0.4f);
        arena.Run(3);
        Assert.False(rig.isShake);
    }

    [Fact]
    public void An_image_effect_ends_after_its_duration()
    {
        using var arena = new Arena(0.5f).WithHero();
        var blur = new CameraEffectConfig
        {
            effectType = CameraEffectType.自定义效果, effectSc = "RadialBlur",
            effectValueSc = [new() { scName = "strength", objValue = "0.4" }, new() { scName = "edges", objValue = "0,0.2,1,0.8" }],
        };
        NewRig(arena.Hero).SetCameraEffect(blur, 0, 0.5f);
        var values = Assert.Single(ImageEffect.Live).Values;
        Assert.Equal((0.4f, new Vector4(0, 0.2f, 1, 0.8f)), (values.Numbers["strength"], values.GetVector("edges")));
        arena.Run(0.6f);
        Assert.Empty(ImageEffect.Live);
    }

    [Theory]
    [InlineData(13)]
    [InlineData(18)]
    [InlineData(25)]
    public void A_hero_thrown_by_a_boss_stays_in_view(float speed)
    {
        using var arena = new Arena(0.5f).WithHero();
        var rig = NewRig(arena.Hero);
        var boss = arena.Spawn("ZorKelb", 2);
        boss.animator.Enabled = false;
        boss.IsBorned = true;
        arena.Run(4);
        var minMargin = float.MaxValue;
        for (var distance = 0f; distance < 4.5f; distance += speed * Time.FrameStep)
        {
            arena.Hero.Transform.Position += new Vector3(0, 0, -speed * Time.FrameStep);
            arena.Run(Time.FrameStep);
            var distanceToCenter = MathF.Abs(arena.Hero.Transform.Position.Z - rig.mainCamera!.Transform.Position.Z);
            minMargin = Math.Min(minMargin, rig.GetCameraView() / 2 - distanceToCenter);
        }
        Assert.True(minMargin > 0.9f, $"{minMargin} {rig.GetCameraView()}");
    }

    [Fact]
    public void A_rival_who_runs_away_stays_in_view()
    {
        using var duel = new Duel(HeroId.Dawn, HeroId.Tide, PVPBrainLevel.新手, 1);
        var rig = NewRig(duel.User);
        duel.FightFor(1);
        duel.User.pvpBrain!.Enabled = false;
        duel.Rival.pvpBrain!.Enabled = false;
        Tool.SetPositionZ(duel.User.Transform, -6);
        Tool.SetPositionZ(duel.Rival.Transform, -5);
        duel.FightFor(2.5f);
        while (duel.Rival.Transform.Position.Z < 5)
        {
            duel.Rival.SetMove(1);
            duel.FightFor(Time.FrameStep);
            Assert.True(rig.CheckInCamera(duel.Rival.Transform, -0.3f), $"{duel.Rival.Transform.Position:0.0} {rig.Transform.Position:0.0}");
        }
    }

    [Fact]
    public void A_fast_rising_or_falling_hero_stays_completely_in_view()
    {
        using var arena = new Arena(0.5f).WithHero();
        var rig = NewRig(arena.Hero);
        rig.sceenYoffsetUp = 1;
        rig.sceenYoffsetDown = 0.3f;
        var hero = arena.Hero;
        arena.Run(1);
        hero.IsGround = false;
        foreach (var speed in new[] { 13f, -13 })
        {
            for (var distance = 0f; distance < 4; distance += MathF.Abs(speed) * Time.FrameStep)
            {
                hero.Transform.Position += new Vector3(0, speed * Time.FrameStep, 0);
                arena.Run(Time.FrameStep);
                Assert.InRange(rig.mainCamera!.WorldToScreen(hero.Transform.Position).Y, 0, Display.Height);
                Assert.InRange(rig.mainCamera.WorldToScreen(hero.head!.Position).Y, 0, Display.Height);
            }
        }
    }

    [Theory]
    [InlineData(4.7f, true)]
    [InlineData(14, false)]
    public void A_camera_move_to_a_target_keeps_the_hero_in_view_if_both_fit(float distance, bool bothFit)
    {
        using var arena = new Arena(0.5f).WithHero();
        var rig = NewRig(arena.Hero);
        arena.Run(1);
        var target = AddMarker(arena.Hero.Transform.Position.Z + distance);
        rig.MoveToTarget(target.Position + new Vector3(7, 0.75f, 0), default, 1, 0.5f, 0.5f, null);
        arena.Run(1);
        Assert.True(rig.CheckInCamera(target, -0.5f));
        Assert.Equal(bothFit, rig.CheckInCamera(arena.Hero.Transform, -0.5f));
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    public void An_entering_boss_and_the_hero_are_both_in_view(int width, int height)
    {
        using var arena = new Arena(0.5f).WithHero();
        Display.Resize(width, height);
        var rig = NewRig(arena.Hero);
        var boss = arena.Spawn("ZorKelb", 11);
        boss.animator.Enabled = false;
        arena.Run(3);
        Assert.All([boss.Transform, arena.Hero.Transform],
            body => Assert.True(rig.CheckInCamera(body, -1), $"{body.Position} {rig.Transform.Position}"));
    }

    [Fact]
    public void The_victory_shot_shows_the_hero_and_the_last_enemy_below_him()
    {
        using var arena = new Arena(0.5f).WithHero();
        var rig = NewRig(arena.Hero);
        rig.cameraProperty.distance = 5;
        rig.cameraProperty.height = 0.5f;
        rig.cameraProperty.speed = 4;
        rig.cameraProperty.keepTm = 2;
        var enemy = arena.Spawn("Drevon", 1);
        enemy.animator.Enabled = false;
        enemy.IsBorned = true;
        arena.Run(1);
        rig.SetCameraNear();
        for (var i = 0; i < 30; i++)
        {
            arena.Hero.Transform.Position = arena.Hero.Transform.Position with { Y = 2.5f };
            arena.Run(Time.FrameStep);
        }
        Assert.All([enemy.Transform, arena.Hero.Transform, arena.Hero.head!],
            part => Assert.InRange(rig.mainCamera!.WorldToScreen(part.Position).Y, 0, Display.Height));
    }

    [Fact]
    public void The_camera_shot_before_a_beam_starts_in_the_same_place_every_time()
    {
        using var arena = new Arena(0.5f).WithHero();
        NewRig(arena.Hero);
        var shot = Content.Template("Prefab/Heroes/Lent/BeamCamera")!.Copy();
        for (var round = 0; round < 2; round++)
        {
            shot.Show();
            Assert.Equal(1.7f, shot.Get<SkillCameraChangeRotate>()!.cameraA.Transform.LocalPosition.X, 0.001f);
            arena.Run(0.4f);
            shot.Hide();
        }
    }

    internal static Transform AddMarker(float z)
    {
        var marker = new SceneObject("mark");
        marker.Transform.Position = new Vector3(0, 0, z);
        return marker.Transform;
    }

    internal static CameraManager NewRig(Player hero)
    {
        var camera = new SceneObject("Main Camera").Add<Camera>();
        camera.fieldOfView = 34;
        camera.Transform.LocalAngles = new Vector3(-7.7f, -90, 0);
        var obj = new SceneObject("rig");
        obj.Hide();
        camera.Transform.SetParent(obj.Transform, keepWorldTransform: false);
        var rig = obj.Add<CameraManager>();
        rig.originDistance = UsualDistance;
        rig.originHeight = 0.6f;
        rig.originSpeed = 2.6f;
        rig.sceenXoffset = 0.2f;
        rig.lead = 1;
        rig.leadSpeed = 1.8f;
        rig.maxZoomOut = 1.45f;
        rig.beyond = 0.9f;
        rig.beyondRight = 1.7f;
        obj.Show();
        rig.ObserveGoal = hero.Transform;
        return rig;
    }
}
