namespace Game.Tests;

public sealed class TitleTests
{
    [Fact]
    public void A_new_player_goes_from_the_title_into_the_first_level_and_back()
    {
        using var world = new ScreensWorld();
        MainPanel.Instance!.OnClickToStartGame();
        world.RunUntil(() => world.IsOpen("StoryPanel"));
        StoryPanel.Instance!.OnClickToSkip();
        world.RunUntil(() => world.Profile.isGaming && world.IsOpen("GamePanel"));

        Assert.Equal(4, world.Profile.curPlayerI);
        Assert.Equal((int)world.Profile.GetPlayerItemId(4), Assert.Single(world.Profile.GetSelectRoleTeamIds()).roleId);
        Assert.Equal(1, world.Profile.curLevelDataItem!.data.level);
        Assert.False(world.IsOpen("MainPanel"));

        // Back pauses the fight and offers to leave it.
        world.RunUntil(() => !world.IsOpen("LoadingPanel"));
        world.Screens.PanelReturn();
        world.RunUntil(() => world.IsOpen("StopPanel"));
        StopPanel.Instance!.OnClickToExit();
        world.RunUntil(() => world.IsOpen("MainPanel") && !world.IsOpen("LoadingPanel"));
        Assert.False(world.Profile.isGaming);
        Assert.False(world.IsOpen("GamePanel"));
        Assert.NotEmpty(UIModelSceneManager.Instance!.uiRoleModelItem.dir_uiModel);
    }

    [Fact]
    public void The_game_does_not_start_without_consent()
    {
        using var world = new ScreensWorld();
        var title = MainPanel.Instance!;

        title.OnClickPolicyChange();
        world.RunUntil(() => world.Tips.Length == 0);
        title.OnClickToStartGame();
        Assert.True(world.IsOpen("MainPanel"));
        Assert.Single(world.Tips);
        Assert.False(title.legalObj.ActiveSelf);

        MainPanel.Show();
        Assert.True(world.IsOpen("UserPolicyPanel"));
        UserPolicyPanel.Instance!.OnClose();
        Assert.True(title.legalObj.ActiveSelf);
        world.Run(30);
        Assert.False(world.IsOpen("UserPolicyPanel"));
    }

    [Fact]
    public void The_terms_can_be_read_without_agreeing()
    {
        using var world = new ScreensWorld();
        void PressEscape()
        {
            Input.FeedKey(Key.Escape, true);
            world.Run();
            Input.FeedKey(Key.Escape, false);
            world.Run(30);
        }
        MainPanel.Instance!.OnClickPolicyChange();
        MainPanel.Instance.OnClickPolicyDetail();
        PressEscape();
        Assert.False(world.IsOpen("UserPolicyPanel"));
        Assert.False(MainPanel.AgreePrivetePolicy);

        MainPanel.Show();
        PressEscape();
        Assert.True(world.IsOpen("UserPolicyPanel"));
        Assert.False(UserPolicyPanel.Instance!.btn_back.ActiveSelf);
    }

    [Fact]
    public void The_player_is_warned_before_starting_if_progress_cannot_be_saved()
    {
        var fileAsFolder = Path.GetTempFileName();
        using var world = new ScreensWorld(dataFolder: fileAsFolder);
        world.Errors.Clear();
        MainPanel.Instance!.OnClickToStartGame();
        Assert.True(world.IsOpen("MainPanel"));

        PushPanel.Instance!.normalTips.OnClickToConfirm();
        Assert.True(world.IsOpen("LoadingPanel"));
        File.Delete(fileAsFolder);
    }

    [Fact]
    public void The_game_does_not_start_before_the_server_time_is_known()
    {
        using var world = new ScreensWorld();
        world.Profile.Servetime = $"{USDKUtils.UCommon.StartTime:yyyy-MM-dd HH:mm:ss}";

        MainPanel.Instance!.OnClickToStartGame();

        Assert.Equal("网络未连接，请连接网络开始游戏", Assert.Single(world.Tips));
        Assert.True(world.IsOpen("MainPanel") && !world.IsOpen("LoadingPanel"));
    }

