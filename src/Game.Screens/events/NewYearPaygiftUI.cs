namespace Game.Screens;

/// <summary>Rewards for diamonds that were bought during the event.</summary>
public sealed class NewYearPaygiftUI : NewYearActivityUI
{
    public Text buyCount;
    public NewyearBuyDiamondItem[] diamondArry = [];

    public override void Show()
    {
        base.Show();
        Refresh();
    }

    public override bool IsRedPoint() => USDKUtils.UPay.CanCharge && Array.Exists(diamondArry, static row => row.CanGet());

    protected override void OnEnabled() => this.Listen<ActivityChangeEvent>(ActivityChangeEvent.ACTIVITY_CHANGE_TAG, _ => Refresh());

    private void Refresh()
    {
        buyCount.text = Texts.Of(DataManager.Instance.NewYearBuyDiamondCount);
        foreach (var row in diamondArry) row.Init();
        RefreshRedP();
    }
}
