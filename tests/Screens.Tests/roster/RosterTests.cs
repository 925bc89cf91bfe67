namespace Game.Tests;

public sealed class RosterTests
{
    private static RoleChangePanel Roster => RoleChangePanel.Instance!;
    private static UDataSupport Store => UDataSupport.Instance;

    [Fact]
    public void A_hero_unlocked_with_pieces_can_be_chosen()
    {
        using var world = new ScreensWorld();
        RoleChangePanel.Show();
        Roster.OnClickToSelectRole(0);
        Assert.Equal(Luce, Roster.roleId);
        Roster.OnClickStartGame();
        Assert.Equal("当前角色未拥有", Assert.Single(world.Tips));

        Roster.OnClickToBuyByFragment();
        Assert.Equal(0, Store.GetItemCount(Luce));
        Store.AddItemCount(LucePieces, 30);
        Assert.True(Roster.obj_pieceComposeRedPoint.ActiveSelf);
        Roster.OnClickToBuyByFragment();

        Assert.Equal((1, 10), (Store.GetItemCount(Luce), Store.GetItemCount(LucePieces)));
        world.RunUntil(() => world.IsOpen("GetNewPanel"));
        GetNewPanel.Instance!.OnClose();
        Roster.OnClickToUpLv();
        Assert.Equal((true, false), (world.IsOpen("LumaronUpgradePanel"), world.IsOpen("RoleChangePanel")));
        LumaronUpgradePanel.Instance!.OnClose();
        Roster.OnClickStartGame();
        Assert.True(world.IsOpen("SelectRolePanel"));
        Assert.Equal(Luce, SelectRolePanel.Instance!.roleId);
    }

    [Fact]
    public void The_arrows_cycle_through_all_heroes_and_Back_selects_an_owned_one()
    {
        using var world = new ScreensWorld();
        RoleChangePanel.Show();
        Roster.OnClickToSelectRole(0);

        Roster.OnClickToPre();
        Assert.Equal((23, 1008), (world.Profile.curPlayerI, Roster.roleId));
        Roster.OnClickToNext();
        Assert.Equal(0, world.Profile.curPlayerI);
        CurrencyPanel.Instance!.OnClose();

        Assert.Equal(Reka, SelectRolePanel.Instance!.roleId);
        Assert.False(world.IsOpen("RoleChangePanel"));
        Assert.False(UIModelSceneManager.Instance!.ui_effect.ActiveSelf);
    }

    [Fact]
    public void Every_hero_has_a_portrait_and_shows_only_valid_prices()
    {
        using var world = new ScreensWorld();
        RoleChangePanel.Show();

        for (var i = 0; i < 24; i++)
        {
            Roster.OnClickToNext();
            var price = HeroPrice.Of(Roster.roleId);
            var isOwned = Store.GetItemCount(Roster.roleId) > 0;
            Assert.Equal(!isOwned && price?.priceInFragments is { Count: > 0 }, Roster.unlockBtn.ActiveSelf);
            Assert.Equal(isOwned, Roster.upLvBtn.ActiveSelf);
            Assert.Single(Roster.playerItems, head => head.roleHeadSelected.Object.ActiveSelf && head.index == world.Profile.curPlayerI);
        }
        Assert.Empty(world.Errors);
    }

    /// <summary>Whether the entrance is skipped or the screen closed, music and currency bar are restored.</summary>
    [Fact]
    public void A_new_champion_is_introduced_by_a_camera_move_without_other_screens()
    {
        using var world = new ScreensWorld();
        var music = SoundManager.self.bgAS;
        RoleChangePanel.Show();
        var fullVolume = music.volume;
        SelectHero(510);
        Assert.False(world.IsOpen("CurrencyPanel"));
        Assert.True(music.volume < fullVolume);
        world.RunUntil(() => Roster.uiComeShow.ActiveSelf);
        Store.AddItemCount((int)ItemIdEnum.能量, 1);
        Assert.False(Roster.uiComeHide.ActiveSelf);

        Roster.OnClickToShowModelAnim();
        Roster.OnClickToShowModelAnim();
        world.RunUntil(() => Roster.uiComeHide.ActiveSelf);
        Assert.True(world.IsOpen("CurrencyPanel"));
        Assert.Equal(fullVolume, music.volume);

        ShopPanel.Show(ShopPanel.Diamonds);
        ShopPanel.Instance!.OnClose();
        world.Run(10);
        Assert.True(Roster.uiComeHide.ActiveSelf);

        SelectHero(TavelosHero);
        Roster.OnClose();
        Assert.True(world.IsOpen("CurrencyPanel"));
        Assert.Equal(fullVolume, music.volume);

        void SelectHero(int hero)
        {
            Roster.OnClickToSelectRole(world.Profile.GetPlayerIndex(hero));
            world.RunUntil(() => !Roster.uiComeHide.ActiveSelf);
        }
    }
}
