namespace Game.Screens;

/// <summary>A slot in one of the stores whose goods change. What an offer leaves to chance is drawn once and stays until the goods change.</summary>
public sealed class MedalItem : Component
{
    public MedalType medalType;
    public Text txt_name;
    public Text txt_limitTimes;
    public RewardItem rewardItem;
    public Image img_cost;
    public Text txt_btnCost;
    public SceneObject obj_buyBtn;
    public SceneObject obj_alreadyBuyBtn;
    /// <summary>The text on the button of a free item; null in the store that has none.</summary>
    public Text? txt_VideoFree;
    public OwnedMark owned;

    public MedalAttr attr { get; private set; } = new();
    public int index { get; private set; }
    /// <summary>The item that is shown and sold.</summary>
    public int itemId { get; private set; }
    public int num { get; private set; }
    /// <summary>The price, masked in memory by <see cref="MethodExtension"/>.</summary>
    public int encodeCostNum { get; private set; }

    /// <summary>The drawn item as it is saved; 0 until one is drawn.</summary>
    public int ItemId
    {
        get => UPlayerUtils.GetInt($"{medalType}_id_{index}", 0);
        private set => UPlayerUtils.Save($"{medalType}_id_{index}", value);
    }

    public int Num
    {
        get => UPlayerUtils.GetInt($"{medalType}_num_{index}", 0);
        private set => UPlayerUtils.Save($"{medalType}_num_{index}", value);
    }

    public int buyTimes => Shelf.PurchaseCounts[index];

    private static UDataSupport Store => UDataSupport.Instance;
    private static ShopPanel Shop => ShopPanel.Instance!;

    private StoreShelf Shelf => medalType == MedalType.medalItem ? Shop.medals : Shop.rotating;
    private int Price => MethodExtension.Decode(encodeCostNum);
    private bool IsFree => Price == 0 && attr.costItemId == 0;
    /// <summary>Whether the item can't be bought any more. An offer for which there is no fitting card is empty.</summary>
    private bool IsSoldOut => itemId == 0 || (attr.limitTimes >= 0 && buyTimes >= attr.limitTimes);

    public void Init(MedalAttr attr, int index)
    {
        this.attr = attr;
        this.index = index;
        encodeCostNum = MethodExtension.Encode(Texts.ToInt(attr.costItemEncode));
        Refresh();
    }

    public void Refresh()
    {
        if (ItemId == 0) DrawGoods();
        itemId = ItemId;
        num = Num;
        rewardItem.Show(itemId, num);
        txt_name.text = Store.GetItemName(itemId);
        owned.Show(itemId);
        txt_limitTimes.Object.SetActive(attr.limitTimes >= 0);
        txt_limitTimes.text = Language.Of("限购{0}/{1}次", attr.limitTimes - buyTimes, attr.limitTimes);
        obj_buyBtn.SetActive(!IsSoldOut);
        obj_alreadyBuyBtn.SetActive(IsSoldOut);
        ShowPrice();
    }

    /// <summary>Clears the slot for new goods.</summary>
    public void Reset(int index)
    {
        this.index = index;
        ItemId = 0;
        Num = 0;
    }

    public void OnClickToBuy()
    {
        if (IsSoldOut) Tip.Show("购买次数已用尽");
        else if (IsFree) DataManager.Instance.ShowAdAndVideo((int)VideoWatchPos.ShopVideoItem, IfUnchanged(GiveGoods));
        else if (Store.UseItemCount(attr.costItemId, Price)) GiveGoods();
        else if (UConstants.IsCurrency(attr.costItemId)) TopUp.For(attr.costItemId, Price, IfUnchanged(OnClickToBuy));
        else Tip.Show(Language.Of("{0}不足", Store.GetItemName(attr.costItemId)));
    }

    /// <summary>Wraps a step that runs after a wait. It does nothing if the goods have changed in the meantime.</summary>
    private Action IfUnchanged(Action action)
    {
        var previousOffer = attr;
        var previousItem = itemId;
        return () =>
        {
            if (attr == previousOffer && itemId == previousItem && !IsSoldOut) action();
        };
    }

    /// <summary>Gives the player the goods before any screen is refreshed, because a refresh may already replace them with new ones.</summary>
    private void GiveGoods()
    {
        var boughtItem = itemId;
        var count = num;
        var currency = attr.costItemId;
        var price = Price;
        var purchaseCounts = Shelf.PurchaseCounts;
        purchaseCounts[index]++;
        Shelf.PurchaseCounts = purchaseCounts;
        Store.AddItemCount(boughtItem, count);
        if (currency != 0) PackSale.LogPurchase(boughtItem, price, currency);
        Claims.Report(ProductType.货币兑换, boughtItem, count);
        SoundManager.self.SetEffectAC(Shop.ac_buy);
        Shop.RefreshPanel();
        GetNewPanel.Show(new RewardAttr[] { new(boughtItem, count) }, null);
    }

    private void DrawGoods()
    {
        var drawnItem = 0;
        var count = 0;
        rewardItem.Init(attr, ref drawnItem, ref count, "", RewardItem.DefaultSize);
        ItemId = drawnItem;
        Num = count;
    }

    private void ShowPrice()
    {
        img_cost.Object.SetActive(!IsFree);
        txt_btnCost.Object.SetActive(!IsFree);
        txt_VideoFree?.Object.SetActive(IsFree);
        if (IsFree) return;
        ImageUtil.SetSprite(img_cost, UDataManager.GetValueById<UDataItem>(attr.costItemId)?.icon ?? "");
        txt_btnCost.text = Texts.Of(Price);
        txt_btnCost.color = Store.GetItemCount(attr.costItemId) < Price ? PriceColor.Unaffordable : Color.White;
    }
}
