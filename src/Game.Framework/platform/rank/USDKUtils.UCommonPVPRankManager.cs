namespace Game.Framework;

public static partial class USDKUtils
{
    /// <summary>The boards for player battles.</summary>
    public static class UCommonPVPRankManager
    {
        private static UCommonPVPRank Service => UCommonPVPRank.Instance;

        public static void SetPvpArchive(string jsonData, Action<string>? callback) => Service.SetPvpArchive(jsonData, callback);
        public static void GetPvpArchive(string rank_type, Action<string>? callback) => Service.GetPvpArchive(rank_type, callback);
        public static void GetPvpRank(string rank_type, int startRank, int endRank, bool getOldRank, Action<string>? callback)
            => Service.GetPvpRank(rank_type, startRank, endRank, getOldRank, callback);
        public static void SetPvpRank(string rank_type, float scoreChange, Action<string>? callback)
            => Service.SetPvpRank(rank_type, scoreChange, callback);
        public static void GetPvpRival(string rank_type, string fuid, Action<string>? callback) => Service.GetPvpRival(rank_type, fuid, callback);
        public static void getPvpNearUsers(string rank_type, float value, Action<string>? callback)
            => Service.getPvpNearUsers(rank_type, value, callback);
        public static void getCommonPVPData(string action, Dictionary<string, string>? param, Action<string>? callback)
            => Service.getCommonPVPData(action, param, callback);
        public static void checkCommonFilter(string type, string paramJson, Action<string>? callback)
            => Service.checkCommonFilter(type, paramJson, callback);
    }
}
