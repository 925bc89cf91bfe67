namespace Game.Tests;

/// <summary>The tests start on a Saturday.</summary>
public sealed class ElementTrialTests
{
    private static ElementChallengePanel Trial => ElementChallengePanel.Instance!;
    private static UDataSupport Store => UDataSupport.Instance;

    [Fact]
    public void Each_weekday_has_its_element_and_Sunday_has_all()
    {
        using var world = new ScreensWorld();
        ElementChallengePanel.Show();
        Assert.Equal((6, 6), (Trial.elementItem.index, Trial.eleItems.Count(element => element.obj_lock.ActiveSelf)));
        Trial.eleItems[2].OnClick();
        Assert.Equal("时间未到，暂未开启", Assert.Single(world.Tips));
        Assert.Equal(6, Trial.elementItem.index);

        // An open room also changes at midnight.
        ((FixedClock)Time.Clock).Advance(24 * 3600);
        world.Run(2);
        Assert.Equal((6, 0), (Trial.elementItem.index, Trial.eleItems.Count(element => element.obj_lock.ActiveSelf)));
        ElementChallengePanel.Show();
        Assert.Equal(0, Trial.elementItem.index);
        Trial.eleItems[2].OnClick();
        Assert.Equal(2, Trial.elementItem.index);
    }

    /// <summary>The trial can be opened from an item's sources, in the middle of the story.</summary>
    [Fact]
    public void Closing_the_element_trial_restores_the_former_mode_and_difficulty()
    {
        using var world = new ScreensWorld();
        SelectLevelPanel.Show();
        ElementChallengePanel.Show();
        Trial.OnClickDifficult();
        Assert.Equal((GameMode.元素试炼, GameDiffculty.hard), (world.Profile.gameMode, world.Profile.gameDiffculty));
        Trial.OnClose();
        Assert.Equal((GameMode.剧情, GameDiffculty.easy), (world.Profile.gameMode, world.Profile.gameDiffculty));
    }

    [Fact]
    public void The_key_follows_the_hints_into_the_first_trial_and_back()
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 14;
        world.Profile.guideElement = ElementTutorial.Start;
        ElementChallengePanel.Show();
        world.Run(30);
        world.Tap(Key.Space);
        world.RunUntil(() => world.IsOpen("LoadingPanel"));
        world.RunUntil(() => !world.IsOpen("LoadingPanel"));

        ElementResultPanel.Show(true);
        ElementResultPanel.Instance!.OnClickToTryAgain();
        world.RunUntil(() => world.IsOpen("ElementChallengePanel") && !world.IsOpen("LoadingPanel"));
        world.Run(30);
        Assert.True(world.IsOpen("GuidePanel"));
        world.Tap(Key.Space);
        world.Run(2);
        Assert.False(world.IsOpen("ElementChallengePanel"));
    }

    [Fact]
    public void An_element_trial_costs_stamina_and_pays_the_displayed_rewards()
    {
        using var world = new ScreensWorld();
        ElementChallengePanel.Show();
        Store.UseItemCount(Stamina, Store.GetItemCount(Stamina) - 14);
        Trial.OnClickStartGame();
        Assert.Equal("体力不足，请补充体力", Assert.Single(world.Tips));
        Assert.Equal(14, Store.GetItemCount(Stamina));

        Store.AddItemCount(Stamina, 1);
        var rewardItems = Trial.rewardItem.Where(slot => slot.Object.ActiveSelf).Select(slot => slot.itemID).ToArray();
        Trial.OnClickStartGame();
        Assert.Equal(0, Store.GetItemCount(Stamina));
        Assert.True(world.IsOpen("LoadingPanel"));
        Assert.Contains(world.Profile.selectChapterI, Trial.eleItems[6].levelIndex);
        world.RunUntil(() => !world.IsOpen("LoadingPanel"));

        var before = rewardItems.ToDictionary(item => item, Store.GetItemCount);
        ElementResultPanel.Show(true);
        Assert.Equal(rewardItems, ElementResultPanel.Instance!.succseeReward.Where(slot => slot.Object.ActiveSelf).Select(slot => slot.itemID));
        Assert.All(rewardItems, item => Assert.True(Store.GetItemCount(item) > before[item]));
        ElementResultPanel.Instance.OnClickToTryAgain();
        world.RunUntil(() => world.IsOpen("ElementChallengePanel") && !world.IsOpen("LoadingPanel"));
    }
}
