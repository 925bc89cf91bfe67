namespace Game.Framework;

public static partial class USDKUtils
{
    /// <summary>All other queries to the platform.</summary>
    public static class UCommon
    {
        /// <summary>The server's time at start-up, year 1 until it is known. Without a bridge, the computer's time.</summary>
        public static DateTime StartTime => Bridge?.startTime ?? Time.Clock.Now;

        public static string AboutText => PaySDK?.GetAbout() ?? "";
        public static string HelpText => PaySDK?.GetHelp() ?? "";
        public static bool HaveMoreGame => PaySDK?.HaveMoreGame() ?? false;
        public static void StartMoreGame() => PaySDK?.StartMoreGame();
        public static bool IsMusicOpen => PaySDK?.IsMusicOpen() ?? true;
        public static bool IsSpecialUser => PaySDK?.IsSpecialUser ?? false;
        public static bool MonthlyStatus => PaySDK?.MonthlyStatus ?? false;
        public static void InitOperator() => PaySDK?.InitOperator();
        public static void SetMobileNet(bool isOpen) => PaySDK?.SetMobileNet(isOpen);

        /// <summary>The page number to log for a purchase made now.</summary>
        public static int TopChargePageId => ULogPageManager.Instance.curTopPage;
        public static bool IsHaveInternet => Bridge?.IsHaveInternet ?? Web.IsReachable;

        public static void OpenKefu() => Bridge?.OpenKefu();
        public static void GetAdPage() => Bridge?.GetAdPage();
        /// <summary>Always opens the publisher's start page; the arguments are ignored.</summary>
        public static void OpenWebPage(string data, string linkType) => Bridge?.OpenWebPage("", "normal");
        public static void OpenOnlineChatRoom(int vipLevel) => Bridge?.OpenOnlineChatRoom(vipLevel);
        public static bool ShowActivityPage(bool autoAlertTip) => Bridge?.ShowActivityPage(autoAlertTip) ?? true;
        public static void ShowInitAdBuyPosition(int position) => Bridge?.ShowInitAdBuyPosition(position);

        public static bool CanShowLottery() => Bridge?.CanShowLottery() ?? false;
        public static bool UseValidateUI(bool isGift = false) => Bridge?.UseValidateUI(isGift) ?? true;

        public static void GetCDKeyData(string cdKey, Action<bool, string>? callback) => Bridge?.GetCDKeyData(cdKey, callback);
        public static void CallCommonMethod(string methodKey, Dictionary<string, string>? param, Action<string> callback)
            => Bridge?.CallCommonMethod(methodKey, param, callback);
        public static void getPacksData(Action<string>? callback) => Bridge?.getPackageListData(callback);
        public static void GetTotelPriceFromServer(DateTime start, DateTime end, Action<string?> callback)
            => Bridge?.GetTotelPriceFromServer(start, end, callback);

        public static bool hasSDKPromotionData() => Bridge?.hasSpreadData() ?? false;
        public static void showSDKPromotionDialog(Action<bool> callback) => Bridge?.showSpreadDialog(callback);
        public static void GetClipboardContent(Action<string> callback) => Bridge?.GetClipboardContent(callback);
        public static void CopyMessageToClipboard(string message) => Bridge?.CopyMessageToClipboard(message);
        public static bool isFormGameCenter() => Bridge?.isFormGameCenter() ?? false;
        public static void launchGameCenter() => Bridge?.launchGameCenter();
        public static void getArenaList(Action<string>? callback) => Bridge?.getArenaList(callback);
        public static void getArenaRival(Action<string>? callback) => Bridge?.getArenaRival(callback);
        public static void submitArenaResult(string rival_uid, string is_win, string my_srore, string rival_score, Action<string>? callback)
            => Bridge?.submitArenaResult(rival_uid, is_win, my_srore, rival_score, callback);

        /// <summary>The publisher's ranking page, and saving the player's archive with the publisher.</summary>
        public static void ShowSDKRank(int type) => Bridge?.ShowSDKRank(type);
        public static void GameArchive(string data, Action<bool, string>? callback) => Bridge?.GameArchive(data, callback);

        /// <summary>The gift that can still be offered on a page; -1 for none.</summary>
        public static int HasGiftToShow(int pageId) => UShowGiftsBoxManager.Instance.HasGiftToShow(pageId);
        public static void TryShowPushGift(int pageId, Action<int>? callback) => UShowGiftsBoxManager.Instance.TryShow(pageId, callback);

        public static void setLanguageInf(ULanguageInf inf) => UTervolk.mLanguageInf = inf;

        private static UPaymentSDK? PaySDK => UPayment.Instance?.paySDK;
    }
}
