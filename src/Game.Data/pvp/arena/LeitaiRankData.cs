namespace Game.Data;

/// <summary>
/// The player's rank in the arena; 1 is the best. The rank from the service is taken over once for each of its refreshes. In between, fights
/// that are won on this computer change it.
/// </summary>
public sealed class LeitaiRankData
{
    /// <summary>The rank of a player who doesn't have one yet.</summary>
    public const int NoRank = 99999;
    private const int NotRead = -1;

    private int curScore = NotRead;
    private int curRank = NotRead;
    private int maxRank = NotRead;
    private string rankKey = "";

    /// <summary>The last refresh of the service that was taken over.</summary>
    public string CurRankKey
    {
        get
        {
            if (rankKey.Length == 0) rankKey = UPlayerUtils.GetString("LeitaiRankDataGetrankKey", "");
            return rankKey;
        }
        set
        {
            if (value == rankKey) return;
            rankKey = value;
            UPlayerUtils.Save("LeitaiRankDataGetrankKey", value);
        }
    }

    public int CurRank
    {
        get
        {
            if (curRank < 0) curRank = UPlayerUtils.GetInt("LeitaiRankDataGetcurRank", NoRank);
            return curRank;
        }
        set
        {
            if (value == curRank || value == lastNetRank) return;
            if (value < MaxRank) MaxRank = value;
            DravoLog.Log("set rank value" + Texts.Of(value));
            curRank = value;
            UPlayerUtils.Save("LeitaiRankDataGetcurRank", value);
        }
    }

    /// <summary>The rank that came last from the service.</summary>
    public int lastNetRank
    {
        get => UPlayerUtils.GetInt("LeitaiRankDataLastNetRank", NoRank);
        set => UPlayerUtils.Save("LeitaiRankDataLastNetRank", value);
    }

    public int CurScore
    {
        get
        {
            if (curScore < 0) curScore = UPlayerUtils.GetInt("LeitaiRankDataGetCurScore", 0);
            return curScore;
        }
        set
        {
            if (value == curScore) return;
            curScore = value;
            UPlayerUtils.Save("LeitaiRankDataGetCurScore", value);
        }
    }

    /// <summary>The best rank ever. Setting a better one sends the mails for the rewarded ranks in between.</summary>
    public int MaxRank
    {
        get
        {
            if (maxRank < 0) maxRank = UPlayerUtils.GetInt("LeitaiRankDataGetmaxRank", NoRank);
            return maxRank;
        }
        set
        {
            if (value == maxRank) return;
            DravoLog.Log("突破成功");
            var previousRank = MaxRank;
            maxRank = value;
            UPlayerUtils.Save("LeitaiRankDataGetmaxRank", value);
            DataManager.Instance.pvpHelper.CheackRankOverData(previousRank, value);
        }
    }

    internal void ApplyServiceRank(string refreshTime, int rank, int score)
    {
        if (refreshTime == CurRankKey) return;
        CurRankKey = refreshTime;
        CurRank = rank;
        lastNetRank = CurRank;
        CurScore = score;
    }
}
