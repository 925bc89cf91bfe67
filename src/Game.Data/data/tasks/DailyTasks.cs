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

    private static readonly int KindCount = Enum.GetValues<RenWuType>().Length;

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
            return NumberList.Read(DrawnKey).Count;
        }
    }

    /// <summary>The indexes of today's tasks. A slot without a task yet holds 0, and counts as claimed.</summary>
    public int[] TodaysTasks
    {
        get
        {
            FillUp();
            return NumberList.Read(DrawnKey, profile.totalTaskNumPerDay);
        }
        set => NumberList.Save(DrawnKey, value);
    }

    public int[] Counts { get => NumberList.Read(CountsKey, KindCount); set => NumberList.Save(CountsKey, value); }

    public bool[] Claimed
    {
        get
        {
            FillUp();
            var claimed = NumberList.ReadFlags(ClaimedKey, profile.totalTaskNumPerDay);
            var drawnCount = NumberList.Read(DrawnKey).Count;
            return [.. claimed.Select((isClaimed, slot) => isClaimed || slot >= drawnCount)];
        }
        set => NumberList.Save(ClaimedKey, value);
    }

    public void BeginDay()
    {
        Counts = new int[KindCount];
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
        var slot = task.todayRenWuIndex;
        if (slot >= DrawnCount || profile.renwuAttrs[TodaysTasks[slot]] != task || !IsReady(slot)) return [];
        var claimed = Claimed;
        claimed[slot] = true;
        Claimed = claimed;
        return Claims.Give(task.rewardAttrs);
    }

    private bool IsReady(int slot) => !Claimed[slot] && IsDone(TodaysTasks[slot]);

    private bool IsDone(int task) => Counts[(int)profile.renwuAttrs[task].type] >= profile.renwuAttrs[task].completeTimes;

    /// <summary>Whether there are unfinished tasks, and others to replace them.</summary>
    public bool CanRedraw => GetUnfinishedSlots().Length > 0 && GetReplacements().Length > 0;

    /// <summary>Replaces unfinished tasks with others. Finished and claimed ones stay.</summary>
    public void Redraw()
    {
        var tasks = TodaysTasks[..DrawnCount];
        var slots = GetUnfinishedSlots();
        var replacements = Draws.WithoutReplacement(GetReplacements(), slots.Length);
        for (var i = 0; i < replacements.Count; i++) tasks[slots[i]] = replacements[i];
        TodaysTasks = tasks;
    }

    private int[] GetUnfinishedSlots()
    {
        var todaysTasks = TodaysTasks;
        var claimed = Claimed;
        return [.. Enumerable.Range(0, todaysTasks.Length).Where(slot => !claimed[slot] && !IsDone(todaysTasks[slot]))];
    }

    private int[] GetReplacements() => GetUnlocked(NumberList.Read(DrawnKey));

    private int[] GetUnlocked(List<int> excludedTasks)
        => [.. Enumerable.Range(0, profile.renwuAttrs.Length).Except(excludedTasks).Where(task => IsOpen(profile.renwuAttrs[task].type))];

    private void FillUp()
    {
        var drawnTasks = NumberList.Read(DrawnKey);
        // After an update there may be fewer tasks.
        if (drawnTasks.Count > profile.totalTaskNumPerDay || drawnTasks.Exists(task => task < 0 || task >= profile.renwuAttrs.Length))
        {
            BeginDay();
            return;
        }
        var missingCount = profile.totalTaskNumPerDay - drawnTasks.Count;
        if (missingCount <= 0) return;
        var unlockedTasks = GetUnlocked(drawnTasks);
        if (unlockedTasks.Length == 0) return;
        var claimed = NumberList.ReadFlags(ClaimedKey, drawnTasks.Count);
        var newTasks = Draws.WithoutReplacement(unlockedTasks, missingCount);
        NumberList.Save(DrawnKey, drawnTasks.Concat(newTasks));
        NumberList.Save(ClaimedKey, claimed.Concat(newTasks.Select(_ => false)));
    }

    /// <summary>Whether the task's room is unlocked. Tasks without a mission for their room are always open.</summary>
    private bool IsOpen(RenWuType kind)
    {
        if (!RoomMissions.TryGetValue(kind, out var mission)) return true;
        return profile.GetCurMission(mission) is not { } info || DailyMissions.IsOpen(profile, info);
    }
}
