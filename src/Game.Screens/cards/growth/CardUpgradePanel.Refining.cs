namespace Game.Screens;

/// <summary>The second page: the bonus of each attribute is rerolled, and the player saves the new values or discards them.</summary>
public sealed partial class CardUpgradePanel
{
    public RefindItem[] refindItems = [];
    public ItemIdEnum normalRefindCost;
    public Text txt_normalRefindCost;
    public Image img_normalRefind;
    public ItemIdEnum speciualRefindCost;
    public Text txt_speciualRefindCost;
    public Image img_speciualRefind;
    public Text txt_freeSpeciualRefind;
    public int normalRefindBasePrice;
    public int normalRefindAddPrice;
    public int speciualRefindBasePrice;
    public int speciualRefindAddPrice;
    public float whiteNormalRate;
    public float greenNormalRate;
    public float blueNormalRate;
    public float purpleNormalRate;
    public float orangeNormalRate;
    public float[] whiteValue = [];
    public float[] greenValue = [];
    public float[] blueValue = [];
    public float[] purpleValue = [];
    public float[] orangeValue = [];
    /// <summary>The best grade among the new values.</summary>
    public Text txt_luck;
    public SceneObject obj_luck;
    public SceneObject btn_save;
    public TweenComponent ring;

    /// <summary>Whether new values were rolled that aren't saved yet.</summary>
    public bool isClickRefind { get; private set; }
    public int curNormalRefindCost { get; private set; }
    public int curSpeciualRefindCost { get; private set; }
    /// <summary>The value that would be saved for each line.</summary>
    public float[] refindValues { get; private set; } = [];

    private RefiningRanges? ranges;

    public RefiningRanges Ranges => ranges ??= new([whiteNormalRate, greenNormalRate, blueNormalRate, purpleNormalRate, orangeNormalRate],
        [whiteValue, greenValue, blueValue, purpleValue, orangeValue]);

    private IEnumerable<RefindItem> VisibleLines => refindItems.Where(static line => line.Object.ActiveSelf);
    private int RemainingFreeAttempts => Math.Max(0, Store.TodayCanFreeWashTimes() - Profile.todayFreeWashTimes);

    public void RefreshRefindPanel()
    {
        RefreshHeader();
        isClickRefind = false;
        refindValues = new float[refindItems.Length];
        var levelRows = ConfigData.Instance.cardConfigData[cardId];
        var currentAttrs = Profile.GetCardAttrLst(levelRows[level], index, levelRows[1]);
        var baseAttrs = Profile.GetCardAttrLst(levelRows[1], index: -1, levelRows[1]);
        for (var i = 0; i < refindItems.Length; i++)
        {
            refindItems[i].Object.SetActive(i < currentAttrs.Count);
            if (i < currentAttrs.Count) refindItems[i].Refresh(currentAttrs[i], baseAttrs[i]);
        }
        ImageUtil.SetSprite(img_normalRefind, IconOf(normalRefindCost));
        ImageUtil.SetSprite(img_speciualRefind, IconOf(speciualRefindCost));
        ChangePrice(hasLockedLine: false);
        var drawnBonuses = RefiningRanges.ReadDrawn(cardId, index);
        if (drawnBonuses.Length == refindItems.Length) ShowDrawnBonuses(drawnBonuses);
    }

    /// <summary>Shows the prices, the free attempts left today, and the best of the new values.</summary>
    public void RefreshOnClick()
    {
        txt_normalRefindCost.text = Texts.Of(curNormalRefindCost);
        txt_speciualRefindCost.text = RemainingFreeAttempts > 0 ? "免费" : Texts.Of(curSpeciualRefindCost);
        txt_freeSpeciualRefind.text = Language.Of("今日剩余{0}/{1}次免费高级洗练", RemainingFreeAttempts, Store.TodayCanFreeWashTimes());
        btn_save.SetActive(isClickRefind);
        obj_luck.SetActive(isClickRefind);
        if (!isClickRefind) return;
        // A lower value is only saved on purpose, not by a key.
        NextButton.Highlight(btn_save, !VisibleLines.Any(static line => line.obj_down.ActiveSelf));
        var bestColor = VisibleLines.Where(static line => !line.isLock).Max(static line => line.drawnColor);
        txt_luck.text = RefindItem.NameOf(bestColor);
        txt_luck.color = RefindItem.GetTextColor(bestColor);
    }

