namespace Game.Framework;

public static partial class USDKUtils
{
    /// <summary>The player's account.</summary>
    public static class UUser
    {
        public static string UID => Bridge?.UID ?? UTervolk.UnknownUser;
        public static string NickName => Bridge?.NickName ?? "";
        public static bool IsNicknameMofifed => UPlayerUtils.GetInt(UTervolk.RenamedKey, 0) == 1;

        public static void UpdateNickName(string nickName, string phoneNum, Action<bool, string>? callback)
            => Bridge?.UpdateNickName(nickName, phoneNum, callback);
    }
}
