using System.Collections;

namespace Game;

/// <summary>Once a day all floors but the last few below the best one can be swept together.</summary>
public sealed partial class EndlessPanel
{
    private const int IconSize = 81;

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

    private Dictionary<int, int> dic1 = [];
    private readonly List<RewardItem> offered = [];
    private readonly List<MoppingItem> moppingItem = [];

    /// <summary>The offer: all that the floors bring.</summary>
    public void CheckMopping()
    {
        moppingPanel.Show();
        var floors = Profile.SweepLevel = Best - FloorsBack;
        FloorNumber.Show(floors, num3, num1, num2);
        dic1 = SweepOffer.UpTo(floors);
        var paid = Array.FindAll(rewardId, dic1.ContainsKey);
        offered.Fill(rewardItem, re_itemParent, paid, (row, item) => row.Init(item, dic1[item], "", IconSize, true));
    }

    public void StartMopping()
    {
        if (!moppingPanel.ActiveSelf) return;
        Moppingpanel.Show();
        moppingPanel.Hide();
        Profile.Sweeping = true;
        Profile.SweepingTime = Profile.EndlessTime;
        Claims.Give(rewardId.Where(dic1.ContainsKey).Select(item => new RewardAttr(item, dic1[item])));
        moppingItem.Fill(moPPingItem, mo_itemParent, Enumerable.Range(1, Profile.SweepLevel), static (row, floor) => row.Init(RowOf(floor)));
        StartRoutine(nameof(RollScrollRect));
        Refresh();
    }

    public void BackBtn()
    {
        Moppingpanel.Hide();
        Refresh();
    }

    public IEnumerator RollScrollRect()
    {
        const float there = 0.01f;
        scrollRect.VerticalPosition = 1;
        for (var timer = 0f; scrollRect.VerticalPosition > there;)
        {
            timer += Time.Step;
            scrollRect.VerticalPosition = 1 - MathF.Min(timer, 1);
            yield return null;
        }
        scrollRect.VerticalPosition = 0;
    }

    private void CheckSweep()
    {
        moppingPanel.Hide();
        if (Best < HighClimb || !Profile.IsSecDay() || !Profile.IsHaveSweeping()) return;
        if (Climb != Best - FloorsBack) Climb = Best - FloorsBack;
        CheckMopping();
    }
}
