namespace Game.Screens;

/// <summary>Offers a video for a reward, now and then when the lobby opens. A still picture stands in for the video's preview.</summary>
public sealed class LoginVideoPanel : UPanelBase<LoginVideoPanel>
{
    private const int VideoPosition = -5;

    private static readonly RewardAttr[] Rewards = [new((int)ItemIdEnum.钻石, 30), new((int)ItemIdEnum.斐恩芮珂碎片, 1)];

    private static DataManager Profile => DataManager.Instance;

    public static void Show() => Open();

    public void OnClickWatchVideo()
    {
        if (Profile.curWatchVideo_loginVideo >= Profile.watchVideo_loginVideo)
        {
            Tip.Show("今日已达观看上限，请明日再来！");
            return;
        }
        RecordClosing(hasWatched: false);
        Profile.ShowAdAndVideo(VideoPosition, () =>
        {
            Profile.curWatchVideo_loginVideo++;
            RewardPopUp.Give(Rewards);
            RecordClosing(hasWatched: true);
            HidePanelSelf();
        });
    }

    public override void OnClose()
    {
        RecordClosing(hasWatched: false);
        HidePanelSelf();
    }

    /// <summary>Saves when the offer was closed. After a watched video, the next offer waits longer.</summary>
    private static void RecordClosing(bool hasWatched)
    {
        Profile.isUsePlayCd = hasWatched;
        Profile.lastCloseLoginVideoPanelTime = Time.Clock.Now;
    }
}
