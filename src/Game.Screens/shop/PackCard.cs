namespace Game.Screens;

/// <summary>A pack on the pages of the welfare hub: its contents, and a button or a note that it is bought.</summary>
public sealed class PackCard : Component
{
    public Text txt_name;
    public GoodsRow goods;
    public BtnCostShow cost;
    public SceneObject buyBtn;
    public SceneObject alreadyBuyBtn;

    public void Show(int pack, bool isBought)
    {
        txt_name.text = UDataSupport.Instance.GetItemName(pack);
        goods.ShowPack(pack);
        var price = USDKUtils.UPay.GetPayConfigItem(pack, count: 1, UDealPayReason.购买, forceMath: false);
        if (price != null) cost.RefreshCost(price, needShowCurFragmentNum: false);
        buyBtn.SetActive(!isBought);
        alreadyBuyBtn.SetActive(isBought);
    }
}
