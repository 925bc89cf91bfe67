namespace Game.Tests;

public sealed class TeamStageTests
{
    private static EquipLevelShowPanel TeamScreen => EquipLevelShowPanel.Instance!;
    private static UDataSupport Store => UDataSupport.Instance;

    [Fact]
    public void Team_battles_count_when_they_start_not_when_searching()
    {
        using var world = new ScreensWorld();
        EquipLevelShowPanel.Show();
        TeamScreen.OnClickSearchAider();
        SearchAiderPanel.Instance!.OnClose();
        world.Run(300);
        Assert.Equal(0, world.Profile.EquipLevelTime);
        Assert.True(world.IsOpen("EquipLevelShowPanel"));

        for (var battles = 1; battles <= 3; battles++)
        {
            TeamScreen.OnClickSearchAider();
            // A second press must not start a second battle.
            TeamScreen.OnClickSearchAider();
            world.RunUntil(() => world.IsOpen("LoadingPanel"));
            world.RunUntil(() => !world.IsOpen("LoadingPanel"));
            world.Run(60);
            Assert.Equal(battles, world.Profile.EquipLevelTime);
            EquipLevelShowPanel.Show();
            Assert.EndsWith($"{3 - battles}/3", TeamScreen.RemindNumTxt.text);
        }
        TeamScreen.OnClickSearchAider();
        Assert.False(world.IsOpen("SearchAiderPanel"));
        Assert.Equal("今日次数已用完", world.Tips[^1]);
    }

    [Fact]
    public void The_ally_of_a_team_battle_attacks_by_himself()
    {
        using var world = new ScreensWorld();
        EquipLevelShowPanel.Show();
        TeamScreen.OnClickSearchAider();
        world.RunUntil(() => GameControl.Instance?.aidPlayer != null);
        // The boss enters once the hero has gone ahead.
        world.SetKey(Key.D, true);
        world.RunUntil(() => GameControl.Instance!.aidPlayer!.StateType == PlayerStateType.Attack);
        world.RunUntil(() => LevelGoalManager.Instance!.gameResultData.aiderDamage > 0);
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void A_new_leader_moves_the_former_one_to_the_second_slot()
    {
        using var world = new ScreensWorld();
        foreach (var hero in (int[])[Luce, Sael, Vess]) Store.AddItemCount(hero, 1);
        world.Profile.SaveSelectRoleTeamIds([new PVPRoleId(0, Luce, 0), new PVPRoleId(1, Sael, 0)]);
        EquipLevelShowPanel.Show();
        world.Profile.curPlayerI = world.Profile.GetPlayerIndex(Vess);
        TeamScreen.team.SelectHero(Vess);
        Assert.Equal([Vess, Luce], world.Profile.GetSelectRoleTeamIds().Select(member => member.roleId));
        Assert.Equal(Vess, TeamScreen.hero.curUIModelId);
    }

    [Fact]
    public void The_team_screen_opens_with_the_first_boss()
    {
        using var world = new ScreensWorld();
        Store.UpgradeItemLevel(PlayerLevel, 45);
        EquipLevelShowPanel.Show();
        TeamScreen.OnClickEquipLevel(TeamScreen.equipLevelInfos[2]);
        TeamScreen.OnClose();
        EquipLevelShowPanel.Show();
        Assert.Equal(TeamScreen.equipLevelInfos[0], TeamScreen.selectItem);
    }

    [Fact]
    public void The_player_gets_only_his_own_drops()
    {
        using var world = new ScreensWorld();
        EquipLevelShowPanel.Show();
        Assert.Contains(TeamScreen.rewardItems, static item => (item.itemID, item.txt_num!.text) == (Iron, "X5"));
        TeamScreen.OnClickSearchAider();
        var iron = Store.GetItemCount(Iron);
        EquipResultPanel.Show(false);
        Assert.Equal(iron, Store.GetItemCount(Iron));
        EquipResultPanel.Show(true);
        Assert.Equal(iron + 5, Store.GetItemCount(Iron));
        Assert.True(EquipResultPanel.Instance!.aiderRewards[0].Object.ActiveSelf);
    }

    [Theory]
    [InlineData(0, 0, false, false)]
    [InlineData(5, 5, true, true)]
    [InlineData(0, 5, false, true)]
    public void The_result_marks_the_hero_with_the_most_damage(float playerDamage, float aiderDamage, bool isPlayerBest, bool isAiderBest)
    {
        using var world = new ScreensWorld();
        EquipLevelShowPanel.Show();
        TeamScreen.OnClickSearchAider();
        var resultData = LevelGoalManager.Instance!.gameResultData;
        resultData.playerDamage = playerDamage;
        resultData.aiderDamage = aiderDamage;
        EquipResultPanel.Show(false);
        var result = EquipResultPanel.Instance!;
        Assert.Equal((isPlayerBest, isAiderBest), (result.playerBestObj.ActiveSelf, result.aiderBestObj.ActiveSelf));
    }
}
