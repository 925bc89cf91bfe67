namespace Game.Framework;

/// <summary>Shows adverts.</summary>
public abstract class IPush
{
    public abstract void ShowAdAndVideo(int position, Action<bool, PushType, AdPlayResultCode, int>? callback);

    /// <summary>The available positions as a JSON list.</summary>
    public abstract string getVideoPosInfo();
}
