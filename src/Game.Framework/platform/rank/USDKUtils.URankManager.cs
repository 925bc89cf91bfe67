namespace Game.Framework;

public static partial class USDKUtils
{
    /// <summary>The player's best scores, and the publisher's score board.</summary>
    public static class URankManager
    {
        public static float MaxScore => URank.MaxScore;
        public static float MaxDistance => URank.MaxDistance;

        public static bool SaveDistance(int dis) => URank.SaveDistance(dis);
        public static void HandlePlayerScoreOnGameOver(int score) => URank.HandlePlayerScoreOnGameOver(score);
        public static void GetGameRank(Action<URankData> callBack) => URank.GetGameRank(callBack);
    }
}
