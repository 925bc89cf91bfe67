namespace Game.Framework;

/// <summary>Waits for the result of sharing.</summary>
public sealed class OnShareResult : Component
{
    public Action<bool>? callback { get; set; }

    public void OnResult(string data)
    {
        callback?.Invoke(Texts.ToInt(data) == 1);
        Object.Destroy();
    }

    protected override void OnCreated() => Object.SurviveSceneLoads();
}
