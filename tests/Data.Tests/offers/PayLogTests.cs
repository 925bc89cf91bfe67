namespace Game.Tests;

public sealed class PayLogTests
{
    public static TheoryData<UDealPayReason, UPayItem, string> Deals => new()
    {
        { UDealPayReason.购买, new UPayItem { priceInRMB = 6, priceInDiamond = 50 }, "Type(1)" },
        { UDealPayReason.购买, new UPayItem { priceInDiamond = 50, priceInCoin = 9 }, "CardNum(1) HeroId(1_20) DiamondNum(50) Type(6)" },
        { UDealPayReason.一键满级, new UPayItem { priceInCoin = 9 }, "CardNum(2) HeroId(0_20) DiamondNum(9) Type(6)" },
        {
            UDealPayReason.升级, new UPayItem { priceInFragments = [new() { itemId = 203, Count = 4 }, new() { itemId = 202, Count = 3 }] },
            "CardNum(203) HeroId(0_20) DiamondNum(4) CardNum(202) HeroId(0_20) DiamondNum(3) Type(6)"
        },
        { UDealPayReason.升级, new UPayItem(), "Type(6)" },
    };

    [Theory, MemberData(nameof(Deals))]
    public void A_purchase_logs_what_was_spent_before_what_was_gained(UDealPayReason reason, UPayItem price, string expected)
    {
        using var world = new PlayerWorld();
        var service = new RecordingClass(JavaClass.LogApi);
        world.Add<USDKLinker>();
        world.World.Run(2);
        service.Calls.Clear();

        world.Profile.SendLog(reason, price, 20, 1, 7);

        string[] fields = ["CardNum", "HeroId", "DiamondNum", "Type"];
        var loggedCalls = service.Calls.Select(call => call.Replace("setConsume", "").Replace("setOutPut", ""));
        Assert.Equal(expected, string.Join(' ', loggedCalls.Where(call => fields.Contains(call.Split('(')[0]))));
    }
}
