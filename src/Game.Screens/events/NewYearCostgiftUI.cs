namespace Game.Screens;

/// <summary>Rewards for diamonds that were spent during the event.</summary>
public sealed class NewYearCostgiftUI : NewYearActivityUI
{
    public Text costCount;
    public NewyearCostDiamondItem[] diamondArry = [];

    public override void Show()
    {
        base.Show();
        Refresh();
    }

    public override bool IsRedPoint() => Array.Exists(diamondArry, static row => row.CanGet());

    // Diamonds spent on the night market, or on stamina while this page is open, count here too.
    protected override void OnEnabled()
        => this.Listen<ItemCountChangeEvent>(ItemCountChangeEvent.ITEM_COUNT_CHANGE_EVENT, change =>
        {
            if (change.itemId == UConstants.DIAMOND_ID) Refresh();
        });

    private void Refresh()
    {
        costCount.text = Texts.Of(DataManager.Instance.NewYearCostDiamondCount);
        foreach (var row in diamondArry) row.Init();
        RefreshRedP();
    }
}
