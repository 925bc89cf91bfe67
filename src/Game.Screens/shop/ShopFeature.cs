namespace Game.Screens;

/// <summary>The featured pack beside each page of the shop, with the contents that this player needs most, and the price.</summary>
public sealed class ShopFeature : Component
{
    /// <summary>The featured pack of each page.</summary>
    public int[] packs = [];
    public Text txt_name;
    public Text txt_words;
    public Text txt_inside;
    /// <summary>The hero whose pieces are in the pack, or otherwise the pack itself.</summary>
    public Image img_hero;
    public Image img_pack;
    public Text txt_hero;
    public GoodsRow goods;
    public OwnedMark owned;
    public BtnCostShow cost;
    public Text txt_left;

    private int pack;

    public void Show(int page)
    {
        pack = packs.ElementAtOrDefault(page);
        Object.SetActive(pack > 0);
        if (pack == 0) return;
        txt_name.text = UDataSupport.Instance.GetItemName(pack);
        txt_words.text = UDataManager.GetValueById<UDataItem>(pack)?.describe ?? "";
        var highlights = PackHighlights.Of(pack);
        txt_inside.text = highlights.Count > 0 ? PackHighlights.GetCaption(pack) : "里面有";
        if (highlights.Count > 0) goods.Show(highlights);
        else goods.ShowPack(pack);
        ShowPicture(highlights.Count > 0 ? highlights[0].itemId : 0);
        ShowPrice();
    }

    public void Open() => ShopPanel.Instance!.OnClickToGiftPanel(pack);

    private void ShowPicture(int itemId)
    {
        var hero = HeroPrice.OfPiece(itemId).Hero;
        img_hero.Object.SetActive(hero > 0);
        img_pack.Object.SetActive(hero == 0);
        if (hero > 0) ImageUtil.SetSprite(img_hero, PictureNames.Figure(hero));
        else ImageUtil.SetSprite(img_pack, UDataManager.GetValueById<UDataItem>(pack)?.icon ?? "");
        txt_hero.text = hero > 0 ? UDataSupport.Instance.GetItemName(hero) : "";
        owned.Show(itemId);
    }

    private void ShowPrice()
    {
        if (USDKUtils.UPay.GetPayConfigItem(pack, count: 1, UDealPayReason.购买, forceMath: false) is { } price) PriceColor.Show(cost, price);
        txt_left.text = ShopPanel.RowOf(pack)?.LimitText ?? "";
    }
}
