using System.Collections;

namespace Game.Screens;

/// <summary>Actions on the selected item. Holding a button repeats its action; the rewards are shown together on release.</summary>
public sealed partial class PackagePanel
{
    private const float RepeatDelaySeconds = 0.5f, RepeatIntervalSeconds = 0.12f;

    private static readonly Color DisabledTint = new(0.5f, 0.5f, 0.5f);

    public SceneObject composeBtn;
    /// <summary>The owned and the needed pieces of the card.</summary>
    public Text composeNumText;
    public SceneObject SpComposeBtn;
    public Text runeNumText;
    public SceneObject openGiftBtn;
    public SceneObject obj_holdHint;
    /// <summary>Shown instead of <see cref="openGiftBtn"/> until the box can be opened.</summary>
    public SceneObject Btns;
    public Text txt_opensAt;
    public SceneObject goGetBtn;
    public SceneObject sellBtn;
    /// <summary>The price of a single item.</summary>
    public BtnCostShow sellPrice;
    public SellPanel sellPanel;
    public SoundClip? ac_sell;
    public SoundClip? ac_pieceCompose;

    private readonly List<RewardAttr> newRewards = [];

    private int SelectedItemId => ActiveTab.GetSelectedItemId();
    private bool IsCardPieceSelected => ItemRange.IsCardPiece(SelectedItemId);
    private Capsule? SelectedCapsule => selectCapsule?.id == SelectedItemId ? selectCapsule : null;

    /// <summary>Shows the buttons that fit an item, except the one that makes a card.</summary>
    public void ChangeBtn(int itemId)
    {
        var isBox = BagBoxes.IsRuneBox(itemId) || BagBoxes.IsGrowthBox(itemId);
        var isPiece = ItemRange.IsRunePiece(itemId);
        goGetBtn.SetActive(!isBox && !isPiece);
        sellBtn.SetActive(!isBox && !isPiece);
        SpComposeBtn.SetActive(isPiece);
        openGiftBtn.SetActive(isBox && BagBoxes.CanOpen(itemId));
        Btns.SetActive(isBox && !BagBoxes.CanOpen(itemId));
        obj_holdHint.SetActive(Store.GetItemCount(itemId) > 1);
        txt_opensAt.text = Language.Of("{0}级解锁", BagBoxes.RequiredLevel(itemId));
        if (isPiece) runeNumText.text = FormatCount(Store.GetItemCount(itemId), UDataManager.GetValueById<UDataItem>(itemId)?.pieceCompose ?? 0);
    }

    public bool CheckLevel(int id) => Profile.CheckOpenGrowBox(id);

    public void OnClickToSell()
    {
        if (SelectedItemId != 0) sellPanel.Init(SelectedItemId, spPanel.ActiveSelf, SelectedCapsule);
    }

    public void OnClickToCompose()
    {
        if (selectSpItemId == 0) return;
        var making = new CardMaking(selectSpItemId);
        if (making.HasAllPieces)
        {
            CheckComposeCard(making);
        }
        else if (making.CanUseWildPieces)
        {
            var question = making.Stars switch
            {
                3 => "{0}不足,是否花费{1}张三星万能碎片？",
                4 => "{0}不足,是否花费{1}张四星万能碎片？",
                _ => "{0}不足,是否花费{1}张五星万能碎片？",
            };
            PushPanel.Ask(Language.Of(question, Store.GetItemName(making.PieceId), making.Missing), () => CheckComposeCard(making));
        }
        else if (making.Stars is >= 1 and <= 5)
        {
            Tip.Show("碎片不足");
        }
    }

    public void OnClickComPoseSp()
    {
        if (RuneMaking.Make(selectClItemId) is { } rune) GetNewPanel.Show(new List<RewardAttr> { rune }, null);
        RefreshAfterUse(RuneMaking.CanMake(selectClItemId));
    }

    public void OnClickOpenGift()
    {
        var rewards = BagBoxes.Open(selectClItemId);
        if (rewards.Count > 0) GetNewPanel.Show(rewards, null);
        RefreshAfterUse(BagBoxes.IsRuneBox(selectClItemId) && IsOwned(selectClItemId));
    }

    /// <summary>Called when the button that opens a box or makes a rune or card is pressed down. Holding it repeats the action.</summary>
    public void OnPointerDown()
    {
        StopRoutine(nameof(RepeatUse));
        newRewards.Clear();
        StartRoutine(nameof(RepeatUse));
    }

    public void OnPointerUp()
    {
        StopRoutine(nameof(RepeatUse));
        if (ShowNewRewards()) RefreshPanel();
    }

    /// <summary>Closing the bag while a button is held also shows the rewards.</summary>
    protected override void _OnDisable() => ShowNewRewards();

    private bool ShowNewRewards()
    {
        if (newRewards.Count == 0) return false;
        List<RewardAttr> totals =
        [
            .. newRewards.GroupBy(reward => reward.itemId).Select(group => new RewardAttr(group.Key, group.Sum(reward => reward.num))),
        ];
        newRewards.Clear();
        GetNewPanel.Show(totals, null);
        return true;
    }

