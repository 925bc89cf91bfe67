namespace Game.Screens;

/// <summary>What the three resource levels have in common: a limit of runs per day, a mission, and the bonus for a video.</summary>
public static class ResourceRun
{
    /// <summary>The factor for a run that is bought instead of played, and for a watched video.</summary>
    private const float BonusFactor = 1.2f;
    public const int FirstLevelInLog = 500;

    private const int OneKeyPrice = 40;

    private static readonly MissionEveryDay[] Missions = [MissionEveryDay.金币副本, MissionEveryDay.经验副本, MissionEveryDay.水晶副本];

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    public static ResChallengeType KindOf(GameMode mode) => mode switch
    {
        GameMode.金币 => ResChallengeType.金币,
        GameMode.经验 => ResChallengeType.经验,
        _ => ResChallengeType.水晶,
    };

    /// <summary>Whether the next reward of this kind has the bonus for a video.</summary>
    public static bool HasVideoBonus(ResChallengeType kind) => kind switch
    {
        ResChallengeType.金币 => Profile.isAddCoin,
        ResChallengeType.经验 => Profile.isAddExp,
        _ => Profile.isAddMaterial,
    };

    public static void SetVideoBonus(ResChallengeType kind, bool isOn)
    {
        if (kind == ResChallengeType.金币) Profile.isAddCoin = isOn;
        else if (kind == ResChallengeType.经验) Profile.isAddExp = isOn;
        else Profile.isAddMaterial = isOn;
    }

    /// <summary>Returns a reward's count with the bonus for a video, and uses the bonus up.</summary>
    public static int WithVideoBonus(ResChallengeType kind, int count)
    {
        if (!HasVideoBonus(kind)) return count;
        SetVideoBonus(kind, false);
        return (int)(count * BonusFactor);
    }

    /// <summary>How many runs are left today.</summary>
    public static int RemainingRuns(ResChallengeType kind) => Profile.ResCanChallengeTimesPerDay - Profile.ResChallengeTimes[(int)kind];

    /// <summary>Returns false, with a notice, if no run is left today.</summary>
    public static bool CheckRemainingRuns(ResChallengeType kind)
    {
        if (RemainingRuns(kind) > 0) return true;
        Tip.Show("今日挑战次数已达上限");
        return false;
    }

    public static void CountRun(ResChallengeType kind)
    {
        var runCounts = Profile.ResChallengeTimes;
        runCounts[(int)kind]++;
        Profile.ResChallengeTimes = runCounts;
    }

    public static void CountMission(ResChallengeType kind) => Profile.CountMission(Missions[(int)kind]);

    /// <summary>
    /// Sells the full reward of a run for diamonds, without a fight. Returns null if it wasn't paid for; missing diamonds are then offered
    /// for sale, and after that purchase <paramref name="retry"/> runs.
    /// </summary>
    public static RewardAttr? BuyReward(ResChallengeType kind, Action retry)
    {
        if (Profile.GetRecReward((int)kind, PlayerExperience.Level) is not [.., var fullReward]) return null;
        if (!CheckRemainingRuns(kind)) return null;
        if (!Store.UseItemCount(UConstants.DIAMOND_ID, OneKeyPrice))
        {
            TopUp.For(UConstants.DIAMOND_ID, OneKeyPrice, retry);
            return null;
        }
        return new RewardAttr(fullReward.itemId, (int)(fullReward.num * BonusFactor));
    }
}
