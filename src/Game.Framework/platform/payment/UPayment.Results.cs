namespace Game.Framework;

/// <summary>Handling the result of a charge.</summary>
public sealed partial class UPayment
{
    private const float MinPriceForGift = 1;

    public void OnCancel(int code) => OnPayHandleResult(code);

    /// <summary>
    /// Handles the result of the current charge; the other arguments are ignored. Unexpected results are ignored too, so that nothing is granted
    /// twice.
    /// </summary>
    public void OnPayHandleResult(int resultCode, int cid1 = -1, int _price = -1)
    {
        if (!isPaying)
        {
            DravoLog.Warning($"a payment result arrived while no charge was running: {resultCode}");
            return;
        }
        var chargeId = mCurChargeId;
        var payItem = mCurPayItem;
        RaisePayTrigger(isStarting: false, chargeId);
        if (resultCode == UPaymentResultCode.PAYMENT_SUCCESS) RecordPayment(chargeId, payItem);
        isPaying = false;
        ReportResult(resultCode, chargeId, mPayCallback, mCurLogData);
    }

    private static float PriceOf(int chargeId) => UPaymentConfigManager.GetCharge(chargeId)?.money ?? 0;

    /// <summary>Books a successful payment. The player has paid, so if one step fails, the others still run.</summary>
    private static void RecordPayment(int chargeId, UPayItem? payItem)
    {
        var price = PriceOf(chargeId);
        var errorContext = $"recording the paid charge {chargeId} failed";
        Safely.Run(errorContext, () => TotalPay += price);
        Safely.Run(errorContext, () => TodayPay += price);
        Safely.Run(errorContext, () => SetPaySuccessTimes(chargeId));
        payItem?.GiveReward();
    }

    private void ReportResult(int resultCode, int chargeId, PaymentCallback? callback, ULogData? logData)
    {
        var price = PriceOf(chargeId);
        DravoLog.Log($"OnPayHandleResult___{resultCode}__{chargeId}_{Texts.Of(price)}");
        var isPaid = resultCode == UPaymentResultCode.PAYMENT_SUCCESS;
        if (callback != null)
        {
            var result = new UPayResult
            {
                code = isPaid ? UPayResultCode.计费成功 : UPayResultCode.计费失败,
                message = $"计费点{Texts.Of(chargeId)}{(isPaid ? "支付成功" : "支付失败")}",
            };
            // Listeners of this event grant the first-purchase bonus.
            Safely.Run(nameof(mPayCallback), () => callback(result, chargeId, (int)UPayType.计费点));
            Safely.InvokeAll(nameof(onPayEvent), onPayEvent, listener => listener(isPaid, chargeId, price, logData));
        }
        if (resultCode == UPaymentResultCode.PAYMENT_OPERATORE_CANCEL && price >= MinPriceForGift
            && paySDK is { NeedShowSmallGiftPush: true })
        {
            mPayListener?.ShowLittleChargeGift();
        }
    }
}
