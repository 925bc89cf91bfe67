using System.Collections;

namespace Game.Screens;

/// <summary>The sweep: once a day the player can collect the rewards of all floors but the last few below the best one.</summary>
public sealed partial class EndlessPanel
{
    public SceneObject moppingPanel;
    public Image num1;
    public Image num2;
    public Image num3;
    public RewardItem rewardItem;
    public Transform re_itemParent;
    /// <summary>What a sweep pays, in this order.</summary>
    public int[] rewardId = [];
    public SceneObject Moppingpanel;
    public MoppingItem moPPingItem;
    public Transform mo_itemParent;
    public ScrollView scrollRect;

    private OrderedDictionary<int, List<RewardAttr>> won = [];
    private readonly List<RewardItem> offered = [];
    private readonly List<MoppingItem> moppingItem = [];

    /// <summary>Offers the sweep, and shows the rewards of all its floors.</summary>
    public void CheckMopping()
    {
        moppingPanel.Show();
        var floors = Profile.SweepLevel = Best - Tower.HeadStartGap;
        FloorNumber.Show(floors, num3, num1, num2);
        won = SweepRewards.UpTo(floors);
        offered.Fill(rewardItem, re_itemParent, Paid(), static (row, reward) => row.Init(reward, "", true));
    }

    public void StartMopping()
    {
        if (!moppingPanel.ActiveSelf) return;
        Moppingpanel.Show();
        moppingPanel.Hide();
        Profile.Sweeping = true;
        Profile.SweepingTime = Profile.EndlessTime;
        Claims.Give(Paid());
        moppingItem.Fill(moPPingItem, mo_itemParent, won, static (row, floor) => row.Init(floor.Key, floor.Value));
        StartRoutine(nameof(RollScrollRect));
        Refresh();
    }

    public void BackBtn()
    {
        Moppingpanel.Hide();
        Refresh();
    }

    /// <summary>Scrolls from the first floor to the last.</summary>
    public IEnumerator RollScrollRect() => LerpRoutine.To(1, 0, 1, place => scrollRect.VerticalPosition = place);

    private List<RewardAttr> Paid()
    {
        var sums = Claims.Sum(won.Values.SelectMany(static floor => floor));
        return [.. sums.Where(sum => rewardId.Contains(sum.itemId)).OrderBy(sum => Array.IndexOf(rewardId, sum.itemId))];
    }

    private void CheckSweep()
    {
        moppingPanel.Hide();
        if (Best < Tower.MinBestForHeadStart || !Profile.IsSecDay() || !Profile.IsHaveSweeping()) return;
        if (Climb != Best - Tower.HeadStartGap) Climb = Best - Tower.HeadStartGap;
        CheckMopping();
    }
}
