using System.Numerics;

namespace Game.Tests;

public sealed class BagTests : IDisposable
{
    private const int FiveStarPiece = 462, FiveStarCard = 162, WildPiece = 222, RunePiece = 634, HeroPiece = 1054;

    private readonly ScreensWorld world = new();

    private static UDataSupport Store => UDataSupport.Instance;
    private static PackagePanel Bag => PackagePanel.Instance!;

    public void Dispose() => world.Dispose();

    /// <summary>A card needs 45 pieces. Wild pieces can replace missing ones, up to half.</summary>
    [Theory]
    [InlineData(45, 0, 0, 0)]
    [InlineData(50, 9, 5, 9)]
    [InlineData(22, 23, 0, 0)]
    [InlineData(21, 30, -1, -1)]
    [InlineData(22, 22, -1, -1)]
    public void A_card_is_made_from_its_own_and_universal_pieces(int ownPieces, int wildPieces, int ownPiecesLeft, int wildPiecesLeft)
    {
        Store.AddItemCount(FiveStarPiece, ownPieces);
        if (wildPieces > 0) Store.AddItemCount(WildPiece, wildPieces);
        PackagePanel.Show();
        Bag.OnClickToShowSp();
        Bag.spLst.Find(item => item.itemId == FiveStarPiece)!.ShowDetail();

        Bag.OnClickToCompose();
        if (ownPieces < 45 && ownPiecesLeft >= 0)
        {
            Assert.Equal(0, Store.GetItemCount(FiveStarCard));
            PushPanel.Instance!.normalTips.OnClickToConfirm();
        }

        var isMade = ownPiecesLeft >= 0;
        var expectedItems = isMade ? (1, ownPiecesLeft, wildPiecesLeft) : (0, ownPieces, wildPieces);
        Assert.Equal(expectedItems, (Store.GetItemCount(FiveStarCard), Store.GetItemCount(FiveStarPiece), Store.GetItemCount(WildPiece)));
        Assert.Equal(isMade ? [] : ["碎片不足"], world.Tips);
    }

    /// <summary>Pieces are sold before the answer, so the wild pieces must not be used either.</summary>
    [Fact]
    public void A_question_answered_too_late_has_no_effect()
    {
        Store.AddItemCount(FiveStarPiece, 30);
        Store.AddItemCount(WildPiece, 20);
        var cardMaking = new CardMaking(FiveStarPiece);
        Store.UseItemCount(FiveStarPiece, 5);

        Assert.Equal(0, cardMaking.Make());
        Assert.Equal(25, Store.GetItemCount(FiveStarPiece));
        Assert.Equal(20, Store.GetItemCount(WildPiece));
        Assert.Equal(0, Store.GetItemCount(FiveStarCard));
    }

    [Fact]
    public void Equipped_and_missing_items_cannot_be_sold()
    {
        Store.AddItemCount(OneStarHelmet, 2);
        Store.AddItemCount(HeroPiece, 3);
        Store.AddItemCount(RuneChest, 1);
        PackagePanel.Show();
        Bag.OnClickToShowZB();
        Bag.OnClickToSell();
        var equippedDevice = Bag.device!;
        world.Profile.devices[equippedDevice.deviceType] = equippedDevice;
        var gold = Store.CoinCount;
        Bag.sellPanel.OnClickToSell();
        Assert.Equal(2, Store.GetItemCount(OneStarHelmet));
        Assert.Equal(gold, Store.CoinCount);

        // The bag was refreshed, and now the other item is selected.
        Bag.OnClickToSell();
        Assert.Equal("50", Bag.sellPanel.getSellPrice.text);
        Bag.sellPanel.OnClickToSell();
        Bag.sellPanel.OnClickToSell();
        Assert.Equal(1, Store.GetItemCount(OneStarHelmet));
        Assert.Equal(gold + 50, Store.CoinCount);
        Assert.Equal(0, Bag.selectZbItemId);
        Assert.False(Bag.zbLst[0].icon.Object.ActiveSelf);

        // The pieces of later heroes have higher ids than devices.
        Bag.sellPanel.Init(HeroPiece, true, null);
        Bag.sellPanel.OnClickToAdd();
        Bag.sellPanel.OnClickToSell();
        Assert.Equal((1, 1), (Store.GetItemCount(HeroPiece), Store.GetItemCount(OneStarHelmet)));
    }

