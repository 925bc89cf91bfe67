using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>Boards with a second score, and with rules for excluding players.</summary>
public sealed class UCommonRank : RankService
{
    private const float NoScore = -1;

    private static UCommonRank? instance;

    private Action<float, float, string>? mSetRanksCallback;
    private Action<CommonRankData>? mGetRanksCallback;

    public static UCommonRank Instance => instance = FindOnBridge(instance);

    public void SetRanks(string rank_type, float score, string blackExtRulesJson, Action<float, float, string>? callback)
        => SetRanks(rank_type, score, NoScore, blackExtRulesJson, callback);

    /// <summary>Reports both scores to the board. Calls back with its current scores and the raw answer.</summary>
    public void SetRanks(string rank_type, float score, float score_ext, string blackExtRulesJson, Action<float, float, string>? callback)
    {
        mSetRanksCallback = callback;
        var fields = new Dictionary<string, string>
        {
            ["rank_type"] = rank_type, ["black_ext_rules"] = blackExtRulesJson, ["score"] = Texts.Of(score), ["score_ext"] = Texts.Of(score_ext),
        };
        const string path = "ranks/setRanks";
        SendRequest("setRanksT", nameof(OnSetRanksCallback), OnSetRanksCallback, path, fields, rank_type, score, score_ext, blackExtRulesJson);
    }

    public void GetRanks(string rank_type, int limit, string blackExtRulesJson, Action<CommonRankData>? callback)
    {
        mGetRanksCallback = callback;
        var fields = new Dictionary<string, string>
        {
            ["rank_type"] = rank_type, ["black_ext_rules"] = blackExtRulesJson, ["limit"] = Texts.Of(limit),
        };
        SendRequest("getRanksT", nameof(OnGetRanksCallback), OnGetRanksCallback, "ranks/getRanks", fields, rank_type, limit, blackExtRulesJson);
    }

    public void OnSetRanksCallback(string text)
    {
        var data = Json.Read(text).Property("data");
        mSetRanksCallback?.Invoke(data.Float("score", NoScore), data.Float("score_ext", NoScore), text);
    }

    public void OnGetRanksCallback(string text) => mGetRanksCallback?.Invoke(ParseCommonRankData(text));

    public static CommonRankData ParseCommonRankData(string text)
    {
        var reply = Json.Read(text);
        return new CommonRankData
        {
            data = text,
            myRank = reply.Property("myRank") is JsonObject playerRow ? new CommonRankItem(playerRow) : null,
            ranks = [.. reply.Property("data").Items().OfType<JsonObject>().Select(row => new CommonRankItem(row))],
        };
    }
}
