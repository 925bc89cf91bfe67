namespace Game.Tests;

public sealed class PurchaseTests
{
    private readonly List<string> answers = [];

    [Theory]
    // Gold is checked before diamonds, and diamonds never replace missing gold.
    [InlineData(1, 600, 1000, 0, "计费成功 500 1", 100)]
    [InlineData(1, 100, 1000, 0, "金币不足 500 0", 100)]
    // Materials are used before gold.
    [InlineData(2, 600, 0, 3, "计费成功 0 3", 600)]
    [InlineData(2, 600, 0, 2, "计费成功 500 1", 100)]
    public void An_upgrade_is_paid_with_its_own_price(int count, int gold, int diamonds, int materials, string answer, int remainingGold)
    {
        using var world = new PublisherWorld();
        (world.Items.Counts[2], world.Items.Counts[1], world.Items.Counts[11], world.Items.Counts[12]) = (gold, diamonds, materials, 2);

        PublisherWorld.Buy(30, count, AddAnswer);

        Assert.Equal(answer, Assert.Single(answers));
        Assert.Equal((remainingGold, diamonds), (world.Items.Counts[2], world.Items.Counts[1]));
        Assert.Equal(answer.StartsWith("计费成功") ? count : 0, world.Items.GetItemCount(30));
    }

    [Fact]
    public void Free_unpriced_and_unaffordable_upgrades_return_different_results()
    {
        using var world = new PublisherWorld();
        USDKUtils.UPay.Upgrade(payItem: null, itemId: 30, toLevel: 3, pageId: 5, AddAnswer, callChargeWhenCoinOrDiamondNotEnough: false);
        PublisherWorld.Buy(30, 9, AddAnswer);
        PublisherWorld.Buy(31, 2, AddAnswer);
        Assert.Equal(["计费成功 0 0", "配置未找到 -1 -1", "计费失败 0 3"], answers);
        Assert.Equal(3, world.Items.Levels[30]);
    }

    [Fact]
    public void On_a_desktop_a_charge_fails_with_a_tip()
    {
        using var world = new PublisherWorld();
        PublisherWorld.Buy(31, 1, AddAnswer);
        Assert.Empty(answers);
        PublisherWorld.Buy(30, 1, AddAnswer);
        Assert.Equal("计费中 -1 -1", Assert.Single(answers));

        world.World.Run();
        Assert.Equal("计费失败 8 4", answers[^1]);
        Assert.Equal("电脑版不用充值，去战斗中赢取吧", Assert.Single(world.Tips));
        Assert.Equal((0, 0f), (world.Items.GetItemCount(31), USDKUtils.UPay.TotalPay));
    }

    [Fact]
    public void A_purchase_for_money_is_granted_once()
    {
        using var world = new PublisherWorld();
        _ = new RecordingClass(JavaClass.PayApi);
        UPayment.Instance!.paySDK!.initPaymentSDK();
        var payments = new List<string>();
        USDKUtils.UListeners.OnPayEvent += (ok, charge, money, data) => payments.Add($"{ok} {charge} {money} {data!.pageName}");

        PublisherWorld.Buy(32, 1, AddAnswer, allowsTopUp: true);
        world.Items.Counts[2] = 900;
        AnswerCharge(1);
        AnswerCharge(1);

        Assert.Equal("计费成功 8 4", Assert.Single(answers));
        Assert.Equal((1, 900), (world.Items.Counts[32], world.Items.Counts[2]));
        Assert.Equal("True 8 30 5", Assert.Single(payments));
        Assert.Equal((30f, 30f, 1), (USDKUtils.UPay.TotalPay, USDKUtils.UPay.TodayPay, USDKUtils.UPay.GetPaySuccessTimes(8)));
        world.World.Clock.Advance(24 * 3600);
        Assert.Equal(0, USDKUtils.UPay.TodayPay);
    }

