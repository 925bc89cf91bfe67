namespace Game.Data;

/// <summary>
/// The achievements. Battles and draws are counted as they happen. Everything else is derived from what the player has or ever had, so progress
/// from before there were achievements counts too.
/// </summary>
internal sealed class Achievements(DataManager profile)
{
    private const string CountsKey = "chengJiuData";
    private const string ClaimedKey = "isGetChengJiuReward";

    private static readonly int KindCount = Enum.GetValues<ChengJiuType>().Length;

    private int cachedChangeCount = -1;
    private int[] cachedCounts = [];

    /// <summary>
    /// The progress of each kind of achievement. It never decreases: items that were sold or melted still count. Reading it also saves a new
    /// highest power.
    /// </summary>
    public int[] Counts
    {
        get
        {
            // Only recalculated after something was saved, as the screen reads this for every line.
            if (cachedChangeCount != Preferences.ChangeCount)
            {
                var savedCounts = NumberList.Read(CountsKey, KindCount);
                var cards = EverOwnedCards();
                cachedCounts = [.. savedCounts.Select((count, kind) => Math.Max(count, CurrentCount((ChengJiuType)kind, cards)))];
                // The highest power can't be derived later, because power falls when a hero's cards are removed.
                const ChengJiuType power = ChengJiuType.战力达到;
                if (cachedCounts[(int)power] > savedCounts[(int)power]) Count(power, cachedCounts[(int)power] - savedCounts[(int)power]);
                cachedChangeCount = Preferences.ChangeCount;
            }
            return [.. cachedCounts];
        }
        set => NumberList.Save(CountsKey, value);
    }

    /// <summary>For each achievement a flag for each of its steps: "1-0-0-_1-1-0-_".</summary>
    public List<List<bool>> Claimed
    {
        get
        {
            var groups = UPlayerUtils.GetString(ClaimedKey, "").Split('_');
            return profile.chengJiuAttrs.Select((achievement, index) =>
            {
                var steps = (groups.ElementAtOrDefault(index) ?? "").Split('-');
                return achievement.chengJiuTimes.Select((_, step) => Texts.ToInt(steps.ElementAtOrDefault(step)) == 1).ToList();
            }).ToList();
        }
        set => UPlayerUtils.Save(ClaimedKey, SaveText.OfList(value, steps => SaveText.OfList(steps, isClaimed => isClaimed ? "1" : "0", '-'), '_'));
    }

    /// <summary>The room where the player makes progress on an achievement.</summary>
    public static MissionEveryDay RoomOf(ChengJiuType kind) => kind switch
    {
        ChengJiuType.赢得PVP胜利 => MissionEveryDay.PVP挑战,
        >= ChengJiuType.获得三星卡牌 and <= ChengJiuType.集齐所有卡牌 => MissionEveryDay.高级召唤,
        ChengJiuType.累计普通抽卡 or ChengJiuType.累计五连抽卡 or ChengJiuType.累计消费钻石 => MissionEveryDay.高级召唤,
        ChengJiuType.累计消费金币 or ChengJiuType.战力达到 => MissionEveryDay.装备强化,
        >= ChengJiuType.点亮斐恩圣剑所有光点 and <= ChengJiuType.点亮罗克之爪所有光点 => MissionEveryDay.神器升级,
        ChengJiuType.等级升级 => MissionEveryDay.经验副本,
        _ => MissionEveryDay.关卡挑战,
    };

    public bool HasReward
    {
        get
        {
            var counts = Counts;
            var claimed = Claimed;
            return Enumerable.Range(0, claimed.Count).Any(index => FindRewardStep(index, counts, claimed[index]) >= 0);
        }
    }

    /// <summary>Pays the next step of an achievement. Empty if it isn't reached yet.</summary>
    public List<RewardAttr> Take(int index)
    {
        var claimed = Claimed;
        var step = FindRewardStep(index, Counts, claimed[index]);
        if (step < 0) return [];
        claimed[index][step] = true;
        Claimed = claimed;
        return Claims.Give(profile.chengJiuAttrs[index].chengJiuTimes[step].rewards);
    }

