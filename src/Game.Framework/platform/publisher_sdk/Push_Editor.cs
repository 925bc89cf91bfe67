namespace Game.Framework;

/// <summary>Treats every advert as watched.</summary>
public sealed class Push_Editor : IPush
{
    public override void ShowAdAndVideo(int position, Action<bool, PushType, AdPlayResultCode, int>? callback)
        => callback?.Invoke(true, KVTSDK.GetPushType(position), AdPlayResultCode.成功, 0);

    public override string getVideoPosInfo() => "";
}
