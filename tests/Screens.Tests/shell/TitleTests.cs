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
    }

    [Fact]
    public void Without_consent_nobody_starts_and_the_question_comes_back()
    {
        using var world = new ScreensWorld();
        var title = MainPanel.Instance!;

        title.OnClickPolicyChange();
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
    public void Who_reads_the_terms_may_go_back_without_agreeing_and_only_the_first_question_waits_for_its_answer()
    {
        using var world = new ScreensWorld();
        void Escape()
        {
            Input.FeedKey(Key.Escape, true);
            world.Run();
            Input.FeedKey(Key.Escape, false);
            world.Run(30);
        }
        MainPanel.Instance!.OnClickPolicyChange();
        MainPanel.Instance.OnClickPolicyDetail();
        Escape();
        Assert.False(world.IsOpen("UserPolicyPanel"));
        Assert.False(MainPanel.AgreePrivetePolicy);

        MainPanel.Show();
        Escape();
        Assert.True(world.IsOpen("UserPolicyPanel"));
        Assert.False(UserPolicyPanel.Instance!.btn_back.ActiveSelf);
    }

    [Fact]
    public void Who_would_lose_what_he_plays_is_asked_before_he_starts()
    {
        var full = Path.GetTempFileName();
        using var world = new ScreensWorld(data: full);
        world.Errors.Clear();
        MainPanel.Instance!.OnClickToStartGame();
        Assert.True(world.IsOpen("MainPanel"));

        PushPanel.Instance!.normalTips.OnClickToConfirm();
        Assert.True(world.IsOpen("LoadingPanel"));
        File.Delete(full);
    }

    [Fact]
    public void Before_the_servers_time_has_come_nobody_starts()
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
        var screens = Directory.GetFiles(Path.Combine(Folders.FindContent()!, "UIPrefabs"), "*.xml").Select(file => Path.GetFileNameWithoutExtension(file)!);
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
                if (button.GetInParents<ScrollView>()?.Rect is { } list && list.TryFromScreen(pixel, out var place) && !list.Contains(place)) continue;
                var met = UISystem.HandlerOf<IPointerClick>(UISystem.HitFirst(pixel));
                Assert.True(met == button.Object, $"{button.Name} of {screen} is covered by {met?.Name}");
                Assert.True(pixel.X >= 0 && pixel.X <= width && pixel.Y >= 0 && pixel.Y <= height, $"{button.Name} of {screen} lies outside, at {pixel}");
            }
            if (screen != "MainPanel") world.Screens.HidePanel(screen, true);
        }
    }

    [Fact]
    public void The_same_notice_is_not_stacked_but_another_one_is()
    {
        using var world = new ScreensWorld();
        foreach (var words in (string[])["一", "一", "二"]) world.Screens.ShowTips(words);
        Assert.Equal(["一", "二"], world.Tips);

        world.Run(90);
        world.Screens.ShowTips("二");
        Assert.Equal(["二"], world.Tips);
    }

    /// <summary>For example, a gift code lists all its items in one notice.</summary>
    [Fact]
    public void Notices_of_several_lines_stand_clear_of_each_other()
    {
        using var world = new ScreensWorld();
        foreach (var words in (string[])["一", "二\n三\n四", "五", "六\n七"]) world.Screens.ShowTips(words);
        world.Run();
        var notices = World.All<TipsPanel>().Select(Edges).OrderBy(static tip => tip.Low).ToArray();
        for (var i = 1; i < notices.Length; i++) Assert.True(notices[i].Low >= notices[i - 1].High - 0.1f, string.Join(" ", notices));

        static (float Low, float High) Edges(TipsPanel tip)
        {
            var place = tip.Transform.LocalPosition.Y + tip.Transform.Parent!.LocalPosition.Y;
            return (place + tip.Rect!.Min.Y, place + tip.Rect.Max.Y);
        }
    }

    [Fact]
    public void Settings_switch_the_sound_run_to_their_end_and_lead_from_a_text_back_to_the_list()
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
    public void Language_volume_and_full_screen_are_kept_the_last_from_its_key_too()
    {
        using var world = new ScreensWorld();
        world.Screens.OpenPanel<SettingPanel>();
        world.Run();
        var title = MainPanel.Instance!;
        SettingPanel.Instance!.volume.Value = 0.4f;

        SettingPanel.Instance.OnClickToLanguage();
        world.Run();
        Assert.Equal((false, true, "Settings"), (title.Exists(), world.IsOpen("MainPanel"), SettingPanel.Instance!.txt_title.Shown));

        ULanguageManager.SetLanguage("zh_Hans");
        Display.FullScreen = true;
        world.Run();
        (Sounds.Volume, Display.FullScreen) = (1, false);
        DesktopSettings.Restore();
        Assert.Equal(("en", 0.4f, true), (ULanguageManager.GetLang(), DesktopSettings.Volume, Display.FullScreen));
    }

    private sealed class BritishDesktop : Engine.Device
    {
        public override string Language => "en-GB";
    }

    /// <summary>Pictures with text are loaded in the background from the start.</summary>
    [Fact]
    public void The_desktops_language_is_known_before_the_first_picture()
    {
        using var world = new TestWorld(Folders.FindContent());
        Content.Variant = "zh_Hans";
        Engine.Device.Current = new BritishDesktop();

        DesktopSettings.Restore();

        Assert.Equal("en", Content.Variant);
    }
}
