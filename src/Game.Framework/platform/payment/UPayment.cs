namespace Game.Framework;

/// <summary>Charges real money, one charge at a time: records the payment, grants the goods and answers the caller.</summary>
public sealed partial class UPayment : Component
{
    /// <summary>Replaces the cost and the means of payment in the answer if a purchase didn't start.</summary>
    internal const int NotStarted = -1;

    private const int PageIdLimit = 100;

    private static UPayment? _instance;

    private int mCurChargeId = -1;
    private PaymentCallback? mPayCallback;
    private UPayItem? mCurPayItem;
    private ULogData? mCurLogData;
    private UOnStartPayListener? mPayListener;

    public UPaymentSDK? paySDK;

    /// <summary>Raised when a charge starts (true) and when its result arrives (false).</summary>
    public static event Action<bool, int>? onPayTriggerEvent;
    /// <summary>Raised after the caller's callback: success, charge, price.</summary>
    public event Action<bool, int, float, ULogData?>? onPayEvent;

    static UPayment() => World.AfterReset += () => onPayTriggerEvent = null;

    public static UPayment? Instance
    {
        get
        {
            if (_instance.Exists()) return _instance;
            _instance = World.First<UPayment>();
            if (_instance != null) _instance.paySDK ??= World.First<UPaymentSDK>();
            return _instance;
        }
        set => _instance = value;
    }

    /// <summary>The games with these ids ask before they sell currency, and treat some players specially.</summary>
    public static bool keepSpecialFunc => UTervolk.Instance?.appId is 307 or 342;

    public bool isPaying { get; private set; }
    public bool IsCanPay => !isPaying;

    /// <summary>Sells an item for the real-money price in its price record. Currency may need a confirmation first.</summary>
    public void StartPayment(int itemId, int count, UDealPayReason reason, bool needCheckConfirm, PaymentCallback? callback, ULogData? logData)
    {
        Log.Info($"StartPayment : {itemId} , {count} , {reason} , {needCheckConfirm}");
        if (RejectIfBusy(callback)) return;
        if (UPaymentConfigManager.GetPayConfigItem(itemId, count, reason, forceMath: false) is not { priceInRMB: > 0 } payItem)
        {
            var errorMessage = USDKUtils.UPay.GetMissingPriceMessage(itemId, count, reason);
            callback?.Invoke(new UPayResult { code = UPayResultCode.配置未找到, message = errorMessage }, NotStarted, NotStarted);
            return;
        }
        if (!needCheckConfirm || !MustConfirm(itemId))
        {
            StartBuyCharge(payItem.chargeId, callback, payItem, logData);
            return;
        }
        var message = Language.Of("是否花费{0}元购买{1}{2}", Texts.Of(payItem.priceInRMB), count, UInnerDataManager.GetItemName(itemId));
        UDataSupport.Instance.ShowCurrencyConfirmDialog(itemId, count, payItem.chargeId, payItem.priceInRMB, message, isConfirmed =>
        {
            if (isConfirmed)
            {
                StartBuyCharge(payItem.chargeId, callback, payItem, logData);
                return;
            }
            RaisePayTrigger(isStarting: false, payItem.chargeId);
            ReportResult(UPaymentResultCode.PAYMENT_CANCEL, payItem.chargeId, callback, logData);
        });
    }

    public void StartBuyCharge(int chargeId, PaymentCallback? callback, UPayItem? payItem, ULogData? logData)
    {
        if (RejectIfBusy(callback)) return;
        BeginCharge(chargeId, callback, payItem, logData);
        if (ULogData.IsNullOrEmpty(logData)) USDKUtils.LogOnTestChannel("当前次调用计费没有传递日志数据不规范，请检查输出LOG！！！");
        WarnIfPageIdIsMissing();
        if (!TryPassToListener(chargeId)) paySDK?.startPayment(chargeId);
    }

