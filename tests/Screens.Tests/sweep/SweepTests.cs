namespace Game.Tests;

public sealed class SweepTests
{
    private static UDataSupport Store => UDataSupport.Instance;
    private static PushSaoDangPanel SweepOffer => PushPanel.Instance!.saoDangPanel;
    private static PushSaoDangSuccessPanel SweepResult => PushPanel.Instance!.saoDangSuccessPanel;

    /// <summary>The last level of the first planet, a boss level: 10 stamina.</summary>
    private static void Open(ScreensWorld world, int stars, int stamina)
    {
        world.Profile.savePassChapterI = 4;
        world.Profile.chapterStars[4] = stars;
        Store.AddItemCount(Stamina, stamina - Store.GetItemCount(Stamina));
        SelectLevelPanel.Show();
        SelectLevelPanel.Instance!.planetItems[0].OnClickToSelect(false);
        SelectLevelPanel.Instance.OnClickToStartGame();
        LevelPreparePanel.Instance!.OnClickToSaoDang();
    }

    [Fact]
    public void Only_a_level_with_all_stars_can_be_swept()
    {
        using var world = new ScreensWorld();
        Open(world, 2, 60);
        Assert.Equal("达到3星条件，才能扫荡", Assert.Single(world.Tips));
        Assert.False(world.IsOpen("PushPanel"));
    }

    [Fact]
    public void Ten_sweeps_bring_ten_times_the_drops()
    {
        using var world = new ScreensWorld();
        Open(world, 3, 100);
        var gold = Store.CoinCount;
        var level = PlayerExperience.Level;

        SweepOffer.OnClickToSaoDangTenTimes();

        Assert.Equal(0, Store.GetItemCount(Stamina));
        Assert.All(SweepResult.items, row => Assert.True(row.Object.ActiveSelf));
        var row = StoryLine.Feyn.Drops!.data;
        Assert.Equal(10 * row.expAdd2, SweepResult.addExp);
        Assert.True(Store.CoinCount > gold);
        Assert.Equal(level, PlayerExperience.Level);

        world.Run(400);
        Assert.True(PlayerExperience.Level > level && SweepResult.obj_lvAdd.ActiveSelf);
        Assert.True(Store.GetItemCount(Experience) < PlayerExperience.Needed);
        Assert.Equal(Texts.Of(SweepResult.addExp), SweepResult.txt_expAdd.text);
    }

    [Fact]
    public void A_sweep_at_the_highest_level_shows_a_full_bar()
    {
        using var world = new ScreensWorld();
        var maxLevel = UDataManager.GetValueById<UDataItem>(PlayerLevel)!.levelLimit;
        Store.UpgradeItemLevel(PlayerLevel, maxLevel);
        Open(world, 3, 100);
        SweepOffer.OnClickToSaoDangOnce();
        world.Run(60);
        Assert.Equal("已满级", SweepResult.txt_expAdd.text);
        Assert.Equal(1, SweepResult.img_curexpTiao.fillAmount);
        SweepResult.OnClickToGoBack();
        Assert.Equal(maxLevel, PlayerExperience.Level);
    }

    [Fact]
    public void Leaving_the_sweep_early_keeps_the_earned_levels()
    {
        using var world = new ScreensWorld();
        Open(world, 3, 100);
        SweepOffer.OnClickToSaoDangTenTimes();
        var level = PlayerExperience.Level;
        Assert.True(Store.GetItemCount(Experience) >= PlayerExperience.Needed);

        SweepResult.OnClickToGoBack();
        Assert.True(PlayerExperience.Level > level);
        Assert.True(Store.GetItemCount(Experience) < PlayerExperience.Needed);
    }

    [Fact]
    public void Missing_stamina_can_be_bought_during_a_sweep()
    {
        using var world = new ScreensWorld();
        Open(world, 3, 99);

        SweepOffer.OnClickToSaoDangTenTimes();
        Assert.True(PushPanel.Instance!.addEnergyPanel.Object.ActiveInTree);
        Assert.Equal(99, Store.GetItemCount(Stamina));
        PushPanel.Instance.addEnergyPanel.OnClickToGoBack();
        Assert.True(SweepOffer.Object.ActiveInTree);

        SweepOffer.OnClickToSaoDangOnce();
        Assert.Equal((89, 1), (Store.GetItemCount(Stamina), SweepResult.items.Count(row => row.Object.ActiveSelf)));
        PushPanel.Instance!.OnClose();
        Assert.True(SweepOffer.Object.ActiveInTree);
        PushPanel.Instance!.OnClose();
        world.Run(30);
        Assert.False(world.IsOpen("PushPanel"));
    }
}
