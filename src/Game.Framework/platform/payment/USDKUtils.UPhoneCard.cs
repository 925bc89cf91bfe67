namespace Game.Framework;

public static partial class USDKUtils
{
    /// <summary>The operator of the phone's SIM card: China Telecom, Mobile or Unicom.</summary>
    public static class UPhoneCard
    {
        public static bool IsCTCard => UPayment.Instance?.paySDK?.IsCTCard ?? false;
        public static bool IsCMCard => UPayment.Instance?.paySDK?.IsCMCard ?? false;
        public static bool IsCUCard => UPayment.Instance?.paySDK?.IsCUCard ?? false;
    }
}
