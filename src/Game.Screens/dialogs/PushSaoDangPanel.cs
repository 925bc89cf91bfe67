namespace Game.Screens;

/// <summary>The shared dialog's offer to take what a level brings without playing it again, once or ten times.</summary>
public sealed class PushSaoDangPanel : Component
{
    private const int TenTimes = 10;
    // What the log calls a sweep and ten of them.
    private const int OneSweep = -3;
    private const int TenSweeps = -4;

    public Text xiaoHao;
    public Text curTiLi;
    public Image[] tiLiTiao = [];
    public Text txt_saoDangQuan;
    public SceneObject btn_once;
    public SceneObject btn_ten;

    /// <summary>Where closing leads.</summary>
    public PanelName comeFromPanel { get; private set; }
    public int tili { get; private set; }

    private int cost;

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    protected override void OnEnabled() => this.Listen(EnergyAddEvent.ENERGY_ADD_EVENT, () => RefreshPanel(comeFromPanel));

    public void RefreshPanel(PanelName comeFromPanle)
    {
        txt_saoDangQuan.text = "x" + Texts.Of(Store.GetItemCount((int)ItemIdEnum.扫荡券));
        if (comeFromPanle != PanelName.无) comeFromPanel = comeFromPanle;
        cost = LevelGoalManager.Instance!.CurStamina;
        xiaoHao.text = Texts.Of(cost);
        tili = Profile.GetPlayerTiLiItemId((int)Profile.CurPlayerId);
        var (owned, most) = (Store.GetItemCount(tili), Store.GetMaxTiLi(tili));
        curTiLi.text = $"{owned}/{most}";
        StaminaBar.Show(tiLiTiao, (float)owned / most);
        var canTen = owned >= TenTimes * cost;
        NextButton.Gild(btn_ten, canTen);
        NextButton.Gild(btn_once, !canTen && owned >= cost);
    }

    public void OnClickToSaoDangOnce()
    {
        if (Sweep(1, OneSweep)) PlayLog.Send(true);
    }

    public void OnClickToSaoDangTenTimes() => Sweep(TenTimes, TenSweeps);

    public void OnClickToGoBack()
    {
        var origin = comeFromPanel;
        comeFromPanel = PanelName.无;
        GetInParents<PushPanel>(true)!.OnClickToGoBack(origin);
    }

    /// <summary>Whoever is too tired is offered stamina, and finds his way back.</summary>
    private bool Sweep(int times, int reason)
    {
        if (!Store.UseItemCount(tili, times * cost))
        {
            PushPanel.OfferStamina(PanelName.扫荡界面);
            return false;
        }
        Profile.CountMission(MissionEveryDay.关卡挑战, times);
        USDKUtils.ULogSender.send307ConsumeLog(UPayReason.购买物品, reason, times * cost, tili, Store.GetItemCount(tili), 1, USDKUtils.UCommon.TopChargePageId);
        PushPanel.ShowSaoDangSuccess(times, PanelName.扫荡界面);
        return true;
    }
}
