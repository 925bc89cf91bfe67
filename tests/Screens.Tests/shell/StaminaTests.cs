namespace Game.Tests;

public sealed class StaminaTests
{
    private static PushAddEnergyPanel Sale => PushPanel.Instance!.addEnergyPanel;
    private static UDataSupport Store => UDataSupport.Instance;

    private static void OpenSale(int diamonds, int stamina)
    {
        Store.AddDiamond(diamonds);
        Store.UseItemCount(Stamina, 60 - stamina);
        CurrencyPanel.Show();
        CurrencyPanel.Instance!.OnClickToAddEnergyPanel();
    }

    [Fact]
    public void Stamina_gets_more_expensive_with_each_purchase_of_a_day()
    {
        using var world = new ScreensWorld();
        OpenSale(1000, 10);

        for (var i = 0; i < 4; i++) Sale.OnClickToRecoverEnergyByCoin();

        Assert.Equal(10 + 3 * 60, Store.GetItemCount(Stamina));
        Assert.Equal(1000 - 150 - 250 - 350, Store.DiamondCount);
        Assert.Equal("今日购买次数已达上限", Assert.Single(world.Tips));

        ((FixedClock)Time.Clock).Advance(24 * 3600);
        world.Run(2);
        Assert.Equal(("150", "3/3"), (Sale.txt_diamondCost_buy.text, Sale.txt_buyInfo.text));
    }

    [Fact]
    public void A_refill_adds_the_currently_missing_stamina()
    {
        using var world = new ScreensWorld();
        OpenSale(1000, 0);
        Assert.Equal("补满体力 +60", Sale.txt_fill.text);
        Assert.True(Sale.btn_fill.gold.ActiveSelf);
        ((FixedClock)Time.Clock).Advance(10 * 3 * 60);
        world.Run(65);
        Assert.Equal(("10/60", "补满体力 +50"), (Sale.txt_tiLi.text, Sale.txt_fill.text));
        Store.AddItemCount(Stamina, 40);

        Sale.OnClickToRecoverEnergyByDiamond();
        Assert.Equal(60, Store.GetItemCount(Stamina));
        Assert.False(Sale.btn_fill.gold.ActiveSelf);
        Sale.OnClickToRecoverEnergyByDiamond();
        Assert.Equal("体力已满", Assert.Single(world.Tips));

        world.Run(40);
        Assert.Equal("60/60", Sale.txt_tiLi.text);
    }

    [Fact]
    public void Paid_stamina_is_delivered_even_if_the_dialog_was_closed()
    {
        using var world = new ScreensWorld();
        OpenSale(150, 10);
        var sale = Sale;
        sale.OnClickToGoBack();
        world.Run(30);

        sale.OnClickToRecoverEnergyByCoin();

        Assert.Equal((70, 0), (Store.GetItemCount(Stamina), Store.DiamondCount));
    }

    [Fact]
    public void Without_diamonds_no_stamina_is_bought()
    {
        using var world = new ScreensWorld();
        OpenSale(149, 10);

        Sale.OnClickToRecoverEnergyByCoin();

        Assert.Equal(10, Store.GetItemCount(Stamina));
        Assert.Equal(149, Store.DiamondCount);
        Assert.Equal(0, world.Profile.todayTiLiBuyTimes);
    }
}