    [Fact]
    public void Each_tab_of_the_bag_has_its_own_buttons()
    {
        Store.AddItemCount(RuneChest, 2);
        Store.AddItemCount(94, 1);
        Store.AddItemCount(Iron, 5);
        Store.AddItemCount(RunePiece, 10);
        Store.AddItemCount(FiveStarPiece, 3);
        Store.AddItemCount(OneStarHelmet, 1);
        PackagePanel.Show();
        Assert.Equal("open", VisibleButtons());
        SelectMaterial(94);
        Assert.Equal("locked", VisibleButtons());
        Store.UpgradeItemLevel(PlayerLevel, 15);
        SelectMaterial(94);
        Assert.Equal("open", VisibleButtons());
        SelectMaterial(RunePiece);
        Assert.Equal("rune", VisibleButtons());
        SelectMaterial(Iron);
        Assert.Equal("get sell", VisibleButtons());

        Bag.OnClickToShowZB();
        Assert.Equal("get sell", VisibleButtons());
        Bag.RefreshPanel();
        Assert.Equal("get sell", VisibleButtons());
        Bag.OnClickToShowSp();
        Bag.spLst.Find(item => item.itemId == FiveStarPiece)!.ShowDetail();
        Assert.Equal("get sell card", VisibleButtons());

        static string VisibleButtons() => string.Join(' ', new[]
        {
            (Bag.goGetBtn, "get"), (Bag.sellBtn, "sell"), (Bag.composeBtn, "card"),
            (Bag.SpComposeBtn, "rune"), (Bag.openGiftBtn, "open"), (Bag.Btns, "locked"),
        }.Where(button => button.Item1.ActiveSelf).Select(button => button.Item2));
    }

    [Theory]
    [InlineData(RuneChest, 9, 0, 9)]
    [InlineData(RunePiece, 47, 7, 4)]
    public void Holding_a_button_repeats_its_action_and_shows_all_rewards_together(int item, int count, int remainingCount, int rewardCount)
    {
        Store.AddItemCount(item, count);
        PackagePanel.Show();
        SelectMaterial(item);
        world.Run(20);
        HoldButton(item == RuneChest ? Bag.openGiftBtn : Bag.SpComposeBtn, 90);

        Assert.Equal(remainingCount, Store.GetItemCount(item));
        Assert.Equal(remainingCount > 0, Bag.clLst.Exists(row => row.itemId == item && row.Object.ActiveSelf));
        Assert.Equal(rewardCount, GetNewPanel.Instance!.rewardAttrsLst.Sum(reward => reward.num));
        Assert.All(GetNewPanel.Instance.rewardAttrsLst, reward => Assert.Equal(reward.num, Store.GetItemCount(reward.itemId)));
        Assert.Single(World.All<GetNewPanel>());
        Assert.Empty(world.Errors);
    }

    [Theory]
    [InlineData(RuneChest, 3, "2")]
    [InlineData(RunePiece, 25, "15")]
    public void The_rest_of_a_stack_stays_selected_after_one_use(int item, int count, string remainingText)
    {
        Store.AddItemCount(Iron, 5);
        Store.AddItemCount(item, count);
        PackagePanel.Show();
        SelectMaterial(item);
        world.Run(20);
        HoldButton(item == RuneChest ? Bag.openGiftBtn : Bag.SpComposeBtn, 1);
        Assert.Equal((item, remainingText), (Bag.selectClItemId, Bag.clNum.text));
    }

