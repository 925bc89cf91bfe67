namespace Game.Screens;

/// <summary>The welfare hub's page of the level packs: three, each sold once. A pack that the player owns counts as bought.</summary>
public sealed class LevelGiftPanel : Component
{
    private static readonly int[] levelGiftIdArry = [280, 281, 282];

    public SceneObject selectshow;
    public PackCard[] cards = [];
    /// <summary>The red point on the hub's tab.</summary>
    public SceneObject? obj_redPoint;

    private bool isCanClick = true;

    public void Show()
    {
        selectshow.Show();
        obj_redPoint?.Hide();
        CheckBtn();
    }

    public void CheckBtn()
    {
        for (var i = 0; i < cards.Length; i++) cards[i].Show(levelGiftIdArry[i], IsOwned(levelGiftIdArry[i]));
    }

    public void OnClickLevelGiftBuy(int index)
    {
        var pack = levelGiftIdArry[index];
        if (!isCanClick || IsOwned(pack) || !PackSale.CanSell(pack)) return;
        isCanClick = false;
        PackSale.Sell(pack, count: 1, USDKUtils.UCommon.TopChargePageId, () =>
        {
            GetNewPanel.Show(PackSale.Open(pack, ProductType.充值产出), null);
            CheckBtn();
        }, () => isCanClick = true);
    }

    private static bool IsOwned(int pack) => UDataSupport.Instance.GetItemCount(pack) > 0;
}
