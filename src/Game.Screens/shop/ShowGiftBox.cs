namespace Game.Screens;

/// <summary>The publisher's parameters for rewards and offers. Lists are only read if they contain a comma.</summary>
public sealed partial class ShowGiftBox : USingletonMono<ShowGiftBox>
{
    private const string DefaultHeroPieces = "511_1,499_1,505_1";

    private readonly Dictionary<Division, List<RewardAttr>> divisionRewards = [];

    protected override void OnCreated() => Object.SurviveSceneLoads();

    /// <summary>Returns the rewards of each division, from "division_item_count,". Without a new list the last one stays.</summary>
    public Dictionary<Division, List<RewardAttr>> GetReward() => GetShowRewardData(GetParameter("RewardData", ""));

    public Dictionary<Division, List<RewardAttr>> GetShowRewardData(string data)
    {
        if (!data.Contains(',')) return divisionRewards;
        divisionRewards.Clear();
        foreach (var (division, rewards) in GroupByKey(data)) divisionRewards.Add((Division)division, rewards);
        return divisionRewards;
    }

    /// <summary>Returns the rewards for each rank of the PVP ranking, in the same form.</summary>
    public Dictionary<int, List<RewardAttr>> GetPvpPaihangReward() => GetPvpPaihang(GetParameter("PVPPaiHang", ""));

    public Dictionary<int, List<RewardAttr>> GetPvpPaihang(string data) => data.Contains(',') ? GroupByKey(data) : [];

    /// <summary>Returns the offer of hero pieces. The first one is the same for all players.</summary>
    public List<RewardAttr> GetRoleGift()
        => GetRoleGiftReward(Profile.isFirstBuyRolePiece ? DefaultHeroPieces : GetParameter("RolePieceGift", DefaultHeroPieces));

    public List<RewardAttr> GetRoleGiftReward(string data)
        => data.Contains(',') ? SaveText.ParseList(data, fieldCount: 2, parts => new RewardAttr(parts[0], parts[1])) : [];

    public bool ShowKWGift() => GetIsHaveVip(GetParameter("IsHaveVip", "1,1"), isResult: true);
    public bool GetIsHaveVip(string data, bool isResult) => IsSwitchOn(data, isResult ? 1 : 0);

    public bool ShowNormalLoseGift() => GetLoseGift(GetParameter("loseGift", "1,1"), isPvp: false);
    public bool ShowPvpLoseGift() => GetLoseGift(GetParameter("loseGift", "1,1"), isPvp: true);
    public bool GetLoseGift(string data, bool isPvp) => IsSwitchOn(data, isPvp ? 1 : 0);

    public bool ShowPvpGift() => GetPVPHaveGift(GetParameter("IsHavePvpGift", "0,"));
    public bool GetPVPHaveGift(string data) => data.Contains(',');

    /// <summary>A comma in the parameter hides the world ranking.</summary>
    public bool IsShowWolrdRank() => IsShowWolrdRank(GetParameter("IsShowWolrdRank", ""));
    public bool IsShowWolrdRank(string data) => !data.Contains(',');

    /// <summary>Returns how many players the world ranking lists.</summary>
    public int GetMaxNum() => MaxNum(GetParameter("GetMaxNum", ""));
    public int MaxNum(string data) => Texts.ToInt(data, 27);

    private static string GetParameter(string key, string defaultValue) => USDKUtils.UServerData.GetServerParamS(key, defaultValue);

    /// <summary>Reads one of two switches from a text like "1,0".</summary>
    private static bool IsSwitchOn(string data, int index)
        => data.Split(',') is { Length: > 1 } parts && int.TryParse(parts[index], out var value) && value == 1;

    /// <summary>Groups rewards by the first number of their entries.</summary>
    private static Dictionary<int, List<RewardAttr>> GroupByKey(string data)
    {
        var lists = new Dictionary<int, List<RewardAttr>>();
        foreach (var (key, reward) in SaveText.ParseList(data, fieldCount: 3, parts => (parts[0], new RewardAttr(parts[1], parts[2]))))
        {
            if (!lists.TryGetValue(key, out var rewards))
            {
                rewards = [];
                lists.Add(key, rewards);
            }
            rewards.Add(reward);
        }
        return lists;
    }
}
