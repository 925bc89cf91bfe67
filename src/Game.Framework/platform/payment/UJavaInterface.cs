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
        Safely.InvokeAll(nameof(OnPayResultHandle), OnPayResultHandle, listener => listener(code, charId: -1, price: -1));
    }

    /// <summary>Simulates a successful charge. The id is ignored: a result always belongs to the running charge.</summary>
    public void testSuccess(int chargeId) => Object.Send(nameof(handleResult), Texts.Of(UPaymentResultCode.PAYMENT_SUCCESS));

    protected override void OnCreated()
    {
        instance = this;
        Object.SurviveSceneLoads();
    }
}