    private IEnumerator RepeatUse()
    {
        // While a key is held, the mouse can select another item or open the sale.
        var itemId = SelectedItemId;
        bool CanContinue() => SelectedItemId == itemId && !sellPanel.Object.ActiveSelf;
        yield return Wait.RealSeconds(RepeatDelaySeconds);
        if (!CanContinue()) yield break;
        if (IsCardPieceSelected && !new CardMaking(SelectedItemId).HasAllPieces)
        {
            // Some pieces are missing: offer universal pieces instead, or tell the reason.
            OnClickToCompose();
            yield break;
        }
        while (CanContinue())
        {
            var rewards = UseSelectedItem();
            if (rewards.Count == 0) break;
            newRewards.AddRange(rewards);
            SoundManager.self.SetEffectAC(SoundManager.self.selectSound);
            if (IsCardPieceSelected) ShowCardMaking();
            ShowRemainingCount();
            yield return Wait.RealSeconds(RepeatIntervalSeconds);
        }
        // If its button is hidden before the key is released, nothing else ends the action.
        yield return Wait.Until(() => !CanContinue());
        OnPointerUp();
    }

    /// <summary>Updates the count in the list and in the details.</summary>
    private void ShowRemainingCount()
    {
        var (detailCountText, rowCountText) = IsCardPieceSelected
            ? (spNum, spLst.Find(static cell => cell.selectObj.ActiveSelf)?.num)
            : (clNum, clLst.Find(static cell => cell.selectObj.ActiveSelf)?.num);
        detailCountText.text = Texts.Of(Store.GetItemCount(SelectedItemId));
        if (rowCountText != null) rowCountText.text = "x" + detailCountText.text;
    }

    private List<RewardAttr> UseSelectedItem()
    {
        if (IsCardPieceSelected)
        {
            var making = new CardMaking(SelectedItemId);
            return making.HasAllPieces && TryMakeCard(making) ? [new RewardAttr(making.CardId, 1)] : [];
        }
        return RuneMaking.Make(SelectedItemId) is { } rune ? [rune] : BagBoxes.Open(SelectedItemId);
    }

    public void CheckComposeCard(CardMaking making)
    {
        if (!TryMakeCard(making)) return;
        GetNewPanel.Show(new List<RewardAttr> { new(making.CardId, 1) }, null);
        SoundManager.self.SetEffectAC(ac_pieceCompose);
        RefreshPanel();
        if (IsOwned(making.PieceId)) spLst.Find(item => item.itemId == making.PieceId)?.ShowDetail();
    }

    private static bool TryMakeCard(CardMaking making)
    {
        var spentPieces = making.Make();
        if (spentPieces == 0) return false;
        var pageId = USDKUtils.UCommon.TopChargePageId;
        USDKUtils.ULogSender.send307ConsumeLog(
            UPayReason.购买物品, making.CardId, spentPieces, making.PieceId, Store.GetItemCount(making.PieceId), levelAfterCost: 1, pageId);
        USDKUtils.ULogSender.send307ProductLog((int)ProductType.货币兑换, Texts.Of(making.CardId), "1", Texts.Of(Profile.GetCardNum(making.CardId)));
        return true;
    }

    private void RefreshAfterUse(bool canUseAgain)
    {
        if (canUseAgain) RefreshRuneSp();
        else RefreshPanel();
    }

    /// <summary>Updates the buttons for the selected item of the open tab.</summary>
    private void ShowActions()
    {
        var itemId = SelectedItemId;
        ChangeBtn(itemId);
        composeBtn.SetActive(IsCardPieceSelected);
        // With enough pieces to make the card, there is no need to get more.
        if (IsCardPieceSelected) goGetBtn.SetActive(!new CardMaking(itemId).HasAllPieces);
        sellBtn.Get<UButton>()!.interactable = itemId != 0;
        var price = BagSale.Price(itemId, 1);
        sellPrice.Object.SetActive(price.num > 0);
        img_head.Object.SetActive(itemId != 0);
        var stars = SelectedCapsule?.star ?? UDataManager.GetValueById<UDataItem>(itemId)?.stars ?? 0;
        ImageUtil.SetSprite(img_head, "head_" + Texts.Of(Math.Max(stars, 1)));
        var displayedPrice = new UPayItem { priceInFragments = [new UInternalItem(price.itemId, price.num)] };
        sellPrice.RefreshCostByFragment(displayedPrice, needShowCurrencyFragNum: false);
    }

    private void ShowCardMaking()
    {
        var isCardPiece = ItemRange.IsCardPiece(selectSpItemId);
        composeBtn.SetActive(isCardPiece);
        if (!isCardPiece) return;
        var making = new CardMaking(selectSpItemId);
        composeNumText.text = FormatCount(making.Owned, making.Required);
        composeBtn.Get<Image>()!.color = making.HasAllPieces || making.CanUseWildPieces ? Color.White : DisabledTint;
    }

    private static string FormatCount(int owned, int required) => $"<color=#50e400>{Texts.Of(owned)}</color>/{Texts.Of(required)}";
}
