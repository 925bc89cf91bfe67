namespace Game.Data;

/// <summary>Rewarded videos and interstitial adverts. There are none on a desktop.</summary>
public sealed partial class DataManager
{
    public delegate void VideoResultCallBack(bool isWatched);

    private VideoResultCallBack? videoCallBack;

    public void ShowThirdVideo(int pos)
    {
        Log.Info("播放插屏广告");
        KVTSDK.ShowAdAndVideo(pos, static (_, _, _, _) => { });
    }

    /// <summary>Shows a rewarded video on phones. Elsewhere the reward comes without one.</summary>
    public void ShowAdAndVideo(int pos, Action successCallBack)
    {
        if (Platform.Current.IsPhone) PlayVideo(pos, successCallBack);
        else successCallBack();
    }

    /// <summary>Shows a video for a revival on phones. Elsewhere the revival is refused.</summary>
    public void ShowAdAndVideoRevive(int pos, VideoResultCallBack callBack)
    {
        videoCallBack = callBack;
        if (Platform.Current.IsPhone) PlayVideo(pos, () => videoCallBack(true));
        else callBack(false);
    }

    private static void PlayVideo(int pos, Action onWatched)
    {
        var wasSoundOn = SoundManager.self.beAllSoundPlay;
        if (wasSoundOn) SoundManager.self.SetAllSoundStop();
        KVTSDK.ShowAdAndVideo(pos, (_, type, result, _) =>
        {
            if (type == PushType.Video)
            {
                if (result == AdPlayResultCode.成功) onWatched();
                else Tip.Show(Language.Of(FailureText(result)));
            }
            if (wasSoundOn) SoundManager.self.SetAllSoundPlay();
        });
    }

    private static string FailureText(AdPlayResultCode result) => result switch
    {
        AdPlayResultCode.VIP跳过 => "会员跳过",
        AdPlayResultCode.上限 => "当前视频播放次数达到上限，请重启游戏或明日再尝试",
        AdPlayResultCode.跳过 => "视频播放跳过",
        _ => "当前网络不稳定，请连接网络，重新登录！",
    };
}
