using System.Collections;

namespace Game.Screens;

/// <summary>Actions on the selected item. Holding a button repeats its action; the rewards are shown together on release.</summary>
public sealed partial class PackagePanel
{
    private const float SecondsToHold = 0.5f, SecondsApart = 0.12f;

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

    private readonly List<RewardAttr> won = [];

    private int Chosen => Current.Chosen();
    private bool IsCardPieceChosen => ItemRange.IsCardPiece(Chosen);
    private Capsule? ChosenCapsule => selectCapsule?.id == Chosen ? selectCapsule : null;

    /// <summary>Shows the buttons that fit an item, except the one that makes a card.</summary>
    public void ChangeBtn(int itemId)
    {
        var (isBox, isPiece) = (BagBoxes.IsRuneBox(itemId) || BagBoxes.IsGrowthBox(itemId), ItemRange.IsRunePiece(itemId));
        goGetBtn.SetActive(!isBox && !isPiece);
        sellBtn.SetActive(!isBox && !isPiece);
        SpComposeBtn.SetActive(isPiece);
        openGiftBtn.SetActive(isBox && BagBoxes.CanOpen(itemId));
        Btns.SetActive(isBox && !BagBoxes.CanOpen(itemId));
        obj_holdHint.SetActive(Store.GetItemCount(itemId) > 1);
        txt_opensAt.text = Language.Of("{0}级解锁", BagBoxes.OpensAt(itemId));
        if (isPiece) runeNumText.text = Share(Store.GetItemCount(itemId), UDataManager.GetValueById<UDataItem>(itemId)?.pieceCompose ?? 0);
    }

    public bool CheckLevel(int id) => Profile.CheckOpenGrowBox(id);

    public void OnClickToSell()
    {
        if (Chosen != 0) sellPanel.Init(Chosen, spPanel.ActiveSelf, ChosenCapsule);
    }

    public void OnClickToCompose()
    {
        if (selectSpItemId == 0) return;
        var making = new CardMaking(selectSpItemId);
        if (making.HasAll) CheckComposeCard(making);
        else if (making.CanFillUp)
        {
            var question = making.Stars switch
            {
                3 => "{0}不足,是否花费{1}张三星万能碎片？",
                4 => "{0}不足,是否花费{1}张四星万能碎片？",
                _ => "{0}不足,是否花费{1}张五星万能碎片？",
            };
            PushPanel.Ask(Language.Of(question, Store.GetItemName(making.Piece), making.Missing), () => CheckComposeCard(making));
        }
        else if (making.Stars is >= 1 and <= 5) Tip.Show("碎片不足");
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
        RefreshAfterUse(BagBoxes.IsRuneBox(selectClItemId) && IsHeld(selectClItemId));
    }

    /// <summary>Called when the button that opens a box or makes a rune or card is pressed down. Holding it repeats the action.</summary>
    public void OnPointerDown()
    {
        StopRoutine(nameof(RepeatUse));
        won.Clear();
        StartRoutine(nameof(RepeatUse));
    }

    public void OnPointerUp()
    {
        StopRoutine(nameof(RepeatUse));
        if (ShowWon()) RefreshPanel();
    }

    /// <summary>Closing the bag while a button is held also shows the rewards.</summary>
    protected override void _OnDisable() => ShowWon();

    private bool ShowWon()
    {
        if (won.Count == 0) return false;
        List<RewardAttr> all = [.. won.GroupBy(reward => reward.itemId).Select(kind => new RewardAttr(kind.Key, kind.Sum(reward => reward.num)))];
        won.Clear();
        GetNewPanel.Show(all, null);
        return true;
    }

