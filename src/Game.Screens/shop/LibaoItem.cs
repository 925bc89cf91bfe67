namespace Game.Screens;

/// <summary>The contents of the offer screen, the same for all packs: what lies in a pack and what it costs is read from the tables.</summary>
public sealed class LibaoItem : Component
{
    private const int DefaultHero = (int)ItemIdEnum.瓦伦;

    /// <summary>Packs that can be bought any number of times.</summary>
    private static readonly GiftType[] Repeatable =
    [
        GiftType.莫萨礼包, GiftType.瓦伦贡达碎片礼包, GiftType.橙装大礼包, GiftType.神秘卡牌礼包, GiftType.斐恩元素礼包, GiftType.低级装备礼包,
        GiftType.高级装备礼包,
    ];

    private static readonly GiftType[] PacksOutsideShop =
        [GiftType.莫萨礼包, GiftType.首充免费奖励礼包, GiftType.斐恩春节礼包, GiftType.斐恩元素礼包, GiftType.成长礼包];

    public SceneObject obj_havedBuyBtn;
    public SceneObject obj_buyBtn;
    public SceneObject closeBtn;
    public Text txt_title;
    public Text txt_words;
    public Text txt_daojishi;
    public Text txt_price;
    public BtnCostShow cost;
    /// <summary>The model of the hero.</summary>
    public UIModelItem hero;
    public GoodsRow goods;
    /// <summary>The caption above examples of what can be drawn.</summary>
    public Text txt_inside;
    /// <summary>The name beside a single item.</summary>
    public Text txt_name;
    /// <summary>The choices of the element pack, once it is paid.</summary>
    public SceneObject obj_feienYuan;
    public SceneObject obj_describe;
    /// <summary>The month card for hero pieces: three heroes, and what a day and the whole month bring.</summary>
    public SceneObject obj_pieces;
    public RolePieceGift[] item_reward = [];
    public Text txt_miaoshu;
    public Text txt_leiji;
    /// <summary>Says that the pack can also be found in the shop.</summary>
    public SceneObject obj_inShop;

    /// <summary>Whether the element pack is paid for, but nothing has been chosen yet.</summary>
    public bool MustChoose => type == GiftType.斐恩元素礼包 && Profile.CloseBtn == 1;

    private GiftType type;
    private int shownHero;

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;
    private GiftPanel Panel => GetInParents<GiftPanel>(withHidden: true)!;
    private int ItemId => type == GiftType.月卡礼包 ? MonthCards.DiamondCard : (int)type;

    private bool IsOwned => type switch
    {
        GiftType.斐恩春节礼包 => Profile.IsBuySpring == 1,
        GiftType.卢玛隆王者月卡礼包 => Profile.isHaveBuyRolePiece,
        _ => ShopPanel.RowOf(ItemId) is { PurchasesLeft: <= 0 } || (!Repeatable.Contains(type) && Store.GetItemCount(ItemId) > 0),
    };

    public void Show(GiftType type)
    {
        this.type = type;
        var isEvent = type == GiftType.莫萨礼包;
        txt_title.text = isEvent ? "每日累充" : Store.GetItemName(ItemId);
        txt_words.text = isEvent ? "莫萨给每天都来的人留了点东西。" : (UDataManager.GetValueById<UDataItem>(ItemId)?.describe ?? "");
        txt_daojishi.text = "";
        obj_havedBuyBtn.SetActive(IsOwned);
        obj_buyBtn.SetActive(!IsOwned && !MustChoose);
        closeBtn.SetActive(!MustChoose);
        obj_inShop.SetActive(!IsOwned && !PacksOutsideShop.Contains(type));
        ShowPrice();
        ShowGoods();
    }

    public void Onclick()
    {
        if (type == GiftType.莫萨礼包) Panel.OnClickToMosa();
        else if (type == GiftType.月卡礼包) OnClickToMonster();
        else Panel.OnClickToBuy();
    }

    public void OnCickToBuy(int index) => Panel.OnClickToBuyByIndex(index);

    public void Close() => Panel.OnClose();

    /// <summary>Buys the month card. While the shop is open, its own row sells the card and counts the purchase.</summary>
    public void OnClickToMonster()
    {
        if (ShopPanel.RowOf(MonthCards.DiamondCard) is { } row) row.OnClickToBuy();
        else CheckMonster();
    }

    public void CheckMonster() => PackSale.Sell(MonthCards.DiamondCard, count: 1, USDKUtils.UCommon.TopChargePageId, () =>
    {
        Claims.Report(ProductType.充值产出, MonthCards.DiamondCard, 1);
        var diamonds = PackSale.StartMonthCard(ProductType.充值产出);
        Profile.MissionOrderYue = 1;
        GetNewPanel.Show(diamonds, CloseQuestions);
    });

