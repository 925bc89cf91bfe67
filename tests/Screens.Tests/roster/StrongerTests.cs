namespace Game.Tests;

public sealed class StrongerTests
{
    [Fact]
    public void Back_closes_one_screen_at_a_time()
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
    public void Back_from_a_way_to_get_stronger_returns_to_the_defeat_screen()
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
    public void The_first_visit_shows_a_hint_at_the_last_available_way()
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 6;
        world.Profile.guideLevelCard = StrongerTutorial.ChooseWay;
        StrongerPanel.Show(false);

        world.RunUntil(() => world.IsOpen("GuidePanel"));
        world.Run(60);
        world.SetKey(Key.Space, true);
        world.Run(2);
        world.SetKey(Key.Space, false);
        world.Run(2);

        Assert.Equal(StrongerTutorial.Done, world.Profile.guideLevelCard);
        Assert.False(world.IsOpen("StrongerPanel"));
    }

    [Fact]
    public void A_full_deck_without_better_cards_can_still_be_upgraded()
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

        PressGoldButtons(world, 2);

        Assert.True(Assert.Single(world.Profile.GetEquipedCard()[hero]).level > 1);
    }

    [Fact]
    public void A_hero_with_enough_pieces_can_be_upgraded_even_if_no_skill_can()
    {
        using var world = new ScreensWorld();
        UDataSupport.Instance.AddItemCount(Luce, 1);
        world.Profile.curPlayerI = world.Profile.GetPlayerIndex(Luce);
        Assert.False(StrongerItem.CanGrow);
        UDataSupport.Instance.AddItemCount(world.Profile.GetPlayerPieceId(Luce), 50);
        Assert.True(StrongerItem.CanGrow);
        var power = world.Profile.GetPower(Luce);

        // From the list to the skills, to the attributes, and up.
        PressGoldButtons(world, 3);

        Assert.True(world.Profile.GetPower(Luce) > power);
    }

    [Fact]
    public void A_device_with_more_stars_is_a_way_to_get_stronger()
    {
        using var world = new ScreensWorld();
        const int oneStarHelmet = 700, fiveStarHelmet = 704;
        world.Profile.savePassChapterI = FeatureUnlocks.DevicesStage;
        UDataSupport.Instance.UpgradeItemLevel((int)ItemIdEnum.角色等级, 5);
        UDataSupport.Instance.AddItemCount(oneStarHelmet, 1);
        world.Profile.devices[0] = new Device(oneStarHelmet, 0);
        Assert.False(StrongerItem.CanGrow);
        UDataSupport.Instance.AddItemCount(fiveStarHelmet, 1);
        Assert.True(StrongerItem.CanGrow);
    }

    /// <summary>Opens the list, then presses the key of the gold buttons.</summary>
    private static void PressGoldButtons(ScreensWorld world, int presses)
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
