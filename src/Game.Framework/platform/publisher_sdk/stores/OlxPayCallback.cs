namespace Game.Framework;

/// <summary>Receives the result of a purchase in an international app store.</summary>
public sealed class OlxPayCallback : Component
{
    /// <summary>Called with the purchased item.</summary>
    public Action<string>? OnSuccessEvt { get; set; }
    /// <summary>Called with the item that wasn't purchased, and the reason.</summary>
    public Action<string, string>? OnFailEvt { get; set; }

    public void OnSuccess(string goodsId)
    {
        Log.Info("Pay OnSuccess");
        OnSuccessEvt?.Invoke(goodsId);
    }

    public void OnFail(string data)
    {
        Log.Info("Pay OnFail : " + data);
        var reply = Json.Read(data);
        OnFailEvt?.Invoke(reply.Text("goodsId"), reply.Text("msg"));
    }

    protected override void OnCreated() => Object.SurviveSceneLoads();
}
