namespace Game.Framework;

/// <summary>Adverts, independent of the implementation.</summary>
public sealed class Push
{
    public void ShowAdAndVideo(int position, Action<bool, PushType, AdPlayResultCode, int>? callback)
    {
        Log.Info($"ShowAdAndVideo>>>{position}");
        KVTControl.getPushImpl().ShowAdAndVideo(position, callback);
    }

    public string getVideoPosInfo()
    {
        Log.Info("由于该方法在不同平台的实现不一样，请改用checkCanDisplayVideoEnter方法调用");
        return KVTControl.getPushImpl().getVideoPosInfo();
    }
}
