namespace Game.Framework;

/// <summary>Receives the results of charges.</summary>
public sealed class UJavaInterface : Component
{
    private static UJavaInterface? instance;

    public event OnPayHandleResult? OnPayResultHandle;

    public static UJavaInterface? self => instance.OrNull();

    public void handleResult(string result)
    {
        var code = Texts.ToInt(result, UPaymentResultCode.PAYMENT_NORESULT);
        DravoLog.Log($"handleResult|||||||||||||||| : {result}__{code}__{OnPayResultHandle}");
        Safely.InvokeAll(nameof(OnPayResultHandle), OnPayResultHandle, listener => listener(code, -1, -1));
    }

    public void testSuccess(int chargeId) => Object.Send(nameof(handleResult), Texts.Of(UPaymentResultCode.PAYMENT_SUCCESS));

    protected override void OnCreated()
    {
        instance = this;
        Object.SurviveSceneLoads();
    }
}
