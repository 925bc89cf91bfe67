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

    private OrderedDictionary<int, List<RewardAttr>> floorRewards = [];
    private readonly List<RewardItem> offeredRows = [];
    private readonly List<MoppingItem> moppingItem = [];

    private SceneObject SweepOffer => moppingPanel;
    private SceneObject SweepResult => Moppingpanel;

    /// <summary>Offers the sweep, and shows the rewards of all its floors.</summary>
    public void CheckMopping()
    {
        SweepOffer.Show();
        var floors = BestFloor - Tower.HeadStartGap;
        Profile.SweepLevel = floors;
        FloorNumber.Show(floors, num3, num1, num2);
        floorRewards = SweepRewards.UpTo(floors);
        offeredRows.Fill(rewardItem, re_itemParent, GetSweepRewards(), static (row, reward) => row.Show(reward.itemId, reward.num));
    }

    public void StartMopping()
    {
        if (!SweepOffer.ActiveSelf) return;
        SweepResult.Show();
        SweepOffer.Hide();
        Profile.Sweeping = true;
        Profile.SweepingTime = Profile.EndlessTime;
        Claims.Give(GetSweepRewards());
        moppingItem.Fill(moPPingItem, mo_itemParent, floorRewards, static (row, floor) => row.Init(floor.Key, floor.Value));
        StartRoutine(nameof(RollScrollRect));
        Refresh();
    }

    public void BackBtn()
    {
        SweepResult.Hide();
        Refresh();
    }

    /// <summary>Scrolls from the first floor to the last.</summary>
    public IEnumerator RollScrollRect() => LerpRoutine.To(from: 1, to: 0, seconds: 1, position => scrollRect.VerticalPosition = position);

    private List<RewardAttr> GetSweepRewards()
    {
        var totals = Claims.Combine(floorRewards.Values.SelectMany(static floor => floor));
        return [.. totals.Where(total => rewardId.Contains(total.itemId)).OrderBy(total => Array.IndexOf(rewardId, total.itemId))];
    }

    private void CheckSweep()
    {
        SweepOffer.Hide();
        if (BestFloor < Tower.MinBestForHeadStart || !Profile.IsSecDay() || !Profile.IsHaveSweeping()) return;
        if (DailyFloor != BestFloor - Tower.HeadStartGap) DailyFloor = BestFloor - Tower.HeadStartGap;
        CheckMopping();
    }
}
