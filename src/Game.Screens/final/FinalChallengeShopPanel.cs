namespace Game.Screens;

/// <summary>Sells boxes for points, three a day.</summary>
public sealed class FinalChallengeShopPanel : UPanelBase<FinalChallengeShopPanel>
{
    private const int UsualNum = 3;

    public Text buyCountText;
    /// <summary>How many are sold a day.</summary>
    public int num = UsualNum;
    public FinalChest[] boxes = [];

    private bool isOpening;

    /// <summary>Whether a box can be bought now.</summary>
    public static bool CanBuy => FinalBoxes.TodayRemoveCount < UsualNum && FinalBoxes.CanPay(0);

    public static void Show() => Open().Refresh();

    public void Refresh()
    {
        var left = Math.Max(num - FinalBoxes.TodayRemoveCount, 0);
        buyCountText.text = Language.Of("今天还能换{0}次", left);
        var best = left == 0 ? null : boxes.LastOrDefault(static box => FinalBoxes.CanPay(box.box));
        foreach (var box in boxes) box.Refresh(box == best);
    }

    public void OnClickBuyBox(int index)
    {
        if (isOpening) return;
        if (FinalBoxes.TodayRemoveCount >= num) Tip.Show("今日次数已用完");
        else if (FinalBoxes.Buy(index) is not { } finds) Tip.Show("终极试炼点不足");
        else OpenBox(index, finds);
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
    private void OpenBox(int index, RewardAttr[] finds)
    {
        isOpening = true;
        StartRoutine(boxes[index].OpenUp(() =>
        {
            isOpening = false;
            GetNewPanel.Show(finds, null);
            Refresh();
        }));
    }
}
