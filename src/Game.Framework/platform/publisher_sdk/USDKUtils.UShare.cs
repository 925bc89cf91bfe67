namespace Game.Framework;

public static partial class USDKUtils
{
    /// <summary>Sharing and invitations.</summary>
    public static class UShare
    {
        public static void shareToQQ(string qqAppId, string title, string message, string summary, string imgUrl)
            => UShareModule.shareToQQ(qqAppId, title, message, summary, imgUrl);
        public static void shareToWXFriend(string message, string summary) => UShareModule.shareToWXFriend(message, summary);
        public static void shareToWXTimeLine(string message, string summary) => UShareModule.shareToWXTimeLine(message, summary);
        public static void shareImageToWX(string imagePath) => UShareModule.shareImageToWX(imagePath);
        public static void getInviteInfo(Action<string>? callback) => UShareModule.getInviteInfo(callback);
        public static void submitShareResult(string firentInviteCode, Action<string>? callback)
            => UShareModule.submitShareResult(firentInviteCode, callback);
    }
}