    /// <summary>The next step of an achievement if it is reached, otherwise -1.</summary>
    private int FindRewardStep(int index, int[] counts, List<bool> claimed)
    {
        // If the last step is claimed, so are all others, even those that an update has inserted before it.
        if (claimed[^1]) return -1;
        var achievement = profile.chengJiuAttrs[index];
        var nextStep = claimed.IndexOf(false);
        var isReached = counts[(int)achievement.type] >= achievement.chengJiuTimes[nextStep].chengJiuCompleteTimes;
        return isReached ? nextStep : -1;
    }

    public static void Count(ChengJiuType kind, int times)
    {
        var counts = NumberList.Read(CountsKey, KindCount);
        counts[(int)kind] += times;
        NumberList.Save(CountsKey, counts);
    }

    private int CurrentCount(ChengJiuType kind, List<UDataItem> cards) => kind switch
    {
        >= ChengJiuType.获得三星卡牌 and <= ChengJiuType.获得五星卡牌 => cards.Count(row => row.stars == kind - ChengJiuType.获得三星卡牌 + 3),
        ChengJiuType.集齐水属性卡牌 => CountOfElement(cards, CardAndSlotAttr.水),
        ChengJiuType.集齐火属性卡牌 => CountOfElement(cards, CardAndSlotAttr.火),
        ChengJiuType.集齐土属性卡牌 => CountOfElement(cards, CardAndSlotAttr.土),
        ChengJiuType.集齐风属性卡牌 => CountOfElement(cards, CardAndSlotAttr.风),
        ChengJiuType.集齐光属性卡牌 => CountOfElement(cards, CardAndSlotAttr.光),
        ChengJiuType.集齐暗属性卡牌 => CountOfElement(cards, CardAndSlotAttr.暗),
        ChengJiuType.集齐所有卡牌 => cards.Count,
        ChengJiuType.完成普通关卡章节 => (profile.savePassChapterI + 1) / LevelGoalManager.LevelsPerPage,
        ChengJiuType.累计消费金币 => CountSpent(ItemIdEnum.金币),
        ChengJiuType.累计消费钻石 => CountSpent(ItemIdEnum.钻石),
        ChengJiuType.点亮斐恩圣剑所有光点 => CountLitNodes(ItemIdEnum.神器斐恩圣剑),
        ChengJiuType.点亮斐恩圆锯所有光点 => CountLitNodes(ItemIdEnum.神器斐恩圆锯),
        ChengJiuType.点亮卢玛光环所有光点 => CountLitNodes(ItemIdEnum.神器卢玛光环),
        ChengJiuType.点亮斐恩三叉戟所有光点 => CountLitNodes(ItemIdEnum.神器斐恩三叉戟),
        ChengJiuType.点亮罗克之爪所有光点 => CountLitNodes(ItemIdEnum.神器罗克之爪),
        ChengJiuType.等级升级 => PlayerExperience.Level,
        ChengJiuType.战力达到 => profile.GetAllGetRole().Select(hero => profile.GetPower(hero)).DefaultIfEmpty().Max(),
        _ => 0,
    };

    private static int CountOfElement(List<UDataItem> cards, CardAndSlotAttr element) => cards.Count(row => row.cardType == (int)element);

    /// <summary>All different cards that the player ever owned.</summary>
    private List<UDataItem> EverOwnedCards()
        => ConfigData.Instance.cardConfigData.Keys
            .Where(card => profile.GetItemHistoryCount(card) > 0 || UDataSupport.Instance.GetItemCount(card) > 0)
            .Select(UDataManager.GetValueById<UDataItem>).OfType<UDataItem>().ToList();

    private int CountSpent(ItemIdEnum item) => profile.GetItemHistoryCount((int)item) - UDataSupport.Instance.GetItemCount((int)item);

    private int CountLitNodes(ItemIdEnum relic)
        => Enumerable.Range(0, profile.GetHolyPointSize()).Count(i => UDataSupport.Instance.GetItemCount(profile.GetHolyItemPointId(relic, i)) > 0);
}
