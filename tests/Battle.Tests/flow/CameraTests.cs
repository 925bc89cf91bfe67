using System.Numerics;

namespace Game.Tests;

public sealed class CameraTests
{
    private const float Usual = 5.25f;

    [Fact]
    public void The_camera_moves_back_to_show_all_fighters_and_returns_afterwards()
    {
        using var arena = new Arena(0.5f).WithHero();
        var rig = NewRig(arena.Hero);
        var foes = new[] { -3.2f, 3.4f }.Select(place => arena.Send("Drevon", place)).ToArray();
        foreach (var foe in foes) foe.animator.Enabled = false;
        arena.Run(3);
        Assert.All(foes, foe => Assert.True(rig.CheckInCamera(foe.Transform, -0.3f), $"{foe.Transform.Position}"));
        Assert.True(rig.CheckInCamera(arena.Hero.Transform, -1));

        foreach (var foe in foes) foe.Object.Hide();
        arena.Run(8);
        Assert.Equal(Usual, rig.Transform.Position.X, 0.05f);
    }

    [Fact]
    public void The_camera_moves_closer_during_a_long_combo()
    {
        using var arena = new Arena(0.5f).WithHero();
        var rig = NewRig(arena.Hero);
        arena.Send("Drevon", 1).animator.Enabled = false;
        for (var blow = 0; blow < 30; blow++)
        {
            arena.Battle.SetAddCombo();
            arena.Run(0.2f);
        }
        Assert.InRange(rig.Transform.Position.X, Usual * 0.9f, Usual * 0.95f);
        arena.Run(8);
        Assert.Equal(Usual, rig.Transform.Position.X, 0.05f);
    }

    [Fact]
    public void An_enemy_stays_in_view_while_the_hero_jumps_over_it()
    {
        using var arena = new Arena(0.5f).WithHero();
        var rig = NewRig(arena.Hero);
        rig.sceenYoffsetUp = 1;
        rig.sceenYoffsetDown = 0.3f;
        var foe = arena.Send("ZorTobrak", 1);
        foe.animator.Enabled = false;
        foe.IsBorned = true;
        arena.Run(2);
        var hero = arena.Hero;
        var lowest = float.MaxValue;
        hero.IsGround = false;
        const float height = 2.6f, seconds = 0.8f;
        for (var at = 0f; at < seconds; at += Time.FrameStep)
        {
            hero.Transform.Position = hero.Transform.Position with { Y = height * MathF.Sin(MathF.PI * at / seconds) };
            arena.Run(Time.FrameStep);
            lowest = Math.Min(lowest, rig.mainCamera!.WorldToScreen(foe.Transform.Position + new Vector3(0, 0.6f, 0)).Y);
        }
        Assert.True(lowest > 0, $"{lowest}");
    }

    [Fact]
    public void The_camera_ignores_an_enemy_that_still_rises_from_below_the_road()
    {
        using var arena = new Arena(0.5f).WithHero();
        var rig = NewRig(arena.Hero);
        rig.sceenYoffsetUp = 1;
        rig.sceenYoffsetDown = 0.3f;
        var foe = arena.Send("Drevon", 1);
        foe.animator.Enabled = false;
        foe.IsBorned = true;
        arena.Run(1);
        var usual = rig.Transform.Position.Y;

        foe.IsBorned = false;
        for (var i = 0; i < 30; i++)
        {
            foe.Transform.Position = foe.Transform.Position with { Y = -2.5f };
            arena.Run(Time.FrameStep);
        }

        Assert.Equal(usual, rig.Transform.Position.Y, 0.05f);
    }

    [Fact]
    public void A_hero_at_the_end_of_the_stage_is_in_view()
    {
        using var arena = new Arena(0.5f).WithHero();
        var rig = NewRig(arena.Hero);
        rig.SetMoveLimit(Mark(-9), Mark(0));
        arena.Run(3);
        Assert.True(rig.CheckInCamera(arena.Hero.Transform, -0.6f));
        Assert.False(rig.CheckInCamera(Mark(2), 0));
    }

    [Fact]
    public void The_camera_moves_smoothly_when_its_limits_change()
    {
        using var arena = new Arena(0.5f).WithHero();
        var rig = NewRig(arena.Hero);
        rig.SetMoveLimit(Mark(-20), Mark(20));
        arena.Run(1);
        rig.SetMoveLimit(Mark(0), Mark(20));
        var (from, longest) = (rig.Transform.Position.Z, 0f);
        for (var i = 0; i < 30; i++)
        {
            var before = rig.Transform.Position.Z;
            arena.Run(Time.FrameStep);
            longest = Math.Max(longest, rig.Transform.Position.Z - before);
        }
        Assert.True(rig.Transform.Position.Z > from + 1.5f, $"{rig.Transform.Position}");
        Assert.InRange(longest, 0.01f, 0.4f);
    }

