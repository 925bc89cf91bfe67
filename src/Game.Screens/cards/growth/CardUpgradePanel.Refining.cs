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

    private RefiningRanges? bands;

    public RefiningRanges Bands => bands ??= new([whiteNormalRate, greenNormalRate, blueNormalRate, purpleNormalRate, orangeNormalRate],
        [whiteValue, greenValue, blueValue, purpleValue, orangeValue]);

    private IEnumerable<RefindItem> Lines => refindItems.Where(static line => line.Object.ActiveSelf);
    private int FreeLeft => Math.Max(0, Store.TodayCanFreeWashTimes() - Profile.todayFreeWashTimes);

    public void RefreshRefindPanel()
    {
        RefreshHeader();
        isClickRefind = false;
        refindValues = new float[refindItems.Length];
        var table = ConfigData.Instance.cardConfigData[cardId];
        var now = Profile.GetCardAttrLst(table[level], index, table[1]);
        var start = Profile.GetCardAttrLst(table[1], -1, table[1]);
        for (var i = 0; i < refindItems.Length; i++)
        {
            refindItems[i].Object.SetActive(i < now.Count);
            if (i < now.Count) refindItems[i].Refresh(now[i], start[i]);
        }
        ImageUtil.SetSprite(img_normalRefind, IconOf(normalRefindCost));
        ImageUtil.SetSprite(img_speciualRefind, IconOf(speciualRefindCost));
        ChangePrice(false);
        var drawn = RefiningRanges.Drawn(cardId, index);
        if (drawn.Length == refindItems.Length) ShowDrawn(drawn);
    }

    /// <summary>Shows the prices, the free attempts left today, and the best of the new values.</summary>
    public void RefreshOnClick()
    {
        txt_normalRefindCost.text = Texts.Of(curNormalRefindCost);
        txt_speciualRefindCost.text = FreeLeft > 0 ? "免费" : Texts.Of(curSpeciualRefindCost);
        txt_freeSpeciualRefind.text = Language.Of("今日剩余{0}/{1}次免费高级洗练", FreeLeft, Store.TodayCanFreeWashTimes());
        btn_save.SetActive(isClickRefind);
        obj_luck.SetActive(isClickRefind);
        if (!isClickRefind) return;
        // A lower value is only saved on purpose, not by a key.
        NextButton.Highlight(btn_save, !Lines.Any(static line => line.obj_down.ActiveSelf));
        var best = Lines.Where(static line => !line.isLock).Max(static line => line.drawnColor);
        txt_luck.text = RefindItem.NameOf(best);
        txt_luck.color = RefindItem.GetTextColor(best);
    }

    public CardAttrColor GetAttrColor(float attrAddPercent) => Bands.Of(attrAddPercent);

    /// <summary>Only one line can be locked at a time, never the only one, and none while new values aren't saved.</summary>
    public bool CanLock(RefindItem line)
        => !isClickRefind && (line.isLock || Lines.Count() > 1 && !Lines.Any(static other => other.isLock));

    /// <summary>Sets the prices, which are higher while a line is locked.</summary>
    public void ChangePrice(bool isAdd)
    {
        curNormalRefindCost = normalRefindBasePrice + (isAdd ? normalRefindAddPrice : 0);
        curSpeciualRefindCost = speciualRefindBasePrice + (isAdd ? speciualRefindAddPrice : 0);
        RefreshOnClick();
    }

    public void OnClickToNormalRefind()
    {
        var (item, price) = ((int)normalRefindCost, curNormalRefindCost);
        if (!Store.UseItemCount(item, price))
        {
            TopUp.For(item, price, OnClickToNormalRefind);
            return;
        }
        Refine(line => Bands.Draw());
        LogPaid(item, price);
    }

    public void OnClickToSpeciualRefind()
    {
        var (item, price) = ((int)speciualRefindCost, curSpeciualRefindCost);
        var isFree = FreeLeft > 0;
        if (isFree) Profile.todayFreeWashTimes++;
        else if (!Store.UseItemCount(item, price))
        {
            Tip.Show("材料不足");
            return;
        }
        Refine(line => Math.Max(line.curAddPercent, Bands.Draw(line.cardAttrColor)));
        if (!isFree) LogPaid(item, price);
    }

    public void OnClickToSave()
    {
        if (!isClickRefind) return;
        for (var i = 0; i < refindItems.Length; i++)
        {
            var line = refindItems[i];
            if (line.Object.ActiveSelf && !line.isLock) Profile.SetCardAttrPercent(cardId, index, line.cardAttr.attrEnum, refindValues[i]);
        }
        RefiningRanges.ForgetDrawn(cardId, index);
        RefreshRefindPanel();
        ShowFigurePanel.ShowFightValue((int)Profile.CurPlayerId, 0);
    }

    private void Refine(Func<RefindItem, float> draw)
    {
        Profile.CountMission(MissionEveryDay.卡牌洗练);
        var bonuses = Array.ConvertAll(refindItems, line => line.Object.ActiveSelf ? line.isLock ? line.curAddPercent : draw(line) : 0);
        RefiningRanges.SaveDrawn(cardId, index, bonuses);
        ShowDrawn(bonuses);
        SoundManager.Play("card.refine");
        ring.Restart();
    }

    private void ShowDrawn(float[] bonuses)
    {
        isClickRefind = true;
        for (var i = 0; i < refindItems.Length; i++)
        {
            if (refindItems[i].Object.ActiveSelf) refindValues[i] = 1 + refindItems[i].RefreshAfterRefind(bonuses[i]);
        }
        RefreshOnClick();
    }

    private void LogPaid(int item, int price)
        => USDKUtils.ULogSender.send307ConsumeLog(UPayReason.升级物品, cardId, price, item, Store.GetItemCount(item), 1, Page);

    private static string IconOf(ItemIdEnum item) => UDataManager.GetValueById<UDataItem>((int)item)?.icon ?? "";
}
