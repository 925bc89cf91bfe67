namespace Game.Data;

/// <summary>The world rankings by money paid and by power. Both only list players who reach a minimum.</summary>
public sealed partial class PVPHelper
{
    public const string WORLD_RANK_TYPE = "money_rank1";
    public const string POWER_RANK_TYPE = "power_rank1";

    private const float MinMoney = 400;
    private const float MinMoneyOnIOS = 200;
    public const int MinBoardPower = 300_000;
    private const int HeroesCounted = 3;

    public JsonRank? moneyJsonRank;
    public JsonRank? powerJsonRank;
    /// <summary>The player's own records.</summary>
    public JsonReceive? moneyJsonReceive;
    public JsonReceive? powerJsonReceive;
    /// <summary>Called after the power was reported.</summary>
    private Action? act1;

    public float SpendMoney { get => UPlayerUtils.GetFloat(nameof(SpendMoney), 0); set => UPlayerUtils.Save(nameof(SpendMoney), value); }
    /// <summary>The power that was reported last.</summary>
    public float TotalPower { get => UPlayerUtils.GetFloat(nameof(TotalPower), 0); set => UPlayerUtils.Save(nameof(TotalPower), value); }

    /// <summary>Reads both boards. Changes can only be reported after that.</summary>
    public void GetWorldRank(Action? callback)
        => ReadBoard(WORLD_RANK_TYPE, SendMode.Money, (board, record) =>
        {
            moneyJsonRank = board;
            moneyJsonReceive = record;
            ReadBoard(POWER_RANK_TYPE, SendMode.Power, (powerBoard, powerRecord) =>
            {
                powerJsonRank = powerBoard;
                powerJsonReceive = powerRecord;
                callback?.Invoke();
            });
        });

    public void GetWorldRank() => GetWorldRank(null);
    public void GetRankWait() => CallLater(nameof(GetWorldRank), 2);

    public void GetPowerRank()
        => ReadBoard(POWER_RANK_TYPE, SendMode.Power, (board, record) =>
        {
            powerJsonRank = board;
            powerJsonReceive = record;
        });

    /// <summary>Reports money and power if they reach the minimum.</summary>
    public void SetWorldArchive(Action? callback)
    {
        // The change can only be calculated if the board's own value is known. Otherwise the total would be added again.
        var isKnown = moneyJsonReceive is { status: 1 };
        if (!isKnown || USDKUtils.UPay.TotalPay < (UIHelp.isIOS ? MinMoneyOnIOS : MinMoney))
        {
            ReportPower(callback, delaySeconds: 0);
            return;
        }
        Report(SendMode.Money, () =>
        {
            var change = CheckMoneyChange();
            USDKUtils.UCommonPVPRankManager.SetPvpRank(WORLD_RANK_TYPE, change, null);
            // Update the known value, so that the next report doesn't include this change again.
            if (moneyJsonReceive?.data is { } userData)
            {
                userData.user ??= new InfoOfUser();
                userData.user.score += (int)change;
            }
            ReportPower(callback, delaySeconds: 3);
        });
    }

    public void SetPowerRank() => Report(SendMode.Power, () =>
    {
        var change = CheckPowerChange();
        if (powerJsonReceive?.data?.user is { } user) user.score += (int)change;
        USDKUtils.UCommonPVPRankManager.SetPvpRank(POWER_RANK_TYPE, change, _ => act1?.Invoke());
    });

    public bool IsSetPower() => MissingBoardPower == 0;

    /// <summary>The power that the player's best heroes still lack for the power board.</summary>
    public int MissingBoardPower => Math.Max(MinBoardPower - PowerOf(HeroesOnBoard), 0);

    /// <summary>The heroes whose power the board adds up.</summary>
    public List<int> HeroesOnBoard => [.. DataManager.Instance.GetHaveRoleId().Take(HeroesCounted)];

    public float CheckMoneyChange() => USDKUtils.UPay.TotalPay - (moneyJsonReceive?.data?.user?.score ?? 0);

    /// <summary>
    /// The change since the last report. Also saves the current power as the reported one. The heroes that the board shows keep counting, even
    /// if others have become stronger.
    /// </summary>
    public float CheckPowerChange()
    {
        var user = powerJsonReceive?.data?.user;
        var heroes = user?.roleInfo is { Count: > 0 } boardHeroes
            ? boardHeroes.ConvertAll(static hero => hero.roleId)
            : DataManager.Instance.GetHaveRoleId();
        var power = PowerOf(heroes);
        var change = power - (user?.score ?? TotalPower);
        TotalPower = power;
        return change;
    }

    private void ReportPower(Action? callback, float delaySeconds)
    {
        if (!IsSetPower())
        {
            callback?.Invoke();
            return;
        }
        act1 = callback;
        if (delaySeconds > 0) CallLater(nameof(SetPowerRank), delaySeconds);
        else SetPowerRank();
    }

    private static int PowerOf(List<int> heroes) => heroes.Take(HeroesCounted).Sum(hero => DataManager.Instance.GetPower(hero));

    private void ReadBoard(string board, SendMode mode, Action<JsonRank, JsonReceive> onRead)
        => USDKUtils.UCommonPVPRankManager.GetPvpRank(board, startRank: 1, endRank: maxNum, getOldRank: false, boardReply =>
        {
            var players = ServiceReply.ReadBoard($"{mode}Rank", boardReply, mode);
            USDKUtils.UCommonPVPRankManager.GetPvpArchive(
                board, recordReply => onRead(players, ServiceReply.ReadRecord($"Self{mode}Rank", recordReply)));
        });
}