    /// <summary>Closes the questions that were open because diamonds were missing.</summary>
    private void CloseQuestions()
    {
        if (Object.Exists()) Panel.OnClose();
        var screens = UPanelManager.Instance!;
        if (screens.IsOpen(nameof(PushCurrencyConfirmPanel))) PushCurrencyConfirmPanel.Instance!.OnClose();
        if (screens.IsOpen(nameof(PushPanel))) screens.HidePanel<PushPanel>();
    }

    private void ShowPrice()
    {
        var price = type == GiftType.莫萨礼包 ? null : USDKUtils.UPay.GetPayConfigItem(ItemId, count: 1, UDealPayReason.购买, forceMath: false);
        var isDiamonds = price is { priceInDiamond: > 0 };
        cost.Object.SetActive(isDiamonds);
        txt_price.Object.SetActive(!isDiamonds);
        if (isDiamonds) cost.RefreshCost(price!, needShowCurFragmentNum: false);
        else txt_price.text = type switch
        {
            GiftType.莫萨礼包 => "去看看",
            GiftType.首充免费奖励礼包 => GiftPanel.HasPaid ? "领取" : "去商店",
            _ => Language.Of("{0}元购买", MoneyPrice.Of(ItemId)),
        };
    }

    private void ShowGoods()
    {
        var isHeroMonthCard = type == GiftType.卢玛隆王者月卡礼包;
        obj_pieces.SetActive(isHeroMonthCard);
        obj_feienYuan.SetActive(MustChoose);
        obj_describe.SetActive(type == GiftType.斐恩元素礼包);
        goods.Object.SetActive(!isHeroMonthCard && !MustChoose);
        txt_name.text = txt_inside.text = "";
        var contents = GetContents();
        if (isHeroMonthCard)
        {
            ShowHeroPieces(contents);
        }
        else if (goods.Object.ActiveSelf)
        {
            goods.Show(contents);
            if (Profile.GetGiftDraws(ItemId) > 0) txt_inside.text = PackHighlights.GetCaption(ItemId);
            else if (contents is [var onlyItem]) txt_name.text = Store.GetItemName(onlyItem.itemId);
        }
        var firstHero = contents.ConvertAll(good => HeroOf(good.itemId)).Find(id => id > 0);
        if (firstHero > 0) ShowHero(firstHero);
        else ShowHero(type == GiftType.莫萨礼包 ? (int)ItemIdEnum.莫萨 : DefaultHero);
    }

    private List<RewardAttr> GetContents() => type switch
    {
        GiftType.月卡礼包 => [new RewardAttr(MonthCards.DiamondCard, 1)],
        GiftType.卢玛隆王者月卡礼包 => ShowGiftBox.Instance!.GetRoleGift(),
        GiftType.斐恩元素礼包 => [.. GiftPanel.ElementPackChoices],
        GiftType.莫萨礼包 => [.. Profile.listActivity.SelectMany(static day => day.rewards)],
        _ => PackHighlights.Of(ItemId) is { Count: > 0 } highlights ? highlights : Profile.GetGiftContents(ItemId),
    };

    /// <summary>Shows a hero, who opens the arms once.</summary>
    private void ShowHero(int heroId)
    {
        if (heroId == shownHero) return;
        shownHero = heroId;
        hero.ShowUIModel(heroId, index: -1, async: false);
        if (hero.dir_uiModel.GetValueOrDefault(hero.curUIModelId) is not { } model) return;
        model.Get<UIRole>()?.SetModelAnim(ModelAnimType.UiShow, onlyIdle: false);
        SoundManager.Play("gift.arms");
    }

    private void ShowHeroPieces(List<RewardAttr> list)
    {
        item_reward.Show(list, (pieces, reward) => pieces.Init(Profile.GetPlayerPieceId(HeroOf(reward.itemId)), num: 0, isLibao: true));
        if (list.Count == 0) return;
        var hero = HeroOf(list[0].itemId);
        txt_miaoshu.text = Language.Of("每天可额外领取10枚{0}", Store.GetItemName(Profile.GetPlayerPieceId(hero)));
        txt_leiji.text = Language.Of("累积可获得王者级{0}", Store.GetItemName(hero));
    }

    /// <summary>Returns the hero that an item is or whose pieces it is; 0 for other items.</summary>
    private static int HeroOf(int itemId) => Profile.isRoleOrRolePiece(itemId) ? itemId : HeroPrice.OfPiece(itemId).Hero;
}
