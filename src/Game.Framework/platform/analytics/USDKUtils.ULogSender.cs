namespace Game.Framework;

public static partial class USDKUtils
{
    /// <summary>Records for the publisher's statistics. Before the bridge has started there is nobody to take them.</summary>
    public static class ULogSender
    {
        private static ULogManager? Sender => Bridge?.logSender;

        public static void SendStartGameLog() => Sender?.SendStartGameLog();

        public static void SendGameOverLog(
            bool isWin, int revieveCount, float distance, float score, int gameTimeSeconds, int coinCollection)
            => Sender?.SendGameOverLog(isWin, revieveCount, distance, score, gameTimeSeconds, coinCollection);

        /// <summary>A button led to another page, or did something on its own.</summary>
        public static void SendPageLog(bool isPage, string from, string to, string mark) => Sender?.SendPageLog(isPage, from, to, mark);

        /// <summary>Items were spent.</summary>
        public static void send307ConsumeLog(
            UPayReason costType, int costForItem, int costCount, int costItemId, int countAfterCost, int levelAfterCost, int pageId)
            => Sender?.send307ConsumeLog(costType, costForItem, costCount, costItemId, countAfterCost, levelAfterCost, pageId);

        /// <summary>A level has ended.</summary>
        public static void send307PlayLog(
            int result, int costItemId, int itemCostCount, int modeName, int diamondNumRemain, string roleIds, int playerLevel,
            int gameTimeSeconds)
            => Sender?.send307PlayLog(
                result, costItemId, itemCostCount, modeName, diamondNumRemain, roleIds, playerLevel, gameTimeSeconds);

        /// <summary>Items were gained.</summary>
        public static void send307ProductLog(int type, string items, string param1, string param2)
            => Sender?.send307ProductLog(type, items, param1, param2);

        /// <summary>Currency was spent past the purchase flow.</summary>
        public static void sendConsumeLogWithoutUseUPay(int costCoinOrDiamondCount, int costItemId, ULogData? data)
            => Sender?.sendConsumeLog(costCoinOrDiamondCount, costItemId, data);
    }
}
