namespace Game.Tests;

public sealed class NicknameTests
{
    private static CreatePvpNickName Dialog => SelectRolePanel.Instance!.creatNamePanel;

    [Theory]
    [InlineData("灯湾守夜人", true)]
    [InlineData("灯湾的守夜人", false)]
    [InlineData("灯", true)]
    [InlineData("a", false)]
    [InlineData("ab", true)]
    [InlineData("abcdefghij12345", true)]
    [InlineData("a b", false)]
    [InlineData("a,b", false)]
    [InlineData("灯😀", false)]
    [InlineData("", false)]
    [InlineData("Taken", false)]
    public void Names_are_limited_in_length_and_characters(string name, bool isValid)
    {
        using var world = new ScreensWorld();
        world.Profile.PVPName = "Taken";

        Assert.Equal(isValid, Nickname.FindError(name) == null);
    }

    /// <summary>The hint for the summoning hall, and that for a newly unlocked entrance.</summary>
    [Theory]
    [InlineData(-1, FirstHeroTutorial.Summon)]
    [InlineData(6, FirstHeroTutorial.Done)]
    public void Hints_wait_until_the_player_has_a_name(int passedLevel, int step)
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = passedLevel;
        world.Profile.guidePickCard = step;
        SelectRolePanel.Show();
        SelectRolePanel.Instance!.OnClickToShowRoleInfo();
        UDataSupport.Instance.AddItemCount((int)ItemIdEnum.金币, 1);
        world.Run(10);
        Assert.False(world.IsOpen("GuidePanel"));

        Dialog.OnClickToCreate();
        world.Run(10);
        Assert.True(world.IsOpen("GuidePanel"));
    }

    [Fact]
    public void Space_accepts_the_suggested_name()
    {
        using var world = new ScreensWorld();
        SelectRolePanel.Show();
        SelectRolePanel.Instance!.OnClickToShowRoleInfo();
        var name = Dialog.input_nickName.Value;
        world.Run(20);

        Input.FeedKey(Key.Space, true);
        Input.FeedText(" ");
        Input.FeedKey(Key.Space, false);
        world.Run(5);

        Assert.Equal(name, world.Profile.PVPName);
        Assert.False(Dialog.Object.ActiveSelf);
    }

    [Fact]
    public void A_player_named_in_the_lobby_begins_ranked_fights_with_the_starting_score()
    {
        using var world = new ScreensWorld();
        SelectRolePanel.Show();
        SelectRolePanel.Instance!.OnClickToShowRoleInfo();
        Dialog.OnClickToCreate();
        world.Run(5);

        PVPPreparePanel.Show(false);
        world.RunUntil(static () => PVPPreparePanel.Instance!.obj_startBtn.ActiveSelf);
        world.Run(5);

        Assert.Equal(1000, RankedScore.Current);
    }

    [Fact]
    public void A_player_without_a_name_gets_one_before_the_first_fight_with_others()
    {
        using var world = new ScreensWorld();
        PVPSelectPanel.Show();
        var dialog = PVPSelectPanel.Instance!.createPvpNickName;
        Assert.True(dialog.Object.ActiveSelf);

        dialog.OnClickToCreate();
        world.Run(5);

        Assert.Equal((false, true), (dialog.Object.ActiveSelf, world.IsOpen("PVPSelectPanel")));
    }

    [Fact]
    public void The_first_name_is_free_and_a_new_one_costs_a_rename_card()
    {
        using var world = new ScreensWorld();
        SelectRolePanel.Show();
        SelectRolePanel.Instance!.OnClickToShowRoleInfo();
        Dialog.OnClickToGoBack();
        Assert.True(Dialog.Object.ActiveSelf);

        EnterName(" 灯湾 ");
        Assert.Equal("灯湾", SelectRolePanel.Instance.playerName.text);
        Assert.False(Dialog.Object.ActiveSelf);

        world.Profile.PVPTotalTimes = 3;
        UDataSupport.Instance.AddItemCount(77, 1);
        var cards = UDataSupport.Instance.GetItemCount(77);
        SelectRolePanel.Instance.OnClickToShowRoleInfo();
        SelectRolePanel.Instance.roleInfoPanel.OnClickToChangeName();
        EnterName("Lantern");
        Assert.Equal("Lantern", world.Profile.PVPName);
        Assert.Equal(cards - 1, UDataSupport.Instance.GetItemCount(77));
        Assert.Equal(3, world.Profile.PVPTotalTimes);
        Assert.Equal("Lantern", SelectRolePanel.Instance.roleInfoPanel.name!.text);
        Assert.Empty(world.Errors);

        void EnterName(string name)
        {
            Dialog.input_nickName.Value = name;
            Dialog.OnClickToCreate();
            world.Run(5);
        }
    }
}