    /// <summary>Listeners such as statistics and red points are notified of each charge, and one of them fails.</summary>
    [Fact]
    public void A_failing_listener_does_not_prevent_the_delivery_of_a_purchase()
    {
        using var world = new PublisherWorld();
        _ = new RecordingClass(JavaClass.PayApi);
        UPayment.Instance!.paySDK!.initPaymentSDK();
        USDKUtils.UListeners.OnPayTriggerEvent += (_, _) => throw new InvalidOperationException();
        USDKUtils.UListeners.OnPayEvent += (_, _, _, _) => throw new InvalidOperationException();
        var eventCount = 0;
        USDKUtils.UListeners.OnPayEvent += (_, _, _, _) => eventCount++;

        PublisherWorld.Buy(32, 1, AddAnswer, allowsTopUp: true);
        AnswerCharge(1);
        PublisherWorld.Buy(32, 1, (_, _, _) => throw new InvalidOperationException(), allowsTopUp: true);
        AnswerCharge(1);

        Assert.Equal("计费成功 8 4", Assert.Single(answers));
        Assert.Equal((2, 2, true), (world.Items.Counts[32], eventCount, USDKUtils.UPay.IsCanPay));
        Assert.Equal(7, world.World.Errors.Count);
        world.World.Errors.Clear();
    }

    [Fact]
    public void Missing_gold_is_bought_first_and_then_spent()
    {
        using var world = new PublisherWorld();
        var service = new RecordingClass(JavaClass.PayApi) { Results = { ["canCharge"] = true } };
        UPayment.Instance!.paySDK!.initPaymentSDK();
        world.Items.Counts[2] = 100;

        PublisherWorld.Buy(30, 1, AddAnswer, allowsTopUp: true);
        AnswerCharge(2);
        Assert.Equal("金币不足 7 4", Assert.Single(answers));

        PublisherWorld.Buy(30, 1, AddAnswer, allowsTopUp: true);
        AnswerCharge(1);
        Assert.Equal("计费成功 500 1", answers[^1]);
        Assert.Equal((100, 1), (world.Items.Counts[2], world.Items.Counts[30]));
        Assert.Equal(["onCreate(phone)", "doCharge(7)", "doCharge(7)"], service.Calls.Where(call => call != "canCharge()"));
    }

    [Fact]
    public void Spending_currency_is_confirmed_first_and_can_be_refused()
    {
        using var world = new PublisherWorld(configure: link => link.appId = 307);
        _ = new RecordingClass(JavaClass.PayApi);
        UPayment.Instance!.paySDK!.initPaymentSDK();
        USDKUtils.UServerData.isNeedCurrencyConfirm = true;

        PublisherWorld.Buy(2, 500, AddAnswer, needsConfirmation: true);
        var (message, answer) = world.Items.LastConfirmation!.Value;
        Assert.Equal("是否花费6元购买500thing 2", message);
        PublisherWorld.Buy(31, 1, AddAnswer);
        answer(false);
        Assert.Equal("计费失败 7 4", Assert.Single(answers));

        Assert.False(USDKUtils.UPay.IsCanPay);
        AnswerCharge(1);
        Assert.Equal("计费成功 8 4", answers[^1]);
    }

    [Fact]
    public void Test_purchases_are_confirmed_and_cost_nothing()
    {
        var data = Directory.CreateTempSubdirectory("player").FullName;
        Directory.CreateDirectory(Path.Combine(data, "services"));
        File.WriteAllText(Path.Combine(data, "services", "payment.json"), """{"testPurchases":true}""");
        using (var world = new PublisherWorld(data))
        {
            Assert.True(USDKUtils.UPay.CanCharge);
            PublisherWorld.Buy(31, 1, AddAnswer);
            world.World.Run(2);
            Assert.Contains(Engine.World.All<Text>(), text => text.text == "测试购买，不会扣款：hero");

            var (x, y) = (Display.Width / 3 + Display.Width / 5 + 40, Display.Height / 2 + 10);
            Input.FeedMouse(new System.Numerics.Vector2(x, Display.Height - y));
            Input.FeedKey(Key.MouseLeft, true);
            world.World.Run(3);
            Assert.Equal("计费成功 8 4", Assert.Single(answers));
            Assert.Equal(1, world.Items.Counts[31]);
        }
        Directory.Delete(data, true);
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("3_8_0", true)]
    [InlineData("1_5_0,2_7_3", true)]
    [InlineData("1_6_0,2_7_1", false)]
    [InlineData("9_1_1", false)]
    public void A_sale_needs_only_one_of_its_conditions(string conditions, bool canBeSold)
    {
        using var world = new PublisherWorld();
        (world.Items.Counts[6], world.Items.Levels[7]) = (1, 1);
        Assert.Equal(canBeSold, UTervolk.CheckChargeValidate(conditions));
    }

    private static void AnswerCharge(int code) => Engine.World.Find("JavaInterface")!.Send("handleResult", $"{code}", required: true);

    private void AddAnswer(UPayResult result, int first, int second) => answers.Add($"{result.code} {first} {second}");
}
