namespace Game;

public static partial class USDKUtils
{
    public static partial class ULogSender
    {
        public static void SendPageLog(bool isPage, string page, string toName, string mark) { }
    }
}
