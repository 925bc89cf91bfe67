namespace Game.Screens;

using static ItemIdEnum;

/// <summary>Videos that reward the missing item, limited per day.</summary>
public sealed partial class PushShowGet
{
    public void OnClickToWatchVideo()
    {
        var isPiece = Profile.PlayerPieceIds.Contains(itemId);
        var (watchPos, watchedCount, maxCount, rewardCount) = (ItemIdEnum)itemId switch
        {
            >= 精铁石 and <= 金刚石 => (VideoWatchPos.LackDeviceItem, Profile.curWatchVideo_deviceLackItem, Profile.watchVideo_deviceLackItem, 50),
            能源晶体 => (VideoWatchPos.LackHolyItem, Profile.curWatchVideo_holyLackItem, Profile.watchVideo_holyLackItem, 100),
            >= 翡翠石 and <= 玛瑙石 => (VideoWatchPos.LackHolyItem, Profile.curWatchVideo_holyLackItem, Profile.watchVideo_holyLackItem, 1),
            _ => (VideoWatchPos.LackLMRPiece, Profile.curWatchVideo_getRolePiece, isPiece ? Profile.watchVideo_getRolePiece : 0, 1),
        };
        if (watchedCount >= maxCount)
        {
            Tip.Show("今日次数已用完，明日再来！");
            return;
        }
        Profile.ShowAdAndVideo((int)watchPos, () =>
        {
            CountVideo(watchPos);
            UDataSupport.Instance.AddItemCount(itemId, rewardCount);
            var owned = Texts.Of(UDataSupport.Instance.GetItemCount(itemId));
            num.text = owned;
            USDKUtils.ULogSender.send307ProductLog((int)ProductType.游戏内玩法产出, Texts.Of(itemId), Texts.Of(rewardCount), owned);
            GetNewPanel.Show(new RewardAttr[] { new(itemId, rewardCount) }, null);
        });
    }

    private static void CountVideo(VideoWatchPos watchPos)
    {
        if (watchPos == VideoWatchPos.LackDeviceItem) Profile.curWatchVideo_deviceLackItem++;
        else if (watchPos == VideoWatchPos.LackHolyItem) Profile.curWatchVideo_holyLackItem++;
        else Profile.curWatchVideo_getRolePiece++;
    }
}