    private IEnumerator RepeatUse()
    {
        // While a key is held, the mouse can select another item or open the sale.
        var item = Chosen;
        bool IsStill() => Chosen == item && !sellPanel.Object.ActiveSelf;
        yield return Wait.RealSeconds(SecondsToHold);
        if (!IsStill()) yield break;
        if (IsCardPieceChosen && !new CardMaking(Chosen).HasAll)
        {
            // Some pieces are missing: offer universal pieces instead, or tell the reason.
            OnClickToCompose();
            yield break;
        }
        while (IsStill() && UseOnce() is { Count: > 0 } rewards)
        {
            won.AddRange(rewards);
            SoundManager.self.SetEffectAC(SoundManager.self.selectSound);
            if (IsCardPieceChosen) ShowCardMaking();
            ShowLeft();
            yield return Wait.RealSeconds(SecondsApart);
        }
        // If its button is hidden before the key is released, nothing else ends the action.
        yield return Wait.Until(() => !IsStill());
        OnPointerUp();
    }

    /// <summary>Updates the count in the list and in the details.</summary>
    private void ShowLeft()
    {
        var (beside, inList) = IsCardPieceChosen
            ? (spNum, spLst.Find(static place => place.selectObj.ActiveSelf)?.num)
            : (clNum, clLst.Find(static place => place.selectObj.ActiveSelf)?.num);
        beside.text = Texts.Of(Store.GetItemCount(Chosen));
        if (inList != null) inList.text = "x" + beside.text;
    }

    private List<RewardAttr> UseOnce()
    {
        if (IsCardPieceChosen)
        {
            var making = new CardMaking(Chosen);
            return making.HasAll && TryMake(making) ? [new RewardAttr(making.Card, 1)] : [];
        }
        return RuneMaking.Make(Chosen) is { } rune ? [rune] : BagBoxes.Open(Chosen);
    }

    public void CheckComposeCard(CardMaking making)
    {
        if (!TryMake(making)) return;
        GetNewPanel.Show(new List<RewardAttr> { new(making.Card, 1) }, null);
        SoundManager.self.SetEffectAC(ac_pieceCompose);
        RefreshPanel();
        if (IsHeld(making.Piece)) spLst.Find(item => item.itemId == making.Piece)?.ShowDetail();
    }

    private static bool TryMake(CardMaking making)
    {
        var spent = making.Make();
        if (spent == 0) return false;
        var page = USDKUtils.UCommon.TopChargePageId;
        USDKUtils.ULogSender.send307ConsumeLog(UPayReason.购买物品, making.Card, spent, making.Piece, Store.GetItemCount(making.Piece), 1, page);
        USDKUtils.ULogSender.send307ProductLog((int)ProductType.货币兑换, Texts.Of(making.Card), "1", Texts.Of(Profile.GetCardNum(making.Card)));
        return true;
    }

    private void RefreshAfterUse(bool isMore)
    {
        if (isMore) RefreshRuneSp();
        else RefreshPanel();
    }

    /// <summary>Updates the buttons for the selected item of the open tab.</summary>
    private void ShowActions()
    {
        var chosen = Chosen;
        ChangeBtn(chosen);
        composeBtn.SetActive(IsCardPieceChosen);
        // With enough pieces to make the card, there is no need to get more.
        if (composeBtn.ActiveSelf) goGetBtn.SetActive(!new CardMaking(chosen).HasAll);
        sellBtn.Get<UButton>()!.interactable = chosen != 0;
        var price = BagSale.Price(chosen, 1);
        sellPrice.Object.SetActive(price.num > 0);
        img_head.Object.SetActive(chosen != 0);
        var stars = ChosenCapsule?.star ?? UDataManager.GetValueById<UDataItem>(chosen)?.stars ?? 0;
        ImageUtil.SetSprite(img_head, "head_" + Texts.Of(Math.Max(stars, 1)));
        sellPrice.RefreshCostByFragment(new UPayItem { priceInFragments = [new UInternalItem(price.itemId, price.num)] }, false);
    }

    private void ShowCardMaking()
    {
        composeBtn.SetActive(ItemRange.IsCardPiece(selectSpItemId));
        if (!composeBtn.ActiveSelf) return;
        var making = new CardMaking(selectSpItemId);
        composeNumText.text = Share(making.Owned, making.Required);
        composeBtn.Get<Image>()!.color = making.HasAll || making.CanFillUp ? Color.White : DisabledTint;
    }

    private static string Share(int have, int need) => $"<color=#50e400>{Texts.Of(have)}</color>/{Texts.Of(need)}";
}