    /// <summary>Every button can be clicked at its centre, and no screen extends beyond the narrowest window format.</summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    [InlineData(2560, 1080)]
    public void The_mouse_reaches_every_button(int width, int height)
    {
        using var world = new ScreensWorld();
        Display.Resize(width, height);
        var screens = Directory.GetFiles(Path.Combine(Folders.FindContent()!, "UIPrefabs"), "*.xml")
            .Select(file => Path.GetFileNameWithoutExtension(file)!);
        foreach (var screen in screens.Order())
        {
            if (Content.Template("UIPrefabs/" + screen)?.GetInChildren<UButton>(true) == null) continue;
            world.Screens.OpenPanel(screen);
            world.Run(20);
            // The bar's back button covers that of the screen, and leads to the same place.
            if (screen != nameof(CurrencyPanel)) world.Screens.HidePanel<CurrencyPanel>();
            foreach (var button in world.Screens.GetShownPanel(screen)!.GetAllInChildren<UButton>())
            {
                var rect = button.Rect!;
                var pixel = UISystem.WorldToScreen(rect.TransformPoint(new((rect.Min + rect.Max) / 2, 0)));
                // Buttons outside a list's visible part become reachable by scrolling.
                var list = button.GetInParents<ScrollView>()?.Rect;
                if (list != null && list.TryScreenToLocal(pixel, out var position) && !list.Contains(position)) continue;
                var hitObject = UISystem.HandlerOf<IPointerClick>(UISystem.FindTopmostAt(pixel));
                Assert.True(hitObject == button.Object, $"{button.Name} of {screen} is covered by {hitObject?.Name}");
                Assert.True(pixel.X >= 0 && pixel.X <= width && pixel.Y >= 0 && pixel.Y <= height,
                    $"{button.Name} of {screen} lies outside, at {pixel}");
            }
            if (screen != "MainPanel") world.Screens.HidePanel(screen, true);
        }
    }

    [Fact]
    public void Identical_notices_are_not_stacked()
    {
        using var world = new ScreensWorld();
        foreach (var text in (string[])["一", "一", "二"]) world.Screens.ShowTips(text);
        Assert.Equal(["一", "二"], world.Tips);

        world.Run(90);
        world.Screens.ShowTips("二");
        Assert.Equal(["二"], world.Tips);
    }

    /// <summary>Some notices are long: a gift code lists all its items in one.</summary>
    [Fact]
    public void Notices_with_several_lines_do_not_overlap()
    {
        using var world = new ScreensWorld();
        foreach (var text in (string[])["一", "二\n三\n四", "五", "六\n七"]) world.Screens.ShowTips(text);
        world.Run();
        var notices = World.All<TipsPanel>().Select(EdgesOf).OrderBy(static tip => tip.Bottom).ToArray();
        for (var i = 1; i < notices.Length; i++) Assert.True(notices[i].Bottom >= notices[i - 1].Top - 0.1f, string.Join(" ", notices));

        static (float Bottom, float Top) EdgesOf(TipsPanel tip)
        {
            var y = tip.Transform.LocalPosition.Y + tip.Transform.Parent!.LocalPosition.Y;
            return (y + tip.Rect!.Min.Y, y + tip.Rect.Max.Y);
        }
    }

    [Fact]
    public void The_settings_switch_the_sound_and_can_be_scrolled()
    {
        using var world = new ScreensWorld();
        world.Screens.OpenPanel<SettingPanel>();
        world.Run();
        var settings = SettingPanel.Instance!;

        settings.OnClickToSwitchVoice();
        Assert.False(SoundManager.self.beAllSoundPlay);
        Assert.True(settings.voiceOff.ActiveSelf && !settings.voiceOn.ActiveSelf);
        settings.OnClickToOperationChangeDown();
        world.Run(20);
        Assert.InRange(settings.settingScrollRect.VerticalPosition, 0, 0.1f);

        settings.OnClickToHelp();
        Assert.False(settings.settingPanel.ActiveSelf);
        settings.OnClose();
        world.Run(30);
        Assert.True(settings.settingPanel.ActiveSelf);
        settings.OnClose();
        world.Run(30);
        Assert.False(settings.Exists());
    }

    [Fact]
    public void Language_volume_and_full_screen_mode_are_saved()
    {
        using var world = new ScreensWorld();
        world.Screens.OpenPanel<SettingPanel>();
        world.Run();
        var title = MainPanel.Instance!;
        SettingPanel.Instance!.volume.Value = 0.4f;
        Assert.InRange(Sounds.Volume, 0.2f, 0.4f);

        SettingPanel.Instance.OnClickToLanguage();
        world.Run();
        Assert.False(title.Exists());
        Assert.True(world.IsOpen("MainPanel"));
        Assert.Equal("Settings", SettingPanel.Instance!.txt_title.Shown);

        ULanguageManager.SetLanguage("zh_Hans");
        Display.FullScreen = true;
        world.Run();
        Sounds.Volume = 1;
        Display.FullScreen = false;
        DesktopSettings.Restore();
        Assert.Equal("en", ULanguageManager.GetLang());
        Assert.Equal(0.4f, DesktopSettings.Volume);
        Assert.True(Display.FullScreen);
    }

    private sealed class BritishDesktop : Engine.Device
    {
        public override string Language => "en-GB";
    }

    /// <summary>Pictures with text are loaded in the background from the start.</summary>
    [Fact]
    public void The_language_is_set_before_the_first_frame()
    {
        using var world = new TestWorld(Folders.FindContent());
        Content.Variant = "zh_Hans";
        Engine.Device.Current = new BritishDesktop();

        DesktopSettings.Restore();

        Assert.Equal("en", Content.Variant);
    }
}