    [Fact]
    public void Overlapping_camera_pauses_restore_its_own_speed()
    {
        using var arena = new Arena(0.5f).WithHero();
        var rig = NewRig(arena.Hero);
        var own = rig.tempSpeed;
        rig.Pause(0.5f, 9);
        arena.Run(0.7f);
        Assert.Equal(9, rig.tempSpeed);
        rig.Pause(0.5f, 7);
        arena.Run(2);
        Assert.Equal(own, rig.tempSpeed);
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
        var blur = new CameraEffectConfig { effectType = CameraEffectType.自定义效果,
            effectSc = "RadialBlur", effectValueSc = [new() { scName = "strength", objValue = "0.4" }, new() { scName = "edges", objValue = "0,0.2,1,0.8" }] };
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
        var boss = arena.Send("ZorKelb", 2);
        boss.animator.Enabled = false;
        boss.IsBorned = true;
        arena.Run(4);
        var least = float.MaxValue;
        for (var way = 0f; way < 4.5f; way += speed * Time.FrameStep)
        {
            arena.Hero.Transform.Position += new Vector3(0, 0, -speed * Time.FrameStep);
            arena.Run(Time.FrameStep);
            least = Math.Min(least, rig.GetCameraView() / 2 - MathF.Abs(arena.Hero.Transform.Position.Z - rig.mainCamera!.Transform.Position.Z));
        }
        Assert.True(least > 0.9f, $"{least} {rig.GetCameraView()}");
    }

    [Fact]
    public void A_rival_who_runs_away_stays_in_view()
    {
        using var duel = new Duel(501, 505, PVPBrainLevel.新手, 1);
        var rig = NewRig(duel.User);
        duel.FightOn(1);
        duel.User.pvpBrain!.Enabled = false;
        duel.Rival.pvpBrain!.Enabled = false;
        Tool.SetPositionZ(duel.User.Transform, -6);
        Tool.SetPositionZ(duel.Rival.Transform, -5);
        duel.FightOn(2.5f);
        while (duel.Rival.Transform.Position.Z < 5)
        {
            duel.Rival.SetMove(1);
            duel.FightOn(Time.FrameStep);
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
            for (var way = 0f; way < 4; way += MathF.Abs(speed) * Time.FrameStep)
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
    public void A_camera_move_to_a_target_keeps_the_hero_in_view_if_both_fit(float away, bool bothFit)
    {
        using var arena = new Arena(0.5f).WithHero();
        var rig = NewRig(arena.Hero);
        arena.Run(1);
        var goal = Mark(arena.Hero.Transform.Position.Z + away);
        rig.MoveToTarget(goal.Position + new Vector3(7, 0.75f, 0), default, 1, 0.5f, 0.5f, null);
        arena.Run(1);
        Assert.True(rig.CheckInCamera(goal, -0.5f));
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
        var boss = arena.Send("ZorKelb", 11);
        boss.animator.Enabled = false;
        arena.Run(3);
        Assert.All([boss.Transform, arena.Hero.Transform], who => Assert.True(rig.CheckInCamera(who, -1), $"{who.Position} {rig.Transform.Position}"));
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
        var foe = arena.Send("Drevon", 1);
        foe.animator.Enabled = false;
        foe.IsBorned = true;
        arena.Run(1);
        rig.SetCameraNear();
        for (var i = 0; i < 30; i++)
        {
            arena.Hero.Transform.Position = arena.Hero.Transform.Position with { Y = 2.5f };
            arena.Run(Time.FrameStep);
        }
        Assert.All([foe.Transform, arena.Hero.Transform, arena.Hero.head!], part => Assert.InRange(rig.mainCamera!.WorldToScreen(part.Position).Y, 0, Display.Height));
    }

    [Fact]
    public void The_camera_shot_before_a_beam_starts_in_the_same_place_every_time()
    {
        using var arena = new Arena(0.5f).WithHero();
        NewRig(arena.Hero);
        var shot = Content.Template("Prefab/Heroes/Lent/BeamCamera")!.Copy();
        for (var times = 0; times < 2; times++)
        {
            shot.Show();
            Assert.Equal(1.7f, shot.Get<SkillCameraChangeRotate>()!.cameraA.Transform.LocalPosition.X, 0.001f);
            arena.Run(0.4f);
            shot.Hide();
        }
    }

    internal static Transform Mark(float place)
    {
        var mark = new SceneObject("mark");
        mark.Transform.Position = new Vector3(0, 0, place);
        return mark.Transform;
    }

    internal static CameraManager NewRig(Player hero)
    {
        var eye = new SceneObject("Main Camera").Add<Camera>();
        eye.fieldOfView = 34;
        eye.Transform.LocalAngles = new Vector3(-7.7f, -90, 0);
        var obj = new SceneObject("rig");
        obj.Hide();
        eye.Transform.SetParent(obj.Transform, false);
        var rig = obj.Add<CameraManager>();
        rig.originDistance = Usual;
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
