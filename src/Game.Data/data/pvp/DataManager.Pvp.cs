using System.Runtime.CompilerServices;

namespace Game.Data;

/// <summary>The player's name and icon for other players, and the results against them.</summary>
public sealed partial class DataManager
{
    public string PVPName { get => UPlayerUtils.GetString("pvpname", ""); set => UPlayerUtils.Save("pvpname", value); }
    public bool isChangeName { get => GetFlag(); set => SetFlag(value); }
    public int PVPRename { get => ReadNumber(key: "rename"); set => SaveNumber(value, "rename"); }
    public string pvpPlayerIcon
    {
        get => UPlayerUtils.GetString("pvpPlayerIcon", "UI_playerIcon_1");
        set => UPlayerUtils.Save("pvpPlayerIcon", value);
    }

    // Ranked battles.
    public int PVPSuccessTimes
    {
        get => ReadNumber();
        set
        {
            if (value > PVPSuccessTimes) Achievements.Count(ChengJiuType.赢得PVP胜利, value - PVPSuccessTimes);
            SaveNumber(value);
        }
    }

    public int PVPTotalTimes
    {
        get => ReadNumber();
        set
        {
            if (value > PVPTotalTimes) CountMission(MissionEveryDay.PVP挑战, value - PVPTotalTimes);
            SaveNumber(value);
        }
    }

    /// <summary>Whether the player got the starting score after choosing a nickname, which happens once.</summary>
    public bool isHaveAddScore { get => GetFlag(); set => SetFlag(value); }
    public bool isUpDivison { get => GetFlag(); set => SetFlag(value); }
    public bool isPushPvpGift { get => GetFlag(); set => SetFlag(value); }
    public bool isFirstLose { get => Saved.DefaultTrueFlag("isPvpLose"); set => Saved.SetDefaultTrueFlag("isPvpLose", value); }
    /// <summary>Whether the next arena result is the player's first one.</summary>
    public bool isFirstLeitai { get => Saved.DefaultTrueFlag("isFirstLeitai"); set => Saved.SetDefaultTrueFlag("isFirstLeitai", value); }

    // The season, which is identified by its date.
    public DateTime lastClearTime { get => Saved.RawDate("lastClearTime"); set => Saved.SetDate("lastClearTime", value); }
    public bool isGetDivisionReward { get => GetFlag(); set => SetFlag(value); }
    public bool isPVPResultClear { get => GetFlag(); set => SetFlag(value); }

    public string pvpRankInfo { get => UPlayerUtils.GetString("pvpRank", ""); set => UPlayerUtils.Save("pvpRank", value); }
    public string RobotInfoScore { get => UPlayerUtils.GetString("RobotInfoScore", ""); set => UPlayerUtils.Save("RobotInfoScore", value); }
    public int PVPReward { get => ReadNumber(1, "status"); set => SaveNumber(value, "status"); }
    public int EmailReward { get => ReadNumber(key: "EmailRewards"); set => SaveNumber(value, "EmailRewards"); }
    public int PVPRankReward { get => ReadNumber(key: "RankReward"); set => SaveNumber(value, "RankReward"); }

    /// <summary>
    /// Whether this date begins a new season; called with the result of a ranked battle. If it does, the caller has to clear the score and to
    /// set <see cref="isPVPResultClear"/>. The mail with the rewards comes at the next start.
    /// </summary>
    public bool HasNewSeason(DateTime date) => Season.Begin(date);
    public void ClearPvpScore() => RankedScore.BeginSeason(this);

    private static bool GetFlag([CallerMemberName] string key = "") => Saved.Flag(key);
    private static void SetFlag(bool value, [CallerMemberName] string key = "") => Saved.SetFlag(key, value);
}
