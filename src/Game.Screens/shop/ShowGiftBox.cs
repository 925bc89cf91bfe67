namespace Game.Screens;

/// <summary>The publisher's parameters for rewards and offers. Lists are only read if they contain a comma.</summary>
public sealed partial class ShowGiftBox : USingletonMono<ShowGiftBox>
{
    private const string UsualHeroPieces = "511_1,499_1,505_1";

    private readonly Dictionary<Division, List<RewardAttr>> item = [];

    protected override void OnCreated() => Object.SurviveSceneLoads();

    /// <summary>Returns the rewards of each division, from "division_item_count,". Without a new list the last one stays.</summary>
    public Dictionary<Division, List<RewardAttr>> GetReward() => GetShowRewardData(Parameter("RewardData", ""));

    public Dictionary<Division, List<RewardAttr>> GetShowRewardData(string data)
    {
        if (!data.Contains(',')) return item;
        item.Clear();
        foreach (var (division, rewards) in GroupByKey(data)) item.Add((Division)division, rewards);
        return item;
    }

    /// <summary>Returns the rewards for each rank of the PVP ranking, in the same form.</summary>
    public Dictionary<int, List<RewardAttr>> GetPvpPaihangReward() => GetPvpPaihang(Parameter("PVPPaiHang", ""));

    public Dictionary<int, List<RewardAttr>> GetPvpPaihang(string data) => data.Contains(',') ? GroupByKey(data) : [];

    /// <summary>Returns the offer of hero pieces. The first one is the same for all players.</summary>
    public List<RewardAttr> GetRoleGift()
        => GetRoleGiftReward(Profile.isFirstBuyRolePiece ? UsualHeroPieces : Parameter("RolePieceGift", UsualHeroPieces));

    public List<RewardAttr> GetRoleGiftReward(string data)
        => data.Contains(',') ? SaveText.List(data, 2, parts => new RewardAttr(parts[0], parts[1])) : [];

    public bool ShowKWGift() => GetIsHaveVip(Parameter("IsHaveVip", "1,1"), true);
    public bool GetIsHaveVip(string data, bool isResult) => IsOn(data, isResult ? 1 : 0);

    public bool ShowNormalLoseGift() => GetLoseGift(Parameter("loseGift", "1,1"), false);
    public bool ShowPvpLoseGift() => GetLoseGift(Parameter("loseGift", "1,1"), true);
    public bool GetLoseGift(string data, bool isPvp) => IsOn(data, isPvp ? 1 : 0);

    public bool ShowPvpGift() => GetPVPHaveGift(Parameter("IsHavePvpGift", "0,"));
    public bool GetPVPHaveGift(string data) => data.Contains(',');

    /// <summary>A comma in the parameter hides the world ranking.</summary>
    public bool IsShowWolrdRank() => IsShowWolrdRank(Parameter("IsShowWolrdRank", ""));
    public bool IsShowWolrdRank(string data) => !data.Contains(',');

    /// <summary>Returns how many players the world ranking lists.</summary>
    public int GetMaxNum() => MaxNum(Parameter("GetMaxNum", ""));
    public int MaxNum(string data) => Texts.ToInt(data, 27);

    private static string Parameter(string key, string usual) => USDKUtils.UServerData.GetServerParamS(key, usual);

    /// <summary>Reads one of two switches from a text like "1,0".</summary>
    private static bool IsOn(string data, int place)
        => data.Split(',') is { Length: > 1 } parts && int.TryParse(parts[place], out var value) && value == 1;

    /// <summary>Groups rewards by the first number of their entries.</summary>
    private static Dictionary<int, List<RewardAttr>> GroupByKey(string data)
    {
        var lists = new Dictionary<int, List<RewardAttr>>();
        foreach (var (key, reward) in SaveText.List(data, 3, parts => (parts[0], new RewardAttr(parts[1], parts[2]))))
        {
            if (!lists.TryGetValue(key, out var rewards)) lists.Add(key, rewards = []);
            rewards.Add(reward);
        }
        return lists;
    }
}
