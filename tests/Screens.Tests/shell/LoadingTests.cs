namespace Game.Tests;

public sealed class LoadingTests
{
    [Fact]
    public void The_loading_screen_of_a_PvP_battle_shows_both_sides()
    {
        using var world = new ScreensWorld();
        var profile = world.Profile;
        profile.gameMode = GameMode.PVP;
        profile.SavePaiweiTeamIds([new PVPRoleId(0, Luce, 0), new PVPRoleId(1, Monto, 0)]);
        profile.SetSkinIndex(Monto, 1);
        profile.pvpHelper.PvpPlayerUser = new InfoOfUser { nickname = "Rival", icon = "UI_playerIcon_3", score = 1234, division = 3 };
        profile.pvpHelper.brainTeamIds = [new PVPRoleId(0, Rok, 2)];

        LoadingPanel.Show("Game", null);
        var panel = LoadingPanel.Instance!;
        Assert.Equal(["head_501", "head_1003_1", "UI_pvpLoading_lmr0"], panel.pvpTeamIcons.Select(head => head.sprite!.Name));
        Assert.Equal(["head_506", "UI_pvpLoading_lmr0", "UI_pvpLoading_lmr0"], panel.otherPvpTeamIcons.Select(head => head.sprite!.Name));
        Assert.Equal(("Rival", "1234"), (panel.aiInfo.txt_roleName.text, panel.aiInfo.txt_score.text));
        Assert.True(panel.obj_PvpCoin.ActiveInTree && !panel.JueDouLoading.ActiveSelf && !panel.normalLoading.ActiveSelf);

        profile.pvpType = PVPType.角斗场;
        profile.PVPJueDouPlayerID = 1003;
        panel.Init();
        Assert.Equal(("head_1003_1", "head_506_2"), (panel.img_RoleIcon.sprite!.Name, panel.img_PvpIcon.sprite!.Name));
        Assert.True(panel.JueDouLoading.ActiveInTree && !panel.obj_PvpCoin.ActiveSelf);
    }

    [Fact]
    public void Loading_a_scene_removes_the_image_effects_of_the_battle()
    {
        using var world = new ScreensWorld();
        var camera = new SceneObject("camera");
        var (blur, wave) = (camera.Add<ImageEffect>(), camera.Add<WaterWaveEffect>());
        LoadingPanel.Show("Clear", null);
        Assert.Equal((false, true), (blur.Exists(), wave.Exists()));
    }

    [Theory]
    [InlineData(1.25f, 1, 100)]
    [InlineData(0.999f, 0.999f, 99)]
    public void The_loading_bar_never_exceeds_the_real_progress(float progress, float filled, int number)
    {
        using var world = new ScreensWorld();
        world.Screens.OpenPanel<LoadingPanel>();

        LoadingPanel.Instance!.RefreshPanel(progress);

        Assert.Equal(filled, LoadingPanel.Instance.progressImage.fillAmount);
        Assert.Equal(number, LoadingPanel.Instance.numRoll.curNum);
    }
}
