namespace Game.Screens;

public static class PriceColor
{
    /// <summary>The color of prices that the player can't pay.</summary>
    public static readonly Color Unaffordable = new(1, 0.6f, 0.64f);

    /// <summary>Shows a price in its color.</summary>
    public static void Show(BtnCostShow cost, UPayItem price)
    {
        cost.RefreshCost(price, needShowCurFragmentNum: false);
        cost.costNum.color = Of(price.priceInDiamond);
    }

    public static void Show(Text cost, int diamonds)
    {
        cost.text = Texts.Of(diamonds);
        cost.color = Of(diamonds);
    }

    private static Color Of(int diamonds) => diamonds > UDataSupport.Instance.DiamondCount ? Unaffordable : Color.White;
}