    [Theory]
    [InlineData(20)]
    [InlineData(1)]
    public void A_held_key_does_not_act_on_an_item_that_is_selected_later(int chests)
    {
        Store.AddItemCount(RuneChest, chests);
        Store.AddItemCount(FiveStarPiece, 45);
        PackagePanel.Show();
        SelectMaterial(RuneChest);
        world.Run(30);
        world.SetKey(Key.Space, true);
        world.Run(45);
        Bag.OnClickToShowSp();
        world.Run(45);

        Assert.Equal(45, Store.GetItemCount(FiveStarPiece));
        Assert.Equal(chests - Store.GetItemCount(RuneChest), GetNewPanel.Instance!.rewardAttrsLst.Sum(reward => reward.num));
    }

    [Theory]
    [InlineData(7, "SelectLevelPanel")]
    [InlineData(78, "FinalChallengeSelectPanel")]
    [InlineData(621, "ChallengesPanel")]
    [InlineData(StrengthFactor, "LaboratoryPanel", "obj_Gene")]
    [InlineData(1501, "LaboratoryPanel", "obj_capsule")]
    [InlineData(FiveStarPiece, "ElementChallengePanel")]
    public void Books_stones_and_passes_lead_to_their_sources(int item, string screen, string? page = null)
    {
        world.Profile.savePassChapterI = 24;
        world.Profile.savePassDiffChapterI = 5;
        Store.UpgradeItemLevel(PlayerLevel, 20);
        Store.AddItemCount(item, 1);
        PackagePanel.Show();
        if (item == FiveStarPiece) Bag.OnClickToShowSp();
        else SelectMaterial(item);
        Bag.OnClickToGoGetCL();
        Assert.Equal((true, false), (world.IsOpen(screen), world.IsOpen("PackagePanel")));
        if (page != null) Assert.True(World.Find(page)!.ActiveInTree);

        world.Run(20);
        world.Tap(Key.Escape);
        world.Run(20);
        Assert.Equal((false, true), (world.IsOpen(screen), world.IsOpen("PackagePanel")));
    }

    [Theory]
    [InlineData(16, ShopPanel.RotatingStore)]
    [InlineData(77, ShopPanel.MedalStore)]
    [InlineData(203, ShopPanel.Packs)]
    public void The_shop_opens_on_the_page_that_sells_the_material(int item, int page)
    {
        Store.AddItemCount(item, 1);
        PackagePanel.Show();
        Bag.OnClickToGoGetCL();
        Assert.Equal(page, Array.FindIndex(ShopPanel.Instance!.childPanels, static page => page.ActiveInTree));
    }

    [Fact]
    public void The_chosen_number_is_sold_for_the_displayed_price()
    {
        const int owned = 30;
        Store.AddItemCount(Iron, owned);
        PackagePanel.Show();
        SelectMaterial(Iron);
        world.Run(20);
        world.Click(Bag.sellBtn.Transform);
        var sale = Bag.sellPanel;
        var (fewerKey, moreKey, allKey) = (sale.keys[0], sale.keys[1], sale.keys[2]);

        Assert.Equal([1, 2, 3, 2], new[] { fewerKey, moreKey, moreKey, fewerKey }.Select(key => Press(key, 2)));
        Assert.InRange(Press(moreKey, 80), 5, owned - 1);
        Assert.Equal(owned, Press(moreKey, 200));
        Assert.Equal(1, Press(fewerKey, 200));
        Assert.Equal(owned, Press(allKey, 2));
        Assert.Equal(owned - 1, Press(fewerKey, 2));
        var (gold, price) = (Store.CoinCount, int.Parse(sale.getSellPrice.text));
        world.Tap(Key.Space);
        world.Run(2);

        Assert.Equal(1, Store.GetItemCount(Iron));
        Assert.Equal(gold + price, Store.CoinCount);
        Assert.Equal(price, Assert.Single(GetNewPanel.Instance!.rewardAttrsLst).num);

        int Press(SceneObject key, int steps)
        {
            HoldButton(key, steps);
            world.Run(12);
            return int.Parse(sale.sellNumText.text[..^1]);
        }
    }

