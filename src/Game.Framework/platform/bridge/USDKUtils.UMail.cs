namespace Game.Framework;

public static partial class USDKUtils
{
    /// <summary>The player's mailbox with the publisher.</summary>
    public static class UMail
    {
        /// <summary>Tells the number of unread mails now and whenever it is asked for.</summary>
        public static void SetMailCountListener(Action<int>? listener) => Bridge?.SetMailCountListener(listener);

        /// <summary>Answers later with all mails, in the service's own form.</summary>
        public static void getMailList(Action<string>? callback) => Bridge?.getMailList(callback);

        public static void delMailList(List<string> ids, Action<string>? callback) => Bridge?.delMail(ids, callback);

        public static void ShowMailDialog(string linkType) => Bridge?.ShowMailDialog(linkType);
    }
}
