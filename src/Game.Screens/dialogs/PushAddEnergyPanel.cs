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
        PriceColor.Show(txt_diamondCost_buy, curCostDiamond_buy);
        txt_diamondCost_fill.text = Texts.Of(curCostDiamond_fill);
        var missingStamina = Math.Max(maxtiLiCount - Store.GetItemCount(tiliId), 0);
        var buysLeft = Store.TodayCanBuyTiLiTimes() - Profile.todayTiLiBuyTimes;
        var fillsLeft = Store.TodayCanFillTiLiTimes() - Profile.todayTiLiFillTimes;
        txt_buy.text = $"{Language.Of("购买体力")} +{buyTiLiNum}";
        txt_fill.text = missingStamina == 0 ? "体力已满" : $"{Language.Of("补满体力")} +{missingStamina}";
        txt_buyInfo.text = $"{buysLeft}/{Store.TodayCanBuyTiLiTimes()}";
        txt_fillInfo.text = $"{fillsLeft}/{Store.TodayCanFillTiLiTimes()}";
        btn_fill.Show(missingStamina > 0 && fillsLeft > 0 && Store.DiamondCount >= curCostDiamond_fill);
        NextButton.GreyOut(obj_fillPlain, missingStamina == 0 || fillsLeft <= 0);
        NextButton.GreyOut(btn_buy, buysLeft <= 0);
        if (Store.DiamondCount < curCostDiamond_fill) txt_diamondCost_fill.color = PriceColor.Unaffordable;
    }

    /// <summary>Buys the fixed amount, which may exceed the maximum.</summary>
    public void OnClickToRecoverEnergyByCoin()
    {
        if (Profile.todayTiLiBuyTimes >= Store.TodayCanBuyTiLiTimes())
        {
            Tip.Show(DailyLimitMessage);
            return;
        }
        if (!TryPay(curCostDiamond_buy, OnClickToRecoverEnergyByCoin)) return;
        Profile.todayTiLiBuyTimes++;
        AddStamina(buyTiLiNum);
    }

    /// <summary>Buys all that is missing. Reads the stored count, as the displayed one may lag behind.</summary>
    public void OnClickToRecoverEnergyByDiamond()
    {
        var missingStamina = maxtiLiCount - Store.GetItemCount(tiliId);
        if (missingStamina <= 0)
        {
            Tip.Show("体力已满");
            return;
        }
        if (Profile.todayTiLiFillTimes >= Store.TodayCanFillTiLiTimes())
        {
            Tip.Show(DailyLimitMessage);
            return;
        }
        if (!TryPay(curCostDiamond_fill, OnClickToRecoverEnergyByDiamond)) return;
        Profile.todayTiLiFillTimes++;
        AddStamina(missingStamina);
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
        var returnPanel = comeFromPanel;
        comeFromPanel = PanelName.无;
        GetInParents<PushPanel>(withHidden: true)!.OnClickToGoBack(returnPanel);
    }

    /// <summary>Returns false if diamonds are missing. They are offered for money, and after that purchase <paramref name="retry"/> runs.</summary>
    private bool TryPay(int price, Action retry)
    {
        const int diamondId = (int)ItemIdEnum.钻石;
        if (Store.UseDiamond(price))
        {
            USDKUtils.ULogSender.send307ConsumeLog(
                UPayReason.购买物品, tiliId, price, diamondId, Store.DiamondCount, levelAfterCost: 1, USDKUtils.UCommon.TopChargePageId);
            return true;
        }
        TopUp.For(diamondId, price, retry);
        return false;
    }

    private void AddStamina(int count)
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
