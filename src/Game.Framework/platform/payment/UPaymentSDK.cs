namespace Game.Framework;

/// <summary>The publisher's payment class: it starts charges and knows the phone's operator and the player's standing.</summary>
public sealed partial class UPaymentSDK : Component
{
    private JavaClass? mJavaClass;

    /// <summary>The charge that was started last; -1 before the first.</summary>
    public int curChargeId { get; private set; } = -1;

    private static bool InEditor => UTervolk.InEditor;
    private static USDKLinker? Link => USDKLinker.Instance;

    public void initPaymentSDK()
    {
        if (Link is { isQNGame: true }) return;
        mJavaClass = JavaClass.Find(JavaClass.PayApi);
        mJavaClass?.Call("onCreate", JavaClass.Activity);
        Log.Info("pay finished");
    }

    /// <summary>The result comes to <see cref="UJavaInterface"/>, always.</summary>
    public void startPayment(int chargeIndex) => Start(chargeIndex, sdk => sdk.Call("doCharge", chargeIndex));

    public void StartLargePayment(int chargeId, string channel) => Start(chargeId, sdk => sdk.Call("doCharge", chargeId, channel));

    /// <summary>Whether there are other ways to pay than the usual one.</summary>
    public bool HasLargeCharge() => InEditor || (mJavaClass?.Ask<string>("getPayType")?.Contains("CHANNEL") ?? false);

    /// <summary>Whether money can be charged here at all.</summary>
    public bool CanCharge => InEditor || Ask("canCharge");

    private void Start(int chargeId, Action<JavaClass> charge)
    {
        UPayment.RaisePayTrigger(true, chargeId);
        curChargeId = chargeId;
        if (InEditor) Test(chargeId);
        else if (mJavaClass != null) charge(mJavaClass);
        else UJavaInterface.self?.handleResult(Texts.Of(UPaymentResultCode.PAYMENT_NORESULT));
    }

    private static void Test(int chargeId)
    {
        if (Link is not { useTestPayConfirmPC: true })
        {
            UJavaInterface.self?.testSuccess(chargeId);
            return;
        }
        UTestPayConfirm.Show("是否确认购买计费点:" + Texts.Of(chargeId), isTaken => UJavaInterface.self?.handleResult(
            Texts.Of(isTaken ? UPaymentResultCode.PAYMENT_SUCCESS : UPaymentResultCode.PAYMENT_OPERATORE_CANCEL)));
    }
}
