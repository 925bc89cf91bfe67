namespace Game.Screens;

/// <summary>The shared dialog's sweep: collects the rewards of a level without playing it again, once or ten times.</summary>
public sealed class PushSaoDangPanel : Component
{
    private const int TenTimes = 10;
    // The codes for one and for ten sweeps in the log.
    private const int OneSweepLogCode = -3;
    private const int TenSweepsLogCode = -4;

    public Text xiaoHao;
    public Text curTiLi;
    public Image[] tiLiTiao = [];
    public Text txt_saoDangQuan;
    public SceneObject btn_once;
    public SceneObject btn_ten;

    /// <summary>The screen to which closing leads.</summary>
    public PanelName comeFromPanel { get; private set; }
    public int tili { get; private set; }

    private int cost;

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    protected override void OnEnabled() => this.Listen(EnergyAddEvent.ENERGY_ADD_EVENT, () => RefreshPanel(comeFromPanel));

    public void RefreshPanel(PanelName sourcePanel)
    {
        txt_saoDangQuan.text = "x" + Texts.Of(Store.GetItemCount((int)ItemIdEnum.扫荡券));
        if (sourcePanel != PanelName.无) comeFromPanel = sourcePanel;
        cost = LevelGoalManager.Instance!.CurStamina;
        xiaoHao.text = Texts.Of(cost);
        tili = Profile.GetPlayerTiLiItemId((int)Profile.CurPlayerId);
        var ownedStamina = Store.GetItemCount(tili);
        var maxStamina = Store.GetMaxTiLi(tili);
        curTiLi.text = $"{ownedStamina}/{maxStamina}";
        StaminaBar.Show(tiLiTiao, (float)ownedStamina / maxStamina);
        var canSweepTen = ownedStamina >= TenTimes * cost;
        NextButton.Highlight(btn_ten, canSweepTen);
        NextButton.Highlight(btn_once, !canSweepTen && ownedStamina >= cost);
    }

    public void OnClickToSaoDangOnce()
    {
        if (Sweep(1, OneSweepLogCode)) PlayLog.Send(isSuccess: true);
    }

    public void OnClickToSaoDangTenTimes() => Sweep(TenTimes, TenSweepsLogCode);

    public void OnClickToGoBack()
    {
        var returnPanel = comeFromPanel;
        comeFromPanel = PanelName.无;
        GetInParents<PushPanel>(withHidden: true)!.OnClickToGoBack(returnPanel);
    }

    /// <summary>Returns false if stamina is missing. The player is then offered some, and comes back here afterwards.</summary>
    private bool Sweep(int times, int reason)
    {
        if (!Store.UseItemCount(tili, times * cost))
        {
            PushPanel.OfferStamina(PanelName.扫荡界面);
            return false;
        }
        Profile.CountMission(MissionEveryDay.关卡挑战, times);
        USDKUtils.ULogSender.send307ConsumeLog(
            UPayReason.购买物品, reason, times * cost, tili, Store.GetItemCount(tili), levelAfterCost: 1, USDKUtils.UCommon.TopChargePageId);
        PushPanel.ShowSaoDangSuccess(times, PanelName.扫荡界面);
        return true;
    }
}
