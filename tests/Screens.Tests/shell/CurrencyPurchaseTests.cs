using System.Numerics;

namespace Game.Tests;

public sealed class CurrencyPurchaseTests
{
    private static PushCurrencyConfirmPanel Question => PushCurrencyConfirmPanel.Instance!;
    private static UDataSupport Store => UDataSupport.Instance;

    [Fact]
    public void The_first_purchase_of_each_large_pack_is_doubled()
    {
        var dataFolder = Directory.CreateTempSubdirectory("player").FullName;
        Directory.CreateDirectory(Path.Combine(dataFolder, "services"));
        File.WriteAllText(Path.Combine(dataFolder, "services", "payment.json"), """{"testPurchases":true}""");
        using (var world = new ScreensWorld(dataFolder: dataFolder))
        {
            BuyDiamonds(world, 1500);
            Assert.Equal(1826 + 1494, Store.DiamondCount);

            BuyDiamonds(world, 1500);
            Assert.Equal(1826 + 1494 + 1826, Store.DiamondCount);
        }
        Directory.Delete(dataFolder, true);
    }

    [Theory]
    [InlineData(10, "是否花费6元购买100个钻石", false)]
    [InlineData(400, "是否花费25元购买420送42钻石", false)]
    [InlineData(1500, "是否花费98元购买1660钻石", true)]
    public void The_offered_pack_covers_the_missing_amount(int missingDiamonds, string question, bool isFirst)
    {
        using var world = new ScreensWorld();

        RequestDiamonds(missingDiamonds);

        Assert.Equal(question, Question.content.text);
        Assert.Equal(isFirst, Question.obj_shouchong.ActiveSelf);
    }

    [Fact]
    public void Declining_an_offer_costs_nothing()
    {
        using var world = new ScreensWorld();
        var answers = new List<bool>();
        PushCurrencyConfirmPanel.Show(1, 10, 1, 6, "", answers.Add);

        Question.OnClose();

        Assert.Equal([false], answers);
        Assert.False(world.IsOpen("PushCurrencyConfirmPanel"));
    }

    /// <summary>With "upgrade all", the next upgrade is paid as soon as the rank is reached.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Gold_missing_for_a_rank_can_be_bought_during_the_upgrade(bool upgradesAll)
    {
        using var paying = new PayingWorld();
        paying.World.Profile.curPlayerI = 0;
        Store.AddItemCount(GrowingHero.Hero, 1);
        Store.UpgradeItemLevel(GrowingHero.Point, 11);
        Store.UseCoin(Store.CoinCount);
        LumaronUpgradePanel.Show(null, false);

        USDKUtils.UServerData.isNeedCurrencyConfirm = true;
        if (upgradesAll) LumaronUpgradePanel.Instance!.DoOneKeyUpLv();
        else LumaronUpgradePanel.Instance!.OnClickToUpPoint();
        Assert.True(paying.World.Screens.UseDefaultBackKey);
        Question.OnClickToBuy();
        PayingWorld.Pay();

        Assert.Equal(2, Store.GetItemLevel(GrowingHero.Rank));
        Assert.Equal((false, true), (UIHelp.Instance!.payLoading!.ActiveSelf, paying.World.Screens.UseDefaultBackKey));
    }

    private static void RequestDiamonds(int diamonds)
    {
        USDKUtils.UServerData.isNeedCurrencyConfirm = true;
        PayHelper.BuyNew(null, 1, diamonds, 2, true, null, true);
    }

    private static void BuyDiamonds(ScreensWorld world, int diamonds)
    {
        RequestDiamonds(diamonds);
        Question.OnClickToBuy();
        world.Run(2);
        Input.FeedMouse(new Vector2(Display.Width / 3 + Display.Width / 5 + 40, Display.Height / 2 - 10));
        Input.FeedKey(Key.MouseLeft, true);
        world.Run(2);
        Input.FeedKey(Key.MouseLeft, false);
        world.Run(3);
    }
}
