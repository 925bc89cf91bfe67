namespace Game.Screens;

/// <summary>The welfare hub's page of the growth pack: bought once, its boxes open with the player's level.</summary>
public sealed class GrowUpPanel : Component
{
    private const int PackId = (int)ItemIdEnum.成长礼包;

    public SceneObject obj_SelectShow;
    public GoodsRow goods;
    public SceneObject obj_buyBtn;
    public SceneObject obj_alreadyBuyBtn;
    public Text txt_price;
    /// <summary>The red point on the hub's tab.</summary>
    public SceneObject? obj_redPoint;

    private static bool IsOwned => UDataSupport.Instance.GetItemCount(PackId) > 0;

    public void Show()
    {
        obj_SelectShow.Show();
        obj_redPoint?.Hide();
        goods.ShowPack(PackId);
        CheckBtn();
    }

    public void CheckBtn()
    {
        txt_price.text = Language.Of("{0}元 购买", MoneyPrice.Of(PackId));
        obj_buyBtn.SetActive(!IsOwned);
        obj_alreadyBuyBtn.SetActive(IsOwned);
    }

    public void OnClickToBuy()
    {
        if (IsOwned || !PackSale.CanSell(PackId)) return;
        PackSale.Sell(PackId, count: 1, USDKUtils.UCommon.TopChargePageId, () =>
        {
            var goods = PackSale.Open(PackId, ProductType.充值产出);
            DataManager.Instance.SendLog(UDealPayReason.购买, payItem: null, PackId, num: 1, levelAfterCost: 1);
            GetNewPanel.Show(goods, null);
            CheckBtn();
        });
    }
}