    public CardAttrColor GetAttrColor(float attrAddPercent) => Ranges.Of(attrAddPercent);

    /// <summary>
    /// Whether a line's lock can be switched. Only one line can be locked, never the only one. While new values aren't saved, no lock
    /// changes.
    /// </summary>
    public bool CanLock(RefindItem line)
    {
        if (isClickRefind) return false;
        if (line.isLock) return true;
        return VisibleLines.Count() > 1 && !VisibleLines.Any(static otherLine => otherLine.isLock);
    }

    /// <summary>Sets the prices, which are higher while a line is locked.</summary>
    public void ChangePrice(bool hasLockedLine)
    {
        curNormalRefindCost = normalRefindBasePrice + (hasLockedLine ? normalRefindAddPrice : 0);
        curSpeciualRefindCost = speciualRefindBasePrice + (hasLockedLine ? speciualRefindAddPrice : 0);
        RefreshOnClick();
    }

    public void OnClickToNormalRefind()
    {
        var itemId = (int)normalRefindCost;
        var price = curNormalRefindCost;
        if (!Store.UseItemCount(itemId, price))
        {
            TopUp.For(itemId, price, OnClickToNormalRefind);
            return;
        }
        Refine(line => Ranges.Draw());
        LogPayment(itemId, price);
    }

    public void OnClickToSpeciualRefind()
    {
        var itemId = (int)speciualRefindCost;
        var price = curSpeciualRefindCost;
        var isFree = RemainingFreeAttempts > 0;
        if (isFree)
        {
            Profile.todayFreeWashTimes++;
        }
        else if (!Store.UseItemCount(itemId, price))
        {
            Tip.Show("材料不足");
            return;
        }
        Refine(line => Math.Max(line.curAddPercent, Ranges.Draw(line.cardAttrColor)));
        if (!isFree) LogPayment(itemId, price);
    }

    public void OnClickToSave()
    {
        if (!isClickRefind) return;
        for (var i = 0; i < refindItems.Length; i++)
        {
            var line = refindItems[i];
            if (line.Object.ActiveSelf && !line.isLock) Profile.SetCardAttrPercent(cardId, index, line.cardAttr.attrEnum, refindValues[i]);
        }
        RefiningRanges.DeleteDrawn(cardId, index);
        RefreshRefindPanel();
        ShowFigurePanel.ShowFightValue((int)Profile.CurPlayerId, prePower: 0);
    }

    private void Refine(Func<RefindItem, float> drawBonus)
    {
        Profile.CountMission(MissionEveryDay.卡牌洗练);
        var bonuses = Array.ConvertAll(refindItems, line =>
        {
            if (!line.Object.ActiveSelf) return 0;
            return line.isLock ? line.curAddPercent : drawBonus(line);
        });
        RefiningRanges.SaveDrawn(cardId, index, bonuses);
        ShowDrawnBonuses(bonuses);
        SoundManager.Play("card.refine");
        ring.Restart();
    }

    private void ShowDrawnBonuses(float[] bonuses)
    {
        isClickRefind = true;
        for (var i = 0; i < refindItems.Length; i++)
        {
            if (refindItems[i].Object.ActiveSelf) refindValues[i] = 1 + refindItems[i].RefreshAfterRefind(bonuses[i]);
        }
        RefreshOnClick();
    }

    private void LogPayment(int itemId, int price)
        => USDKUtils.ULogSender.send307ConsumeLog(UPayReason.升级物品, cardId, price, itemId, Store.GetItemCount(itemId), levelAfterCost: 1, PageId);

    private static string IconOf(ItemIdEnum item) => UDataManager.GetValueById<UDataItem>((int)item)?.icon ?? "";
}
