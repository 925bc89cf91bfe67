namespace Game.Tests;

public sealed class RewardTests
{
    [Theory]
    [InlineData(2, 5000, "X5000", false, "")]
    [InlineData(1, 0, "", false, "")]
    [InlineData(105, 1, "X1", false, "")]
    [InlineData(405, 3, "X3", true, "")]
    [InlineData(500, 1, "X1", false, "UI_main_rank")]
    [InlineData(550, 20, "X20", true, "UI_main_rank")]
    [InlineData(635, 2, "X2", true, "")]
    public void A_reward_icon_shows_the_item_and_its_count(int itemId, int count, string label, bool isPiece, string badge)
    {
        using var world = new ScreensWorld();
        var icon = Content.Template("Widgets/RewardItem")!.Copy(Canvas.Create("Screen").Transform).Get<RewardItem>()!;

        icon.Init(new RewardAttr(itemId, count), "", true);

        var row = UDataManager.GetValueById<UDataItem>(itemId is 405 ? 105 : itemId)!;
        var isSmall = itemId is 1 or 2 or 105 or 405;
        Assert.Equal(Content.Sprite(isSmall ? row.smallIcon : row.icon), icon.img_item.sprite);
        Assert.Equal(label != "", icon.txt_num!.Object.ActiveSelf);
        if (label != "") Assert.Equal(label, icon.txt_num.text);
        Assert.Equal(isPiece, icon.img_fragment!.Object.ActiveSelf);
        Assert.Equal(badge != "", icon.img_grade!.Object.ActiveSelf);
    }

    [Fact]
    public void A_random_card_reward_shows_one_of_the_matching_cards()
    {
        using var world = new ScreensWorld();
        var icon = Content.Template("Widgets/RewardItem")!.Copy(Canvas.Create("Screen").Transform).Get<RewardItem>()!;
        var offer = new MedalAttr { reward = { whichWayToItem = WhichWayToItem.使用卡牌或碎片, minNum = 3, maxNum = 4, useFragment = true } };
        offer.reward.cardStar = CardStar.三星;
        offer.reward.cardAttr = CardAndSlotAttr.火;
        var (item, count) = (0, 0);

        icon.Init(offer, ref item, ref count, "", 81);
        Assert.Contains(item, world.Profile.GetCardFitCondition(CardStar.三星, CardAndSlotAttr.火, true, false));
        Assert.Equal(3, count);
        Assert.Equal("X3", icon.txt_num!.text);
        Assert.Equal(item, icon._itemid);
        Assert.True(icon.img_fragment!.Object.ActiveSelf);

        offer.reward.cardStar = CardStar.一星;
        offer.reward.isFlashCard = true;
        var before = item;
        icon.Init(offer, ref item, ref count, "", 81);
        Assert.Equal(before, item);
        Assert.Equal(3, count);
    }

    /// <summary>Counts stay masked in an array, but not in a list.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Masked_counts_are_decoded_for_display(bool isList)
    {
        using var world = new ScreensWorld();
        var reward = new RewardAttr(2, MethodExtension.Encode(70));
        var maskedCount = reward.num;
        var wasOpen = true;
        void OnClosed() => wasOpen = world.IsOpen("GetNewPanel");

        if (isList) GetNewPanel.Show(new List<RewardAttr> { reward }, true, OnClosed);
        else GetNewPanel.Show(new[] { reward }, true, OnClosed);
        var icons = GetNewPanel.Instance!.rewardItemParent.Object.GetAllInChildren<RewardItem>();
        Assert.Equal("X70", Assert.Single(icons).txt_num!.text);
        Assert.Equal(isList ? 70 : maskedCount, reward.num);

        world.Screens.PanelReturn();
        Assert.False(wasOpen);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(40)]
    public void Any_number_of_rewards_leaves_the_button_visible(int count)
    {
        using var world = new ScreensWorld();

        GetNewPanel.Show(Enumerable.Repeat(new RewardAttr(2, 5), count).ToArray(), null);
        world.Run(2);

        var icons = (UIRect)GetNewPanel.Instance!.rewardItemParent;
        var button = GetNewPanel.Instance.Object.GetAllInChildren<UButton>()[^1].Rect!;
        Assert.True(icons.TransformPoint(new(icons.Min, 0)).Y > button.TransformPoint(new(button.Max, 0)).Y);
    }

    [Theory]
    [InlineData(Luce, 1, 0)]
    [InlineData(Essence, 0, 1)]
    public void A_hero_reward_is_shown_as_a_model_and_others_as_icons(int itemId, int models, int icons)
    {
        using var world = new ScreensWorld();

        GetNewPanel.Show(2, itemId, null);

        var panel = GetNewPanel.Instance!;
        Assert.Equal((models, icons), (panel.modelItem.dir_uiModel.Count, panel.rewardItemParent.ChildCount));
    }

    [Fact]
    public void Pressing_a_reward_shows_its_description()
    {
        using var world = new ScreensWorld();
        GetNewPanel.Show(new[] { new RewardAttr(1, 5), new RewardAttr(Essence, 1) }, null);
        world.Run(30);

        world.Click(GetNewPanel.Instance!.rewardItemParent.Children[1]);
        Assert.Equal(UDataSupport.Instance.GetItemName(Essence), ItemDetailPanel.Instance?.txt_name.text);

        world.Tap(Key.Escape);
        world.Run(20);
        Assert.Equal((true, false), (world.IsOpen("GetNewPanel"), world.IsOpen("ItemDetailPanel")));
    }

    [Fact]
    public void A_reward_pop_up_without_rewards_logs_an_error_and_closes()
    {
        using var world = new ScreensWorld();

        GetNewPanel.Show(new List<RewardAttr>(), () => Assert.Fail("nothing was shown"));

        Assert.Contains("参数有误", Assert.Single(world.Errors));
        world.Errors.Clear();
        Assert.False(world.IsOpen("GetNewPanel"));
    }
}
