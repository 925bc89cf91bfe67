namespace Game.Framework;

public static partial class USDKUtils
{
    /// <summary>The app stores and operators that need special treatment.</summary>
    public static class UChannelID
    {
        /// <summary>Empty if unknown.</summary>
        public static string Current => Bridge?.getChannelID() ?? "";

        public static bool IsTestChannel => Current == "999999";
        public static bool IsQihoo => Current == "0000843";
        public static bool IsBaidu => Current is "0001214" or "0002150" or "0000700";
        public static bool IsOppo => Current is "0002275" or "0001142";
        public static bool IsCM => Current == "1000000";
        public static bool IsCMMM => Current == "0001582";
        public static bool IsCU => Current == "2000000";
        public static bool IsCT => Current is "3000000" or "0002160";
        public static bool Is4399 => Current == "0001062";
        public static bool IsHuawei => Current == "0000699";
        public static bool IsVIVO => Current == "0002427";
        public static bool IsPPS => Current is "0002195" or "0002196" or "0002197" or "0002341" or "0002343";
        public static bool IsAliOS => Current == "0002490";
        public static bool IsOperators => IsCT || IsCM || IsCMMM || IsCU;
    }
}
