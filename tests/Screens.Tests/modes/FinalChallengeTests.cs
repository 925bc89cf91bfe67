namespace Game.Tests;

public sealed class FinalChallengeTests
{
    private const int Points = (int)ItemIdEnum.终极挑战点;

    private static FinalChallengeSelectPanel LevelScreen => FinalChallengeSelectPanel.Instance!;
    private static DelayedHotkey FightHotkey => FinalChallengeSelectRolePanel.Instance!.btn_fight.Get<DelayedHotkey>()!;
    private static UDataSupport Store => UDataSupport.Instance;

    [Fact]
    public void Only_the_next_level_of_the_final_challenge_can_be_selected()
    {
        using var world = new ScreensWorld();
        world.Profile.saveFinalChallengeI = 4;
        FinalChallengeSelectPanel.Show();
        Assert.Equal((5, 5), (world.Profile.selectFinalChallengeI, LevelScreen.roads.Count(road => road.Object.ActiveSelf)));
        Assert.Contains(world.Profile.selectChapterI, (int[])[4, 5, 6]);
        LevelScreen.levelArrary[3].OnClick();
        Assert.Equal("关卡已通过", world.Tips[^1]);
        LevelScreen.levelArrary[7].OnClick();
        Assert.Equal("关卡未解锁", world.Tips[^1]);
        LevelScreen.levelArrary[5].OnClick();
        Assert.True(world.IsOpen("FinalChallengeSelectRolePanel"));
    }

    [Fact]
    public void Dead_heroes_stay_dead_and_each_won_level_pays_its_reward()
    {
        using var world = new ScreensWorld();
        Store.AddItemCount(world.Profile.FinalChallengeRoleId, 1);
        FinalChallengeSelectPanel.Show();
        world.Profile.RivalPlayerList = [world.Profile.FinalChallengeRoleId];
        LevelScreen.OnClickStartGame();
        FinalChallengeSelectRolePanel.Instance!.OnClickConfirm();
        Assert.Equal("当前人物已死亡", world.Tips[^1]);
        Assert.True(world.IsOpen("FinalChallengeSelectRolePanel"));
        Assert.False(FightHotkey.Enabled, "gold for a fallen hero");

        world.Profile.RivalPlayerList = [];
        FinalChallengeSelectRolePanel.Instance.Refresh();
        Assert.True(FightHotkey.Enabled);
        world.Profile.curPlayerI = world.Profile.GetPlayerIndex(Reka);
        FinalChallengeSelectRolePanel.Instance.OnClickConfirm();
        Assert.Equal(world.Profile.FinalChallengeRoleId, (int)world.Profile.CurPlayerId);
        world.RunUntil(() => !world.IsOpen("LoadingPanel"));
        Assert.False(world.IsOpen("FinalChallengeSelectPanel"));
        // The fight lasts past midnight: it is paid, and the new day still begins with the first level.
        ((FixedClock)Time.Clock).Advance(24 * 3600);
        FinalChallengeResultPanel.Show(false);
        Assert.True(FinalChallengeResultPanel.Instance!.obj_failed.ActiveSelf);
        FinalChallengeResultPanel.Show(true);
        Assert.Equal((-1, 35), (world.Profile.saveFinalChallengeI, Store.GetItemCount(Points)));
        FinalChallengeResultPanel.Instance.OnClickBack();
        world.RunUntil(() => world.IsOpen("FinalChallengeSelectPanel") && !world.IsOpen("LoadingPanel"));
        Assert.Equal(0, world.Profile.selectFinalChallengeI);
    }

    [Fact]
    public void A_click_spends_a_revival_stone_but_the_space_bar_does_not()
    {
        using var world = new ScreensWorld();
        var (hero, stone) = (world.Profile.FinalChallengeRoleId, (int)ItemIdEnum.复活石);
        Store.AddItemCount(hero, 1);
        Store.AddItemCount(stone, 1);
        world.Profile.RivalPlayerList = [hero];
        FinalChallengeSelectRolePanel.Show();
        World.All<FinalChallengeHeadIcon>().Find(static icon => icon.rivalObj.ActiveInTree)!.OnClikRivalPlayer();
        world.Run(30);

        world.Tap(Engine.Key.Space);
        world.Run(5);

        Assert.True(world.IsOpen("FinalChallengeTipPanel"));
        Assert.Equal(1, Store.GetItemCount(stone));

        FinalChallengeTipPanel.Instance!.OnClickConfirm();

        Assert.False(world.IsOpen("FinalChallengeTipPanel"));
        Assert.Equal(0, Store.GetItemCount(stone));
        Assert.Empty(world.Profile.RivalPlayerList);
    }

    [Fact]
    public void Three_boxes_can_be_opened_per_day()
    {
        using var world = new ScreensWorld();
        Store.AddItemCount(Points, 5000);
        FinalChallengeShopPanel.Show();
        for (var i = 0; i < 2; i++) FinalChallengeShopPanel.Instance!.OnClickBuyBox(0);
        Assert.Equal((1, 4500), (FinalBoxes.TodayRemoveCount, Store.GetItemCount(Points)));
        for (var i = 0; i < 3; i++)
        {
            world.RunUntil(() => world.IsOpen("GetNewPanel"));
            GetNewPanel.Instance!.OnClose();
            FinalChallengeShopPanel.Instance!.OnClickBuyBox(0);
        }
        Assert.Equal(3, FinalBoxes.TodayRemoveCount);
        Assert.Equal(3500, Store.GetItemCount(Points));
        Assert.Equal("今日次数已用完", world.Tips[^1]);
        Assert.Equal("今天还能换0次", FinalChallengeShopPanel.Instance!.buyCountText.text);
    }
}
