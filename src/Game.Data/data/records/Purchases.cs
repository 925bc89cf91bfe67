namespace Game.Data;

/// <summary>A reward for the money paid during an event. Its flags are 1 or 0.</summary>
public sealed class ActivityInfo
{
    public int ActivityID;
    public int isGet;
    public int isHave;
    public RewardAttr[] rewards = [];
    public float needMoney;
}

/// <summary>An amount of diamonds that was bought before.</summary>
public sealed class FirstBuyInfo(int buynum, int status)
{
    public int buyNum = buynum;
    public int status = status;
}

/// <summary>A mail. Its flags are 1 or 0.</summary>
public sealed class EmailInfo
{
    public EmailRewardType type;
    public string ID = "";
    public string sendName = "";
    public string title = "";
    public string content = "";
    public int isHave;
    public int isGet;
    public int isDelect;
    public List<RewardAttr> listReward = [];

    /// <summary>The number of days that the mail of a pass pays for.</summary>
    internal int days;
    /// <summary>The entry in the list of received mails that this mail shows, if it came from there.</summary>
    internal EmailInfo? receivedMail;
}
