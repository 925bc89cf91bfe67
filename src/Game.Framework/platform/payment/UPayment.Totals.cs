using System.Globalization;

namespace Game.Framework;

/// <summary>The total real money paid on this device, in yuan.</summary>
public sealed partial class UPayment
{
    private const string TotalPayKey = "L_Pay_TotalPay";
    private const string SuccessCountKey = "pay_success_times_";

    public static float TotalPay { get => UPlayerUtils.GetFloat(TotalPayKey, 0); set => UPlayerUtils.Save(TotalPayKey, value); }

    /// <summary>Resets to 0 when the date changes.</summary>
    public static float TodayPay { get => UPlayerUtils.GetFloat(TodayPayKey, 0); set => UPlayerUtils.Save(TodayPayKey, value); }

    private static string TodayPayKey => Time.Clock.Now.ToString("'L_Pay_TodayPay_'yyyy'_'M'_'d", CultureInfo.InvariantCulture);

    /// <summary>How many times a charge succeeded on this device.</summary>
    public static int GetPaySuccessTimes(int chargeId) => UPlayerUtils.GetInt(SuccessCountKey + Texts.Of(chargeId), 0);

    public static int SetPaySuccessTimes(int chargeId)
    {
        var successCount = GetPaySuccessTimes(chargeId) + 1;
        UPlayerUtils.Save(SuccessCountKey + Texts.Of(chargeId), successCount);
        return successCount;
    }
}
