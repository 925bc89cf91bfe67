namespace Game;

/// <summary>Adverts, whatever shows them.</summary>
public sealed class Push
{
    public void ShowAdAndVideo(int position, Action<bool, PushType, AdPlayResultCode, int>? callback)
    {
        Log.Info($"ShowAdAndVideo>>>{position}");
        KVTControl.getPushImpl().ShowAdAndVideo(position, callback);
    }

    public string getVideoPosInfo() => KVTControl.getPushImpl().getVideoPosInfo();
}
