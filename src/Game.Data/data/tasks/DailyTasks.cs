namespace Game.Data;

/// <summary>
/// The tasks of the day, drawn anew each morning out of those whose room is open. A new player has fewer of them at first: the others
/// come with the rooms that he opens in the course of the day.
/// </summary>
internal sealed class DailyTasks(DataManager profile)
{
    private const string DrawnKey = "todayRenWu";
    private const string CountsKey = "meiRiRenWuData";
    private const string PaidKey = "isGetMeiRiRenWuReward";

    private static readonly int Kinds = Enum.GetValues<RenWuType>().Length;

    /// <summary>A task is there as soon as the mission is that leads into the same room.</summary>
    private static readonly Dictionary<RenWuType, MissionEveryDay> Rooms = new()
    {
        [RenWuType.完成pvp挑战] = MissionEveryDay.PVP挑战, [RenWuType.完成卡牌升级] = MissionEveryDay.卡牌升级,
        [RenWuType.完成普通抽卡] = MissionEveryDay.高级召唤, [RenWuType.完成五连抽卡] = MissionEveryDay.高级召唤,
        [RenWuType.完成卡牌洗练] = MissionEveryDay.卡牌洗练, [RenWuType.完成装备升级] = MissionEveryDay.装备强化,
        [RenWuType.完成远征] = MissionEveryDay.远征副本, [RenWuType.完成卡牌融合] = MissionEveryDay.卡牌融合,
        [RenWuType.完成神器升级] = MissionEveryDay.神器升级, [RenWuType.完成pvp积分兑换] = MissionEveryDay.PVP挑战,
        [RenWuType.花费金币] = MissionEveryDay.金币副本, [RenWuType.完成卡牌碎片融合] = MissionEveryDay.卡牌融合,
        [RenWuType.完成boss挑战] = MissionEveryDay.首领挑战,
    };

    /// <summary>How many tasks the day has so far.</summary>
    public int Number
    {
        get
        {
            FillUp();
            return Drawn().Count;
        }
    }

    /// <summary>Indexes of the tasks; a place that waits for a room holds the first one and counts as paid.</summary>
    public int[] Today
    {
        get
        {
            FillUp();
            return NumberList.Read(DrawnKey, profile.totalTaskNumPerDay);
        }
        set => NumberList.Save(DrawnKey, value);
    }

    public int[] Counts { get => NumberList.Read(CountsKey, Kinds); set => NumberList.Save(CountsKey, value); }

    public bool[] Paid
    {
        get
        {
            FillUp();
            var (paid, drawn) = (NumberList.ReadFlags(PaidKey, profile.totalTaskNumPerDay), Drawn().Count);
            return [.. paid.Select((isPaid, place) => isPaid || place >= drawn)];
        }
        set => NumberList.Save(PaidKey, value);
    }

    public void BeginDay()
    {
        Counts = new int[Kinds];
        NumberList.Save(DrawnKey, Array.Empty<int>());
        NumberList.Save(PaidKey, Array.Empty<bool>());
        FillUp();
    }

    public void Count(RenWuType kind, int times)
    {
        var counts = Counts;
        counts[(int)kind] = (int)Math.Min((long)counts[(int)kind] + times, int.MaxValue);
        Counts = counts;
    }

    /// <summary>Where a task leads.</summary>
    public static MissionEveryDay RoomOf(RenWuType kind)
        => Rooms.GetValueOrDefault(kind, kind == RenWuType.花费钻石 ? MissionEveryDay.高级召唤 : MissionEveryDay.关卡挑战);

    public bool HasReward => Enumerable.Range(0, Number).Any(IsReady);

    /// <summary>Pays a task that is done. Midnight may have put another one in its place: then nothing.</summary>
    public List<RewardAttr> Take(RenWuAttr task)
    {
        var place = task.todayRenWuIndex;
        if (place >= Number || profile.renwuAttrs[Today[place]] != task || !IsReady(place)) return [];
        var paid = Paid;
        paid[place] = true;
        Paid = paid;
        return Claims.Give(task.rewardAttrs);
    }

    private bool IsReady(int place) => !Paid[place] && IsDone(Today[place]);

    private bool IsDone(int task) => Counts[(int)profile.renwuAttrs[task].type] >= profile.renwuAttrs[task].completeTimes;

    /// <summary>Whether there are others for what is still to do.</summary>
    public bool CanDrawAnew => Undone().Length > 0 && Others().Length > 0;

    /// <summary>Puts others in the place of what is still to do. What is paid stays so, and what is done waits for its reward.</summary>
    public void DrawAnew()
    {
        var (drawn, places, others) = (Today[..Number], Undone(), Others());
        var added = profile.getRandoms(0, others.Length, places.Length);
        for (var i = 0; i < added.Length; i++) drawn[places[i]] = others[added[i]];
        Today = drawn;
    }

    private int[] Undone()
    {
        var (today, paid) = (Today, Paid);
        return [.. Enumerable.Range(0, today.Length).Where(place => !paid[place] && !IsDone(today[place]))];
    }

    private int[] Others() => Open(Drawn());

    private int[] Open(List<int> except)
        => [.. Enumerable.Range(0, profile.renwuAttrs.Length).Except(except).Where(task => IsOpen(profile.renwuAttrs[task].type))];

    private static List<int> Drawn() => SaveText.List(UPlayerUtils.GetString(DrawnKey, ""), 1, numbers => numbers[0], '_');

    private void FillUp()
    {
        var drawn = Drawn();
        // An update may have brought fewer tasks.
        if (drawn.Count > profile.totalTaskNumPerDay || drawn.Exists(task => task < 0 || task >= profile.renwuAttrs.Length))
        {
            BeginDay();
            return;
        }
        var missing = profile.totalTaskNumPerDay - drawn.Count;
        if (missing <= 0) return;
        var open = Open(drawn);
        if (open.Length == 0) return;
        var paid = NumberList.ReadFlags(PaidKey, drawn.Count);
        var added = profile.getRandoms(0, open.Length, missing);
        NumberList.Save(DrawnKey, drawn.Concat(added.Select(i => open[i])));
        NumberList.Save(PaidKey, paid.Concat(added.Select(_ => false)));
    }

    private bool IsOpen(RenWuType kind)
        => !Rooms.TryGetValue(kind, out var mission) || profile.GetCurMission(mission) is not { } room || DailyMissions.IsOpen(profile, room);
}
