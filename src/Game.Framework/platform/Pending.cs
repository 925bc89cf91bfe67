namespace Game;

public static partial class USDKUtils
{
    public static UGameChannel curChannel { get; set; }

    public static partial class ULogSender
    {
        public static void send307ConsumeLog(
            UPayReason costType, int costForItem, int costCount, int costItemId, int countAfterCost, int levelAfterCost, int pageId)
        {
        }

        public static void send307ProductLog(int type, string items, string param1, string param2) { }
        public static void SendPageLog(bool isPage, string page, string toName, string mark) { }
        public static void SendStartGameLog() { }
    }

    public static partial class UChannelID
    {
        public static string Current => "";
        public static bool IsOperators => false;
        public static bool IsOppo => false;
    }

    public static partial class UServerData
    {
        public static string GetServerParamS(string key, string otherwise) => otherwise;
        public static int GetServerParamI(string key, int otherwise) => otherwise;
    }

    public static partial class UMail
    {
        public static void getMailList(Action<string> callback) { }
    }

    public static partial class UCommon
    {
        public static DateTime StartTime => Time.Clock.Now;
        public static int TopChargePageId => 0;
        public static bool HaveMoreGame => false;
        public static string HelpText => "";
        public static string AboutText => "";
        public static void GetAdPage() { }
        public static void getPacksData(Action? callback) { }
        public static void OpenKefu() { }
        public static void ShowActivityPage(bool autoAlertTip) { }
        public static void StartMoreGame() { }
    }

    public static partial class UUser
    {
        public static string UID => "";
        public static string NickName => "";
    }

    public static partial class UPay
    {
        public static float TotalPay => UPlayerUtils.GetFloat("L_Pay_TotalPay", 0);

        public static UPayItem? GetPayConfigItem(int itemId, int count, UDealPayReason reason, bool forceMath)
            => UPaymentConfigManager.GetPayConfigItem(itemId, count, reason, forceMath);

        public static void Buy(UPayItem? payItem, int itemId, int buyCount, int pageId, bool needCheckConfirm,
            Action<UPayResult, int, int> callback, bool callChargeWhenCoinOrDiamondNotEnough)
        {
        }

        public static void Upgrade(UPayItem? payItem, int itemId, int toLevel, int pageId,
            Action<UPayResult, int, int> callback, bool callChargeWhenCoinOrDiamondNotEnough)
        {
        }
    }
}

public sealed class USDKManager : Component
{
    public static USDKManager Instance => World.First<USDKManager>() ?? new SceneObject("SDKManager").Add<USDKManager>();

    public string scriptDefineSymbol = "";
    public USDKInstance sdkInstance { get; private set; } = new();
}

public class USDKInstance
{
    public virtual void Login() { }
    public virtual void ExitGame() => World.Quit();
}

public static class KVTSDK
{
    public static void ShowAdAndVideo(int position, Action<bool, PushType, AdPlayResultCode, int> callback) { }
    public static List<int> getVideoDisplayPosInfo() => [];
}

public enum UPayReason { 购买物品 = 1, 升级物品 = 4 }

public static class UserJumpAPI
{
    public static void jumpUserprivacyPage() { }
    public static void jumpUserServerPage() { }
}
