namespace Game.Framework;

public static partial class USDKUtils
{
    /// <summary>Score boards of any kind.</summary>
    public static class UCommonRankManager
    {
        public static void SetRanks(string rank_type, float score, string blackExtRulesJson, Action<float, float, string>? callback)
            => UCommonRank.Instance.SetRanks(rank_type, score, blackExtRulesJson, callback);
        public static void SetRanks(
            string rank_type, float score, float score_ext, string blackExtRulesJson, Action<float, float, string>? callback)
            => UCommonRank.Instance.SetRanks(rank_type, score, score_ext, blackExtRulesJson, callback);
        public static void GetRanks(string rank_type, int limit, string blackExtRulesJson, Action<CommonRankData>? callback)
            => UCommonRank.Instance.GetRanks(rank_type, limit, blackExtRulesJson, callback);
    }
}
