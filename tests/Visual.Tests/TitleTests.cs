using Game.Tests;

namespace Visual.Tests;

/// <summary>The real game, from its start.</summary>
public sealed class TitleTests
{
    private static readonly RewardAttr[] Rewards = [new(2, 5000), new(1, 60), new(105, 1), new(550, 20), new(210, 40), new(500, 1)];

    [Theory]
    [InlineData(1280, 720, "zh_Hans")]
    [InlineData(1920, 1080, "en")]
    public void The_first_screens_are_drawn_over_the_animated_stage(int width, int height, string language)
    {
        using var world = new VisualWorld();
        world.Window.Resize(width, height);
        world.Start(language);
        Screenshot Take(string name)
        {
            world.Run(20);
            return world.Take($"{name}-{height}");
        }

        world.Run(70);
        var title = Take("title");
        Assert.True(title.CountColors(width / 2, height / 5, width / 2, height / 2) > 40, "nobody stands behind the title");
        foreach (var (name, open) in new (string, Action)[]
        {
            ("settings", () => UPanelManager.Instance!.OpenPanel<SettingPanel>()),
            ("consent", () => UPanelManager.Instance!.OpenPanel<UserPolicyPanel>()),
            ("dialog", () => PushPanel.Show(PushPanel.Question, PanelName.无, "今日次数已用完，明日再来！", null, null, VideoWatchPos.TipsAccelarateVideo, null)),
            ("reward", () => GetNewPanel.Show(Rewards, null)),
        })
        {
            open();
            var picture = Take(name);
            Assert.True(picture.ChangedFraction(title, width * 3 / 8, height * 3 / 8, width / 4, height / 4) > 0.5f, $"{name} is missing");
            UPanelManager.Instance!.PanelReturn();
        }
        LoadingPanel.Show("Clear", null);
        LoadingPanel.Instance!.RefreshPanel(0.64f);
        world.Window.StepAndDraw();
        Assert.True(world.Take($"loading-{height}").ChangedFraction(title, 0, 0, width, height) > 0.5f, "the loading screen is missing");
    }

    /// <summary>From opening the window into a battle and back, using only the mouse and the Escape key.</summary>
    [Fact]
    public void A_new_player_gets_from_the_consent_question_into_the_battle_and_back()
    {
        using var world = new VisualWorld();
        world.Start(isNew: true);
        world.WaitFor("UserPolicyPanel");
        world.Run(10);
        world.Click(World.Find("btn_consent"));
        world.RunUntil(() => !Playing.IsOpen("UserPolicyPanel"));

        world.Click(World.Find("btn_set"));
        world.RunUntil(() => Playing.IsOpen("SettingPanel"));
        world.Tap(Key.Escape);
        world.RunUntil(() => !Playing.IsOpen("SettingPanel"));

        world.Click(World.Find("btn_start"));
        world.WaitFor("StoryPanel");
        world.Tap(Key.Escape);
        world.WaitFor("GamePanel");
        world.Run(10);
        var battle = world.Take("battle-empty");
        Assert.True(battle.CountColors(320, 120, 640, 480) > 40, "the stage is empty");
        Assert.False(Playing.IsOpen("MainPanel"));
        Assert.Equal("music/battle_city", Music);

        world.Tap(Key.Escape);
        world.WaitFor("StopPanel");
        world.Run(10);
        world.Click(World.Find("btn_leave"));
        world.WaitFor("MainPanel");
        Assert.Equal("music/title", Music);
        Assert.False(Playing.IsOpen("GamePanel"));
        Assert.False(DataManager.Instance.isGaming);
    }

    /// <summary>The name of the current music.</summary>
    private static string? Music => SoundManager.self.bgAS is { IsPlaying: true } source ? source.clip?.Name : null;
}
