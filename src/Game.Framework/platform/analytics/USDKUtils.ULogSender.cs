namespace Game.Framework;

public static partial class USDKUtils
{
    /// <summary>Sends log records to the publisher. Before the bridge has started, they are dropped.</summary>
    public static class ULogSender
    {
        private static ULogManager? LogManager => Bridge?.logSender;

        public static void SendStartGameLog() => LogManager?.SendStartGameLog();

        public static void SendGameOverLog(
            bool isWin, int revieveCount, float distance, float score, int gameTimeSeconds, int coinCollection)
            => LogManager?.SendGameOverLog(isWin, revieveCount, distance, score, gameTimeSeconds, coinCollection);

        /// <summary>Logs a button that opened another page or ran an action.</summary>
        public static void SendPageLog(bool isPage, string from, string to, string mark) => LogManager?.SendPageLog(isPage, from, to, mark);

        /// <summary>Logs spent items.</summary>
        public static void send307ConsumeLog(
            UPayReason costType, int costForItem, int costCount, int costItemId, int countAfterCost, int levelAfterCost, int pageId)
            => LogManager?.send307ConsumeLog(costType, costForItem, costCount, costItemId, countAfterCost, levelAfterCost, pageId);

        /// <summary>Logs the end of a level.</summary>
        public static void send307PlayLog(
            int result, int costItemId, int itemCostCount, int modeName, int diamondNumRemain, string roleIds, int playerLevel,
            int gameTimeSeconds)
            => LogManager?.send307PlayLog(
                result, costItemId, itemCostCount, modeName, diamondNumRemain, roleIds, playerLevel, gameTimeSeconds);

        /// <summary>Logs gained items.</summary>
        public static void send307ProductLog(int type, string items, string param1, string param2)
            => LogManager?.send307ProductLog(type, items, param1, param2);

        /// <summary>Logs currency that was spent outside the purchase flow.</summary>
        public static void sendConsumeLogWithoutUseUPay(int costCoinOrDiamondCount, int costItemId, ULogData? data)
            => LogManager?.sendConsumeLog(costCoinOrDiamondCount, costItemId, data);
    }
}
