namespace Game.Tests;

public sealed class StrongerTests
{
    [Fact]
    public void Each_way_back_leads_one_screen_down()
    {
        using var world = new ScreensWorld();
        world.Screens.HidePanel<MainPanel>();
        SelectLevelPanel.Show();
        CurrencyPanel.Show();
        StrongerPanel.Show(false);
        StrongerPanel.Instance!.items[0].OnClickToStronger();
        Assert.Equal((true, false), (world.IsOpen("LumaronUpgradePanel"), world.IsOpen("StrongerPanel")));

        UDataSupport.Instance.UpgradeItemLevel(LumaronUpgradePanel.Instance!.roleQualityId, 3);
        LumaronUpgradePanel.Instance.OnClose();
        Assert.Equal((true, true), (world.IsOpen("StrongerPanel"), world.IsOpen("CurrencyPanel")));
        Assert.Equal(Texts.Of(world.Profile.GetPower((int)world.Profile.CurPlayerId)), StrongerPanel.Instance.txt_fight.text);

        CurrencyPanel.Instance!.OnClose();
        world.RunUntil(() => !world.IsOpen("StrongerPanel"));
        Assert.True(world.IsOpen("SelectLevelPanel"));
    }

    [Fact]
    public void From_the_ways_on_a_lost_battle_he_comes_back_to_it()
    {
        using var world = new ScreensWorld();
        world.Profile.gameMode = GameMode.BOSS;
        BossResultPanel.Show(false);
        BossResultPanel.Instance!.items[0].OnClickToStronger();
        Assert.False(world.IsOpen("BossResultPanel"));
        LumaronUpgradePanel.Instance!.OnClose();
        Assert.Equal((true, false), (world.IsOpen("BossResultPanel"), world.IsOpen("StrongerPanel")));
    }

    /// <summary>The packs at the end of the list are shown only where money can be charged.</summary>
    [Fact]
    public void The_first_look_at_the_ways_points_at_the_last_one_there_is_and_its_key_takes_it()
    {
        using var world = new ScreensWorld();
        (world.Profile.savePassChapterI, world.Profile.guideLevelCard) = (6, 1);
        StrongerPanel.Show(false);

        world.RunUntil(() => world.IsOpen("GuidePanel"));
        world.Run(60);
        world.Press(Key.Space, true);
        world.Run(2);
        world.Press(Key.Space, false);
        world.Run(2);

        Assert.Equal((2, false), (world.Profile.guideLevelCard, world.IsOpen("StrongerPanel")));
    }

    [Fact]
    public void A_full_deck_without_a_better_card_can_still_be_fed()
    {
        using var world = new ScreensWorld();
        var hero = (int)world.Profile.CurPlayerId;
        world.Profile.savePassChapterI = 7;
        UDataSupport.Instance.AddItemCount(130, 1);
        world.Profile.SetCardEquiped(hero, 130, 0, 0, false);
        world.Profile.isGetNewCard = false;
        Assert.False(StrongerItem.CanGrow);
        UDataSupport.Instance.AddItemCount((int)ItemIdEnum.小经验书, 1);
        Assert.True(StrongerItem.CanGrow);

        FollowTheGoldButtons(world, 2);

        Assert.True(Assert.Single(world.Profile.GetEquipedCard()[hero]).level > 1);
    }

    [Fact]
    public void A_hero_with_enough_pieces_can_be_upgraded_though_no_skill_can_be_trained()
    {
        using var world = new ScreensWorld();
        var hero = (int)ItemIdEnum.斐恩琉瑟;
        UDataSupport.Instance.AddItemCount(hero, 1);
        world.Profile.curPlayerI = world.Profile.GetPlayerIndex(hero);
        Assert.False(StrongerItem.CanGrow);
        UDataSupport.Instance.AddItemCount(world.Profile.GetPlayerPieceId(hero), 50);
        Assert.True(StrongerItem.CanGrow);
        var power = world.Profile.GetPower(hero);

        // From the list to the skills, to the attributes, and up.
        FollowTheGoldButtons(world, 3);

        Assert.True(world.Profile.GetPower(hero) > power);
    }

    /// <summary>Opens the list, then presses the key of the gold buttons.</summary>
    private static void FollowTheGoldButtons(ScreensWorld world, int presses)
    {
        StrongerPanel.Show(false);
        for (; presses > 0; presses--)
        {
            world.Run(60);
            world.Tap(Key.Space);
        }
        world.Run(2);
    }
}