    /// <summary>Pays through another channel of the payment service.</summary>
    public void StartLargePayment(int chargeId, PaymentCallback? onPayResult, ULogData? logData, string channel)
    {
        if (RejectIfBusy(onPayResult)) return;
        BeginCharge(chargeId, onPayResult, payItem: null, logData);
        if (ULogData.IsNullOrEmpty(logData)) DravoLog.Error("当前次调用计费没有传递日志数据不规范，请检查输出LOG！！！");
        paySDK?.StartLargePayment(chargeId, channel);
    }

    public bool HasLargeCharge() => paySDK?.HasLargeCharge() ?? false;

    public void SetPaymentListener(UOnStartPayListener? listener) => mPayListener = listener;

    public bool IsNeedShowChargeGiftUI(bool isGiftCharge)
        => !isGiftCharge && paySDK is { IsSpecialUser: true } && UTervolk.Instance is not { IsForceValidateUIChannel: true };

    /// <summary>Whether a charge is running; the caller is then informed through the callback.</summary>
    internal bool RejectIfBusy(PaymentCallback? callback)
    {
        if (!isPaying) return false;
        var message = "当前有其他计费点正在调用中，调用的计费点为：" + Texts.Of(mCurChargeId);
        callback?.Invoke(new UPayResult { code = UPayResultCode.计费中, message = message }, NotStarted, NotStarted);
        return true;
    }

    internal static void RaisePayTrigger(bool isStarting, int chargeId)
        => Safely.InvokeAll(nameof(onPayTriggerEvent), onPayTriggerEvent, listener => listener(isStarting, chargeId));

    protected override void OnStarted()
    {
        if (UJavaInterface.self is { } javaInterface) javaInterface.OnPayResultHandle += OnPayHandleResult;
    }

    private void BeginCharge(int chargeId, PaymentCallback? callback, UPayItem? payItem, ULogData? logData)
    {
        isPaying = true;
        mCurChargeId = chargeId;
        mPayCallback = callback;
        mCurPayItem = payItem;
        mCurLogData = logData;
    }

    private bool MustConfirm(int itemId)
        => keepSpecialFunc && UConstants.IsCurrency(itemId) && paySDK is not { IsSpecialUser: true } && USDKUtils.UServerData.isNeedCurrencyConfirm;

    /// <summary>The listener may ask the player, or grant the goods itself.</summary>
    private bool TryPassToListener(int chargeId)
    {
        if (!keepSpecialFunc || mPayListener == null) return false;
        var charge = UPaymentConfigManager.GetCharge(chargeId) ?? new UChargeItem();
        if (IsNeedShowChargeGiftUI(charge.isGift))
        {
            var message = Language.Of("点击即为二次确认,花费{0}元购买{1}", Texts.Of(charge.money), Language.Of(charge.desc));
            var isHandled = mPayListener.OnShowGift(
                chargeId, charge.desc, message, shouldContinue => ContinueCharge(chargeId, shouldContinue, isAlreadyGranted: false));
            if (isHandled) return true;
        }
        return mPayListener.OnStart(chargeId, (shouldContinue, isAlreadyGranted) => ContinueCharge(chargeId, shouldContinue, isAlreadyGranted));
    }

    private void ContinueCharge(int chargeId, bool shouldContinue, bool isAlreadyGranted)
    {
        if (isAlreadyGranted) OnPayHandleResult(UPaymentResultCode.PAYMENT_SUCCESS);
        else if (shouldContinue) paySDK?.startPayment(chargeId);
        else OnPayHandleResult(UPaymentResultCode.PAYMENT_NORESULT);
    }

    /// <summary>Warns authors if the clicked button's screen has no page number, under which payments are logged.</summary>
    private static void WarnIfPageIdIsMissing()
    {
        if (!UButton.current.Exists() || UButton.current.GetInParents<ULogPage>() is { pageId: >= 0 and < PageIdLimit }) return;
        var page = Texts.Of(ULogPageManager.Instance.curTopPage);
        USDKUtils.ShowTipsOnTestChannel("当前触发计费点的UI上没有挂载ULogPage脚本,传给服务器的界面ID为：" + page);
    }
}
