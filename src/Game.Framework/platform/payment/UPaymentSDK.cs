namespace Game.Framework;

/// <summary>The publisher's payment class: starts charges, and provides the mobile operator and the player's status.</summary>
public sealed partial class UPaymentSDK : Component
{
    private JavaClass? mJavaClass;

    /// <summary>The last started charge; -1 if there was none.</summary>
    public int curChargeId { get; private set; } = -1;

    private static bool InEditor => UTervolk.InEditor;
    private static USDKLinker? Linker => USDKLinker.Instance;

    public void initPaymentSDK()
    {
        if (Linker is { isQNGame: true }) return;
        mJavaClass = JavaClass.Find(JavaClass.PayApi);
        mJavaClass?.Call("onCreate", JavaClass.Activity);
        Log.Info("pay finished");
    }

    /// <summary>The result always arrives at <see cref="UJavaInterface"/>.</summary>
    public void startPayment(int chargeIndex) => StartCharge(chargeIndex, javaClass => javaClass.Call("doCharge", chargeIndex));

    public void StartLargePayment(int chargeId, string channel) => StartCharge(chargeId, javaClass => javaClass.Call("doCharge", chargeId, channel));

    /// <summary>Whether there are alternative payment methods.</summary>
    public bool HasLargeCharge() => InEditor || (mJavaClass?.Call<string>("getPayType")?.Contains("CHANNEL") ?? false);

    /// <summary>Whether real money can be charged at all.</summary>
    public bool CanCharge => InEditor || QueryFlag("canCharge");

    private void StartCharge(int chargeId, Action<JavaClass> callCharge)
    {
        UPayment.RaisePayTrigger(isStarting: true, chargeId);
        curChargeId = chargeId;
        if (InEditor) SimulateCharge(chargeId);
        else if (mJavaClass != null) callCharge(mJavaClass);
        else UJavaInterface.self?.handleResult(Texts.Of(UPaymentResultCode.PAYMENT_NORESULT));
    }

    private static void SimulateCharge(int chargeId)
    {
        if (Linker is not { useTestPayConfirmPC: true })
        {
            UJavaInterface.self?.testSuccess(chargeId);
            return;
        }
        UTestPayConfirm.Show("是否确认购买计费点:" + Texts.Of(chargeId), isConfirmed =>
        {
            var resultCode = isConfirmed ? UPaymentResultCode.PAYMENT_SUCCESS : UPaymentResultCode.PAYMENT_OPERATORE_CANCEL;
            UJavaInterface.self?.handleResult(Texts.Of(resultCode));
        });
    }
}
