namespace Game.Data;

/// <summary>Daily tasks, achievements, and the rewards of the VIP levels that were taken.</summary>
public sealed partial class DataManager
{
    public int totalTaskNumPerDay;
    public RenWuAttr[] renwuAttrs = [];
    public ChengJiuAttr[] chengJiuAttrs = [];

    private DailyTasks Tasks => field ??= new DailyTasks(this);
    private Achievements Achievements => field ??= new Achievements(this);

    public int[] todayRenWu { get => Refreshed(Tasks).TodaysTasks; set => Tasks.TodaysTasks = value; }
    public int[] meiRiRenWuData { get => Refreshed(Tasks).Counts; set => Tasks.Counts = value; }
    public bool[] isGetMeiRiRenWuReward { get => Refreshed(Tasks).Claimed; set => Tasks.Claimed = value; }
    public void RefreshMeiRiRenWu() => Tasks.BeginDay();
    /// <summary>The number of tasks that were drawn for today so far. A new player has fewer at first.</summary>
    public int RenWuNumber => Refreshed(Tasks).DrawnCount;
    public bool HasRenWuReward => Refreshed(Tasks).HasReward;
    public List<RewardAttr> TakeRenWu(RenWuAttr task) => Refreshed(Tasks).Take(task);
    public bool CanRedrawRenWu => Refreshed(Tasks).CanRedraw;
    public void RedrawRenWu() => Refreshed(Tasks).Redraw();
    public static MissionEveryDay RoomOfTask(RenWuType kind) => DailyTasks.RoomOf(kind);
    public void CountTask(RenWuType kind, int times = 1) => Refreshed(Tasks).Count(kind, times);
    public void CountPlainDraw() => ActionCounter.CountPlainDraw(this);
    public void CountMultiDraw() => ActionCounter.CountMultiDraw(this);

    public int[] chengJiuData { get => Achievements.Counts; set => Achievements.Counts = value; }
    public List<List<bool>> isGetChengJiuReward { get => Achievements.Claimed; set => Achievements.Claimed = value; }
    public bool HasChengJiuReward => Achievements.HasReward;
    public List<RewardAttr> TakeChengJiu(int index) => Achievements.Take(index);
    public static MissionEveryDay RoomOfAchievement(ChengJiuType kind) => Achievements.RoomOf(kind);

    public bool[] isGetVipReward
    {
        get => NumberList.ReadFlags("isGetVipReward", UDataManager.GetValueById<UDataItem>((int)ItemIdEnum.VIP)?.levelLimit ?? 0);
        set => NumberList.Save("isGetVipReward", value);
    }

    /// <summary>
    /// Draws different numbers from <paramref name="min"/> to below <paramref name="max"/>. Returns all of them if there are fewer than
    /// <paramref name="sum"/>.
    /// </summary>
    public int[] getRandoms(int min, int max, int sum)
        => [.. Draws.WithoutReplacement(Enumerable.Range(min, Math.Max(max - min, 0)), sum)];

    private DailyTasks Refreshed(DailyTasks tasks)
    {
        CheckTime();
        return tasks;
    }
}
