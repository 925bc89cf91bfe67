namespace Game.Framework;

/// <summary>Shows adverts.</summary>
public abstract class IPush
{
    public abstract void ShowAdAndVideo(int position, Action<bool, PushType, AdPlayResultCode, int>? callback);

    /// <summary>The open places as a JSON list.</summary>
    public abstract string getVideoPosInfo();
}
