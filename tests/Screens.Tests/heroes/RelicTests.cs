using static Game.Tests.GrowingHero;

namespace Game.Tests;

public sealed class RelicTests
{
    private const int Sword = 10, Saw = 11, FirstNode = 20, SecondNode = 21;

    [Fact]
    public void A_relic_unlocks_with_progress_when_the_screen_is_opened()
    {
        using var hero = new GrowingHero();
        hero.World.Profile.savePassChapterI = 15;
        HolySelectPanel.Show(null);
        var list = HolySelectPanel.Instance!;
        Assert.False(list.isUnLock);
        Assert.Equal(0, Store.GetItemCount(Sword));

        hero.World.Profile.savePassChapterI = 16;
        list.RefreshPanel();
        Assert.True(list.isUnLock);
        Assert.Equal(1, Store.GetItemCount(Sword));
        Assert.Equal(1, Store.GetItemCount(FirstNode));
        Assert.Equal("已激活点数:0", list.txt_activePoint.text);

        Store.UpgradeItemLevel(PlayerLevel, 21);
        list.SetCurHolyItem((ItemIdEnum)Saw);
        Assert.Equal(0, Store.GetItemCount(Saw));
        list.OnClickToHolyUplvPanel();
        Assert.Equal("未解锁", Assert.Single(hero.World.Tips));
        Store.UpgradeItemLevel(PlayerLevel, 22);
        list.SetCurHolyItem((ItemIdEnum)Saw);
        Assert.Equal(1, Store.GetItemCount(Saw));
        Assert.Empty(hero.World.Errors);
    }

    [Fact]
    public void The_fifth_level_of_a_node_unlocks_the_next_one()
    {
        using var hero = new GrowingHero();
        hero.World.Profile.savePassChapterI = 17;
        Store.AddItemCount(Jade, 1000);
        Store.AddItemCount(EnergyCrystal, 1000);
        HolySelectPanel.Show(null);
        HolySelectPanel.Instance!.OnClickToHolyUplvPanel();
        var screen = HolyUpgradePanel.Instance!;
        var nodes = screen.holyItems[0].holyPoints;
        nodes[1].OnClickHolyPoint();
        Assert.Equal("前一个节点需要升到5级", Assert.Single(hero.World.Tips));

        nodes[0].OnClickHolyPoint();
        Store.UseCoin(Store.CoinCount);
        screen.OnClickToUpLv();
        Assert.Equal((0, 2), (Store.GetItemLevel(FirstNode), screen.notEnoughItemId));
        Assert.StartsWith("还差金币", hero.World.Tips[^1]);

        Store.AddCoin(1000000);
        var power = hero.World.Profile.GetPower(Hero);
        for (var level = 1; level <= 5; level++)
        {
            Assert.Equal(0, Store.GetItemCount(SecondNode));
            screen.OnClickToUpLv();
            Assert.Equal(level, Store.GetItemLevel(FirstNode));
        }
        Assert.Equal(1, Store.GetItemCount(SecondNode));
        Assert.Equal([SecondNode], hero.World.Profile.dir_holyId_holyPointId_canLvUp[Sword]);
        Assert.False(screen.upLvBtn.ActiveSelf);
        Assert.True(hero.World.Profile.GetPower(Hero) > power);
        Assert.Empty(hero.World.Errors);
    }

    [Fact]
    public void Crystals_won_on_other_screens_are_shown_on_return()
    {
        using var hero = new GrowingHero();
        hero.World.Profile.savePassChapterI = 17;
        HolySelectPanel.Show(null);
        HolySelectPanel.Instance!.OnClickToHolyUplvPanel();
        var screen = HolyUpgradePanel.Instance!;
        screen.holyItems[0].holyPoints[0].OnClickHolyPoint();

        UPanelManager.Instance!.HideFullScreens();
        hero.World.Profile.gameMode = GameMode.水晶;
        ResLevelPreparPanel.Show();
        Store.AddItemCount(EnergyCrystal, 77 - Store.GetItemCount(EnergyCrystal));
        ResLevelPreparPanel.Instance!.OnClose();

        Assert.True(hero.World.IsOpen(nameof(HolyUpgradePanel)));
        Assert.Equal("77", screen.txt_energyStone.text);
        Assert.Contains(screen.needs, need => need.txt_num.text.Contains("77"));
    }

    [Fact]
    public void Pressing_the_key_for_the_next_step_closes_the_hint_for_the_back_button()
    {
        using var hero = new GrowingHero();
        hero.World.Profile.savePassChapterI = 16;
        hero.World.Profile.guideHolyUpLv = RelicTutorial.LeaveRelics;
        HolySelectPanel.Show(null);
        hero.World.Run(30);
        Assert.True(hero.World.IsOpen("GuidePanel"));

        Input.FeedKey(Key.Space, true);
        Input.FeedKey(Key.Space, false);
        hero.World.Run(10);

        Assert.Equal((true, false), (hero.World.IsOpen("HolyUpgradePanel"), hero.World.IsOpen("GuidePanel")));
        Assert.Equal(RelicTutorial.Done, hero.World.Profile.guideHolyUpLv);
    }
}
