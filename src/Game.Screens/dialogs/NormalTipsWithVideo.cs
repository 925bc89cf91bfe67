namespace Game.Screens;

/// <summary>A question that can also be answered by watching a video, which speeds up an expedition. Limited per day.</summary>
public sealed class NormalTipsWithVideo : NormalTips
{
    public SceneObject obj_watch;

    public VideoWatchPos watchPos { get; set; }
    public Action? watchVideoCallBack { get; set; }

    public void OnClickToWatchVideo()
    {
        var dialog = Dialog;
        if (dialog.IsAnswered) return;
        if (watchPos != VideoWatchPos.TipsAccelarateVideo)
        {
            DravoLog.Error($"the dialog has no video {watchPos}");
            return;
        }
        var profile = DataManager.Instance;
        if (profile.curWatchVideo_accelarateExpedition >= profile.watchVideo_accelarateExpedition)
        {
            Tip.Show("今日看视频已达上限，明日再来！");
            return;
        }
        profile.ShowAdAndVideo((int)watchPos, () =>
        {
            if (!dialog.TryAnswer()) return;
            profile.curWatchVideo_accelarateExpedition++;
            watchVideoCallBack?.Invoke();
            dialog.OnClickToGoBack(comePanel);
        });
    }
}
