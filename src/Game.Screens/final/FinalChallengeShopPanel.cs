namespace Game.Screens;

/// <summary>Sells boxes for points, three a day.</summary>
public sealed class FinalChallengeShopPanel : UPanelBase<FinalChallengeShopPanel>
{
    private const int DefaultDailyLimit = 3;

    public Text buyCountText;
    /// <summary>How many are sold a day.</summary>
    public int num = DefaultDailyLimit;
    public FinalChest[] boxes = [];

    private bool isOpening;

    /// <summary>Whether a box can be bought now.</summary>
    public static bool CanBuy => FinalBoxes.TodayRemoveCount < DefaultDailyLimit && FinalBoxes.CanPay(0);

    public static void Show() => Open().Refresh();

    public void Refresh()
    {
        var remainingCount = Math.Max(num - FinalBoxes.TodayRemoveCount, 0);
        buyCountText.text = Language.Of("今天还能换{0}次", remainingCount);
        var bestBox = remainingCount == 0 ? null : boxes.LastOrDefault(static box => FinalBoxes.CanPay(box.box));
        foreach (var box in boxes) box.Refresh(box == bestBox);
    }

    public void OnClickBuyBox(int index)
    {
        if (isOpening) return;
        if (FinalBoxes.TodayRemoveCount >= num) Tip.Show("今日次数已用完");
        else if (FinalBoxes.Buy(index) is not { } rewards) Tip.Show("终极试炼点不足");
        else OpenBox(index, rewards);
    }

    /// <summary>Stays open until the player has seen what is in the box.</summary>
    public override void OnClose()
    {
        if (!isOpening) GoBack(destroyOnHide: true);
    }

    /// <summary>A box that is being opened refreshes the others when it is done.</summary>
    protected override void _OnEnable() => StartRoutine(Midnight.Watch(() =>
    {
        if (!isOpening) Refresh();
    }));

    /// <summary>Plays the opening. The player already owns the items.</summary>
    private void OpenBox(int index, RewardAttr[] rewards)
    {
        isOpening = true;
        StartRoutine(boxes[index].PlayOpening(() =>
        {
            isOpening = false;
            GetNewPanel.Show(rewards, null);
            Refresh();
        }));
    }
}
