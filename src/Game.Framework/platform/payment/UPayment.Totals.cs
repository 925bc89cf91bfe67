using System.Globalization;

namespace Game.Framework;

/// <summary>The total real money paid on this device, in yuan.</summary>
public sealed partial class UPayment
{
    private const string TotalKey = "L_Pay_TotalPay";
    private const string TimesKey = "pay_success_times_";

    public static float TotalPay { get => UPlayerUtils.GetFloat(TotalKey, 0); set => UPlayerUtils.Save(TotalKey, value); }

    /// <summary>Resets to 0 when the date changes.</summary>
    public static float TodayPay { get => UPlayerUtils.GetFloat(TodayKey, 0); set => UPlayerUtils.Save(TodayKey, value); }

    private static string TodayKey => Time.Clock.Now.ToString("'L_Pay_TodayPay_'yyyy'_'M'_'d", CultureInfo.InvariantCulture);

    /// <summary>How many times a charge succeeded on this device.</summary>
    public static int GetPaySuccessTimes(int chargeId) => UPlayerUtils.GetInt(TimesKey + Texts.Of(chargeId), 0);

    public static int SetPaySuccessTimes(int chargeId)
    {
        var times = GetPaySuccessTimes(chargeId) + 1;
        UPlayerUtils.Save(TimesKey + Texts.Of(chargeId), times);
        return times;
    }
}
