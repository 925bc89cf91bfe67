namespace Game.Framework;

public static partial class USDKUtils
{
    /// <summary>The player's mailbox on the publisher's service.</summary>
    public static class UMail
    {
        /// <summary>Reports the number of unread mails now and after every request.</summary>
        public static void SetMailCountListener(Action<int>? listener) => Bridge?.SetMailCountListener(listener);

        /// <summary>Calls back later with all mails, in the service's own format.</summary>
        public static void getMailList(Action<string>? callback) => Bridge?.getMailList(callback);

        public static void delMailList(List<string> ids, Action<string>? callback) => Bridge?.delMail(ids, callback);

        public static void ShowMailDialog(string linkType) => Bridge?.ShowMailDialog(linkType);
    }
}
