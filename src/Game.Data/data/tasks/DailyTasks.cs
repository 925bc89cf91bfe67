namespace Game.Data;

/// <summary>
/// The daily tasks, drawn anew every day from those whose room is unlocked. A new player has fewer at first, and gets the others when rooms are
/// unlocked during the day.
/// </summary>
internal sealed class DailyTasks(DataManager profile)
{
    private const string DrawnKey = "todayRenWu";
    private const string CountsKey = "meiRiRenWuData";
    private const string ClaimedKey = "isGetMeiRiRenWuReward";

    private static readonly int Kinds = Enum.GetValues<RenWuType>().Length;

    /// <summary>The mission that leads to the same room. A task is available as soon as that mission is.</summary>
    private static readonly Dictionary<RenWuType, MissionEveryDay> RoomMissions = new()
    {
        [RenWuType.完成pvp挑战] = MissionEveryDay.PVP挑战, [RenWuType.完成卡牌升级] = MissionEveryDay.卡牌升级,
        [RenWuType.完成普通抽卡] = MissionEveryDay.高级召唤, [RenWuType.完成五连抽卡] = MissionEveryDay.高级召唤,
        [RenWuType.完成卡牌洗练] = MissionEveryDay.卡牌洗练, [RenWuType.完成装备升级] = MissionEveryDay.装备强化,
        [RenWuType.完成远征] = MissionEveryDay.远征副本, [RenWuType.完成卡牌融合] = MissionEveryDay.卡牌融合,
        [RenWuType.完成神器升级] = MissionEveryDay.神器升级, [RenWuType.完成pvp积分兑换] = MissionEveryDay.PVP挑战,
        [RenWuType.花费金币] = MissionEveryDay.金币副本, [RenWuType.完成卡牌碎片融合] = MissionEveryDay.卡牌融合,
        [RenWuType.完成boss挑战] = MissionEveryDay.首领挑战,
    };

    /// <summary>The number of tasks that were drawn for today so far.</summary>
    public int DrawnCount
    {
        get
        {
            FillUp();
            return Drawn().Count;
        }
    }

    /// <summary>The indexes of today's tasks. A place without a task yet holds 0, and counts as claimed.</summary>
    public int[] TodaysTasks
    {
        get
        {
            FillUp();
            return NumberList.Read(DrawnKey, profile.totalTaskNumPerDay);
        }
        set => NumberList.Save(DrawnKey, value);
    }

    public int[] Counts { get => NumberList.Read(CountsKey, Kinds); set => NumberList.Save(CountsKey, value); }

    public bool[] Claimed
    {
        get
        {
            FillUp();
            var (claimed, drawn) = (NumberList.ReadFlags(ClaimedKey, profile.totalTaskNumPerDay), Drawn().Count);
            return [.. claimed.Select((isClaimed, place) => isClaimed || place >= drawn)];
        }
        set => NumberList.Save(ClaimedKey, value);
    }

    public void BeginDay()
    {
        Counts = new int[Kinds];
        NumberList.Save(DrawnKey, Array.Empty<int>());
        NumberList.Save(ClaimedKey, Array.Empty<bool>());
        FillUp();
    }

    public void Count(RenWuType kind, int times)
    {
        var counts = Counts;
        counts[(int)kind] = (int)Math.Min((long)counts[(int)kind] + times, int.MaxValue);
        Counts = counts;
    }

    /// <summary>The room that a task leads to.</summary>
    public static MissionEveryDay RoomOf(RenWuType kind)
        => RoomMissions.GetValueOrDefault(kind, kind == RenWuType.花费钻石 ? MissionEveryDay.高级召唤 : MissionEveryDay.关卡挑战);

    public bool HasReward => Enumerable.Range(0, DrawnCount).Any(IsReady);

    /// <summary>Pays a finished task. Empty if it isn't finished, or if another task has replaced it at midnight.</summary>
    public List<RewardAttr> Take(RenWuAttr task)
    {
        var place = task.todayRenWuIndex;
        if (place >= DrawnCount || profile.renwuAttrs[TodaysTasks[place]] != task || !IsReady(place)) return [];
        var claimed = Claimed;
        claimed[place] = true;
        Claimed = claimed;
        return Claims.Give(task.rewardAttrs);
    }

    private bool IsReady(int place) => !Claimed[place] && IsDone(TodaysTasks[place]);

    private bool IsDone(int task) => Counts[(int)profile.renwuAttrs[task].type] >= profile.renwuAttrs[task].completeTimes;

    /// <summary>Whether there are unfinished tasks, and others to replace them.</summary>
    public bool CanDrawAnew => Undone().Length > 0 && Others().Length > 0;

    /// <summary>Replaces unfinished tasks with others. Finished and claimed ones stay.</summary>
    public void DrawAnew()
    {
        var (drawn, places, others) = (TodaysTasks[..DrawnCount], Undone(), Others());
        var added = profile.getRandoms(0, others.Length, places.Length);
        for (var i = 0; i < added.Length; i++) drawn[places[i]] = others[added[i]];
        TodaysTasks = drawn;
    }

    private int[] Undone()
    {
        var (today, claimed) = (TodaysTasks, Claimed);
        return [.. Enumerable.Range(0, today.Length).Where(place => !claimed[place] && !IsDone(today[place]))];
    }

    private int[] Others() => Open(Drawn());

    private int[] Open(List<int> except)
        => [.. Enumerable.Range(0, profile.renwuAttrs.Length).Except(except).Where(task => IsOpen(profile.renwuAttrs[task].type))];

    private static List<int> Drawn() => SaveText.List(UPlayerUtils.GetString(DrawnKey, ""), 1, numbers => numbers[0], '_');

    private void FillUp()
    {
        var drawn = Drawn();
        // After an update there may be fewer tasks.
        if (drawn.Count > profile.totalTaskNumPerDay || drawn.Exists(task => task < 0 || task >= profile.renwuAttrs.Length))
        {
            BeginDay();
            return;
        }
        var missing = profile.totalTaskNumPerDay - drawn.Count;
        if (missing <= 0) return;
        var open = Open(drawn);
        if (open.Length == 0) return;
        var claimed = NumberList.ReadFlags(ClaimedKey, drawn.Count);
        var added = profile.getRandoms(0, open.Length, missing);
        NumberList.Save(DrawnKey, drawn.Concat(added.Select(i => open[i])));
        NumberList.Save(ClaimedKey, claimed.Concat(added.Select(_ => false)));
    }

    private bool IsOpen(RenWuType kind)
        => !RoomMissions.TryGetValue(kind, out var mission) || profile.GetCurMission(mission) is not { } room || DailyMissions.IsOpen(profile, room);
}
