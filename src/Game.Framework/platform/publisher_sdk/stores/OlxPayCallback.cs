namespace Game.Framework;

/// <summary>Hears how a purchase in a foreign shop ended.</summary>
public sealed class OlxPayCallback : Component
{
    /// <summary>Told what was bought.</summary>
    public Action<string>? OnSuccessEvt { get; set; }
    /// <summary>Told what was not bought, and why.</summary>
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