    [Theory]
    [InlineData(99, 0, 2, 9, 0)]
    [InlineData(30, 20, 1, 0, 5)]
    public void Holding_the_button_makes_cards_and_asks_before_using_universal_pieces(int ownPieces, int wildPieces,
        int cards, int ownPiecesLeft, int wildPiecesLeft)
    {
        Store.AddItemCount(FiveStarPiece, ownPieces);
        Store.AddItemCount(WildPiece, wildPieces);
        PackagePanel.Show();
        Bag.OnClickToShowSp();
        world.Run(20);

        HoldButton(Bag.composeBtn, 60);
        if (wildPieces > 0)
        {
            Assert.Equal(0, Store.GetItemCount(FiveStarCard));
            PushPanel.Instance!.normalTips.OnClickToConfirm();
        }

        Assert.Equal(cards, Store.GetItemCount(FiveStarCard));
        Assert.Equal(ownPiecesLeft, Store.GetItemCount(FiveStarPiece));
        Assert.Equal(wildPiecesLeft, Store.GetItemCount(WildPiece));
        Assert.Equal((FiveStarCard, cards), GetNewPanel.Instance!.rewardAttrsLst.Select(static reward => (reward.itemId, reward.num)).Single());
    }

    [Fact]
    public void The_source_of_an_item_opens_from_the_bag_and_leads_back_to_it()
    {
        Store.AddItemCount(Iron, 5);
        world.Profile.savePassChapterI = 8;
        world.Screens.HidePanel<MainPanel>();
        SelectRolePanel.Show();
        PackagePanel.Show();
        Bag.OnClickToGoGetCL();
        Assert.True(world.IsOpen("SelectLevelPanel"));
        Assert.False(world.IsOpen("PackagePanel"));
        Assert.False(world.IsOpen("SelectRolePanel"));
        Assert.Equal(GameMode.剧情, world.Profile.gameMode);

        Store.AddItemCount(EnergyCrystal, 1);
        SelectLevelPanel.Instance!.OnClose();
        Assert.True(world.IsOpen("PackagePanel"));
        Assert.Contains(Bag.clLst, static row => row.itemId == EnergyCrystal);

        world.Profile.savePassChapterI = 17;
        Bag.RefreshPanel();
        SelectMaterial(EnergyCrystal);
        Bag.OnClickToGoGetCL();
        Assert.True(world.IsOpen("ResLevelPreparPanel"));
        Assert.Equal(GameMode.水晶, world.Profile.gameMode);
        ResLevelPreparPanel.Instance!.OnClose();
        Assert.True(world.IsOpen("PackagePanel"));

        Store.AddItemCount(HeroPiece, 3);
        Bag.RefreshPanel();
        Bag.OnClickToShowSp();
        Bag.OnClickToGoGetCL();
        Assert.Equal((true, false), (world.IsOpen("PickBoxPanel"), world.IsOpen("PackagePanel")));
        PickBoxPanel.Instance!.OnClose();
        Assert.Equal((true, false), (world.IsOpen("PackagePanel"), world.IsOpen("SelectRolePanel")));
        Bag.OnClose();
        Assert.True(world.IsOpen("SelectRolePanel"));
        Assert.False(world.IsOpen("PackagePanel"));
    }

    private static void SelectMaterial(int material) => Bag.clLst.Find(row => row.itemId == material)!.OnClickToShowDetailInfo();

    private void HoldButton(SceneObject button, int steps)
    {
        UISystem.PrepareFrame();
        var rect = button.Get<UButton>()!.Rect!;
        world.MoveMouse(UISystem.WorldToScreen(rect.TransformPoint(new Vector3((rect.Min + rect.Max) / 2, 0))));
        Input.FeedButton(0, true);
        world.Run(steps);
        Input.FeedButton(0, false);
        world.Run();
    }
}
