namespace Game.Data;

/// <summary>
/// Pays the daily missions and their boxes. A reward is marked as taken before it is paid; the returned lists hold what the player got.
/// </summary>
internal sealed class MissionRewards(DataManager profile, DailyMissions missions)
{
    private const int ExperienceItemId = (int)ItemIdEnum.角色经验;
    private const int GoodDevicesMinLevel = 25;
    /// <summary>The experience that a mission pays to a beginner. Every ten player levels add as much again.</summary>
    private const int BaseExperience = 500;

    public static bool HasGoodDevices => PlayerExperience.Level >= GoodDevicesMinLevel;

    /// <summary>The points of today.</summary>
    public int Points => missions.Open(isDone: true).Where(DailyMissions.IsPaid).Sum(static mission => mission.activeNum);

    public bool IsBoxReady(int box) => Points >= profile.ActiveGoal[box] && profile.ActiveBoxReward[box].GetIsGot() == 0;

    public bool HasUnclaimed
        => !missions.Open(isDone: true).TrueForAll(DailyMissions.IsPaid) || Enumerable.Range(0, profile.ActiveGoal.Count).Any(IsBoxReady);

    /// <summary>The unmasked count of a reward. Experience depends on the player's level.</summary>
    public static int Count(RewardAttr reward)
        => reward.itemId == ExperienceItemId ? BaseExperience * (PlayerExperience.Level / 10 + 1) : MethodExtension.Decode(reward.num);

    /// <summary>Pays a mission. Empty if it isn't finished or was paid already.</summary>
    public static List<RewardAttr> Take(MissionInfo mission)
    {
        if (DailyMissions.IsPaid(mission) || DailyMissions.Progress((int)mission.Id) < mission.goal) return [];
        DailyMissions.SetPaid(mission, true);
        if (mission.Id != MissionEveryDay.装备洗练) return Give(mission.rewardAttrs);
        return GiftPacks.Open((int)(HasGoodDevices ? ItemIdEnum.高级装备礼包 : ItemIdEnum.低级装备礼包));
    }

    public List<RewardAttr> TakeBox(int box)
    {
        if (!IsBoxReady(box)) return [];
        profile.ActiveBoxReward[box].SetIsGot(1);
        return Give(profile.ActiveBoxReward[box].listReward);
    }

    private static List<RewardAttr> Give(IEnumerable<RewardAttr> maskedRewards)
    {
        List<RewardAttr> rewards = [.. maskedRewards.Select(static reward => new RewardAttr(reward.itemId, Count(reward)))];
        foreach (var reward in rewards) UDataSupport.Instance.AddItemCount(reward.itemId, reward.num);
        return rewards;
    }
}
