using System.Collections;

namespace Game.Screens;

/// <summary>Sells stamina in the shared dialog: a fixed amount, or all that is missing. The prices rise with every purchase of the day.</summary>
public sealed class PushAddEnergyPanel : Component
{
    private const string DailyLimitMessage = "今日购买次数已达上限";

    public Text txt_tiLi;
    public Image[] imgs_tiLiTiao = [];
    public int diamondCostStart_Buy = 150;
    public int diamondCostDelta_Buy = 100;
    public int diamondCostMax_Buy = 350;
    public int diamondCostStart_Fill = 120;
    public int diamondCostDelta_Fill = 60;
    public int diamondCostMax_Fill = 300;
    public Text txt_diamondCost_buy;
    public Text txt_buyInfo;
    public Text txt_diamondCost_fill;
    public Text txt_fillInfo;
    /// <summary>The captions of the two offers, with the stamina that they bring.</summary>
    public Text txt_buy;
    public Text txt_fill;
    /// <summary>Gold while stamina is missing and can be bought.</summary>
    public NextButton btn_fill;
    /// <summary>The plain look of <see cref="btn_fill"/>.</summary>
    public SceneObject obj_fillPlain;
    public SceneObject btn_buy;
    public int buyTiLiNum = 60;

    public int tiliId { get; private set; }
    /// <summary>The stamina that is shown; after a purchase it counts up.</summary>
    public int pretiLiCount { get; private set; }
    public int maxtiLiCount { get; private set; }
    public int curCostDiamond_buy { get; private set; }
    public int curCostDiamond_fill { get; private set; }
    /// <summary>The screen to which closing leads.</summary>
    public PanelName comeFromPanel { get; private set; }

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    protected override void OnEnabled()
    {
        this.Listen(EnergyAddEvent.ENERGY_ADD_EVENT, EnergyAddCall);
        StartRoutine(Midnight.Watch(RefreshInfo));
    }

    /// <summary>Called when stamina has regenerated.</summary>
    public void EnergyAddCall(object? sender, UGameEvent? evt) => RefreshPanel(comeFromPanel);

    public void RefreshPanel(PanelName comeFromPanel)
    {
        if (comeFromPanel != PanelName.无) this.comeFromPanel = comeFromPanel;
        tiliId = Profile.GetPlayerTiLiItemId((int)Profile.CurPlayerId);
        maxtiLiCount = Store.GetMaxTiLi(tiliId);
        StopRoutine(nameof(RollEnergy));
        ShowStamina(Store.GetItemCount(tiliId));
        RefreshInfo();
    }

    public void RefreshInfo()
    {
        curCostDiamond_buy = Math.Min(diamondCostMax_Buy, diamondCostStart_Buy + diamondCostDelta_Buy * Profile.todayTiLiBuyTimes);
        curCostDiamond_fill = Math.Min(diamondCostMax_Fill, diamondCostStart_Fill + diamondCostDelta_Fill * Profile.todayTiLiFillTimes);
        PriceColour.Show(txt_diamondCost_buy, curCostDiamond_buy);
        txt_diamondCost_fill.text = Texts.Of(curCostDiamond_fill);
        var missing = Math.Max(maxtiLiCount - Store.GetItemCount(tiliId), 0);
        var (buys, fills) = (Store.TodayCanBuyTiLiTimes() - Profile.todayTiLiBuyTimes, Store.TodayCanFillTiLiTimes() - Profile.todayTiLiFillTimes);
        txt_buy.text = $"{Language.Of("购买体力")} +{buyTiLiNum}";
        txt_fill.text = missing == 0 ? "体力已满" : $"{Language.Of("补满体力")} +{missing}";
        txt_buyInfo.text = $"{buys}/{Store.TodayCanBuyTiLiTimes()}";
        txt_fillInfo.text = $"{fills}/{Store.TodayCanFillTiLiTimes()}";
        btn_fill.Show(missing > 0 && fills > 0 && Store.DiamondCount >= curCostDiamond_fill);
        NextButton.GreyOut(obj_fillPlain, missing == 0 || fills <= 0);
        NextButton.GreyOut(btn_buy, buys <= 0);
        if (Store.DiamondCount < curCostDiamond_fill) txt_diamondCost_fill.color = PriceColour.TooMuch;
    }

    /// <summary>Buys the fixed amount, which may exceed the maximum.</summary>
    public void OnClickToRecoverEnergyByCoin()
    {
        if (Profile.todayTiLiBuyTimes >= Store.TodayCanBuyTiLiTimes())
        {
            Tip.Show(DailyLimitMessage);
            return;
        }
        if (!Pay(curCostDiamond_buy, OnClickToRecoverEnergyByCoin)) return;
        Profile.todayTiLiBuyTimes++;
        Gain(buyTiLiNum);
    }

    /// <summary>Buys all that is missing. Reads the stored count, as the displayed one may lag behind.</summary>
    public void OnClickToRecoverEnergyByDiamond()
    {
        var missing = maxtiLiCount - Store.GetItemCount(tiliId);
        if (missing <= 0 || Profile.todayTiLiFillTimes >= Store.TodayCanFillTiLiTimes())
        {
            Tip.Show(missing <= 0 ? "体力已满" : DailyLimitMessage);
            return;
        }
        if (!Pay(curCostDiamond_fill, OnClickToRecoverEnergyByDiamond)) return;
        Profile.todayTiLiFillTimes++;
        Gain(missing);
    }

    public void RefreshEnergy()
    {
        RefreshInfo();
        StopRoutine(nameof(RollEnergy));
        // The dialog may have been closed while the player was buying diamonds.
        if (Object.ActiveInTree) StartRoutine(nameof(RollEnergy));
    }

    public void OnClickToGoBack()
    {
        var origin = comeFromPanel;
        comeFromPanel = PanelName.无;
        GetInParents<PushPanel>(true)!.OnClickToGoBack(origin);
    }

    /// <summary>Returns false if diamonds are missing. They are offered for money, and after that purchase <paramref name="again"/> runs.</summary>
    private bool Pay(int price, Action again)
    {
        const int diamond = (int)ItemIdEnum.钻石;
        if (Store.UseDiamond(price))
        {
            USDKUtils.ULogSender.send307ConsumeLog(
                UPayReason.购买物品, tiliId, price, diamond, Store.DiamondCount, 1, USDKUtils.UCommon.TopChargePageId);
            return true;
        }
        TopUp.For(diamond, price, again);
        return false;
    }

    private void Gain(int count)
    {
        Store.AddItemCount(tiliId, count);
        Claims.Report(ProductType.货币兑换, tiliId, count);
        RefreshEnergy();
    }

    private IEnumerator RollEnergy() => LerpRoutine.Count(pretiLiCount, Store.GetItemCount(tiliId), 1, ShowStamina);

    private void ShowStamina(int count)
    {
        pretiLiCount = count;
        txt_tiLi.text = $"{count}/{maxtiLiCount}";
        StaminaBar.Show(imgs_tiLiTiao, (float)count / maxtiLiCount);
    }
}
