namespace Game.Framework;

/// <summary>Receives the results of charges.</summary>
public sealed class UJavaInterface : Component
{
    private static UJavaInterface? live;

    public event OnPayHandleResult? OnPayResultHandle;

    public static UJavaInterface? self => live.OrNull();

    public void handleResult(string result)
    {
        var code = Texts.ToInt(result, UPaymentResultCode.PAYMENT_NORESULT);
        DravoLog.Log($"handleResult|||||||||||||||| : {result}__{code}__{OnPayResultHandle}");
        Safely.InvokeAll(nameof(OnPayResultHandle), OnPayResultHandle, listener => listener(code, -1, -1));
    }

    public void testSuccess(int chargeId) => Object.Send(nameof(handleResult), Texts.Of(UPaymentResultCode.PAYMENT_SUCCESS));

    protected override void OnCreated()
    {
        live = this;
        Object.SurviveSceneLoads();
    }
}
