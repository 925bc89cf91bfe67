namespace Game.Screens;

/// <summary>The offer of a little free currency for a video, shown with the small packs.</summary>
public sealed partial class PushCurrencyConfirmPanel
{
    public Text txt_freeTips;
    public SceneObject freeBtn;
    /// <summary>Replaces the video button when there is no video.</summary>
    public SceneObject btn_cancel;

    private bool HasVideo => itemId == Diamond ? FreeVideo.HasDiamonds : FreeVideo.HasCoins;

    public void OnClickToWatchVideo()
    {
        if (!HasVideo)
        {
            ShowDailyLimit();
            return;
        }
        Profile.ShowAdAndVideo((int)VideoWatchPos.LackOfCoinVideo, () =>
        {
            if (!HasVideo)
            {
                ShowDailyLimit();
                return;
            }
            if (itemId == Diamond) UIInit.Instance!.GetDiamondByWatchVideo();
            else UIInit.Instance!.GetCoinByWatchVideo();
            if (!HasVideo) ShowVideo(false);
        });
    }

    private void RefreshVideo(float price)
    {
        if (price > MinBonusPrice)
        {
            ShowVideo(false);
            return;
        }
        var isOffered = FreeVideo.IsOffered(VideoWatchPos.LackOfCoinVideo);
        if (!isOffered) DravoLog.Log("不存在广告");
        ShowVideo(isOffered && HasVideo);
    }

    private void ShowVideo(bool show)
    {
        freeBtn.SetActive(show);
        btn_cancel.SetActive(!show);
        if (!show) txt_freeTips.text = "";
        else txt_freeTips.text = itemId == Diamond ? "看视频免费获得10钻石" : "看视频免费获得5000金币";
    }

    private void ShowDailyLimit()
    {
        txt_freeTips.text = "";
        Tip.Show("今日领取次数已达上限，明日再来！");
    }
}
