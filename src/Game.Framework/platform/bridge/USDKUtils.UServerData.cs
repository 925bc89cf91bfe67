namespace Game.Framework;

public static partial class USDKUtils
{
    /// <summary>The parameters from the server, as texts.</summary>
    public static class UServerData
    {
        /// <summary>Whether the player must confirm buying currency for real money.</summary>
        public static bool isNeedCurrencyConfirm;
        public static bool isOpenChannelIcon;
        /// <summary>The last accepted reply in full.</summary>
        public static string serverControlData = "";
        public static readonly Dictionary<string, string> serverDynamicData = [];

        static UServerData() => World.AfterReset += () =>
        {
            isNeedCurrencyConfirm = false;
            isOpenChannelIcon = false;
            serverControlData = "";
            serverDynamicData.Clear();
        };

        public static bool GetServerParamB(string key, bool defaultVal) => GetServerParamI(key, defaultVal ? 1 : 0) > 0;

        public static int GetServerParamI(string key, int deaultVal) => Texts.ToInt(serverDynamicData.GetValueOrDefault(key), deaultVal);

        public static float GetServerParamF(string key, float deaultVal)
            => Texts.ToFloat(serverDynamicData.GetValueOrDefault(key), deaultVal);

        public static string GetServerParamS(string key, string defaultVal) => serverDynamicData.GetValueOrDefault(key, defaultVal);
    }
}
