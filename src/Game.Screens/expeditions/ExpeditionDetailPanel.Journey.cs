using System.Collections;

namespace Game.Screens;

/// <summary>Starting an expedition, its countdown, and speeding it up.</summary>
public sealed partial class ExpeditionDetailPanel
{
    private const int VideoMinutes = 60;

    public SceneObject obj_expediting;
    public SceneObject obj_idle;
    public Text txt_DaoJiShi;
    public ExpeditionClock clock;
    public SceneObject obj_speed;
    public Text txt_speedCost;
    public float diamondPerMin = 1;

    private static bool HasVideo => FreeVideo.IsOffered(VideoWatchPos.TipsAccelarateVideo);

    /// <summary>The price for the whole minutes that are left.</summary>
    private int SpeedCost
    {
        get
        {
            var remainingMinutes = (int)(Profile.ExpeditionRemainingSeconds(entranceIndex) / 60);
            return Math.Max((int)(remainingMinutes * diamondPerMin), 0);
        }
    }

    public void OnClickToExpedition()
    {
        if (RefreshIfChanged()) return;
        if (!Profile.StartExpedition(entranceIndex))
        {
            Tip.Show("未满足远征条件");
            return;
        }
        SoundManager.Play("journey.bell");
        RefreshJourney(isUnderway: true);
        if (Profile.guideExpeditioniLevel == ModeTutorial.Start) Hint.Show(guideExit, EndGuide);
    }

    public void OnClickToCancleExpedition()
    {
        if (!Data.isExpediting) return;
        Profile.StopExpedition(entranceIndex);
        RefreshJourney(isUnderway: false);
    }

    public void OnClickToDiamondExpedition()
    {
        var cost = SpeedCost;
        PushPanel.Show(HasVideo ? PushPanel.VideoQuestion : PushPanel.Question, PanelName.无, Language.Of("是否花费{0}钻石加速远征？", cost),
            () => PayForSpeed(cost), null, VideoWatchPos.TipsAccelarateVideo, SpeedUpWithVideo);
    }

    public IEnumerator DaoJiShi(int seconds)
    {
        while (seconds >= 0)
        {
            clock.Show(txt_DaoJiShi, seconds);
            txt_speedCost.text = Texts.Of(SpeedCost);
            yield return Wait.Seconds(1);
            // The computer may have slept meanwhile.
            seconds = Math.Min(seconds - 1, (int)Profile.ExpeditionRemainingSeconds(entranceIndex));
        }
        // A question about speeding up this expedition no longer applies.
        UPanelManager.Instance!.HidePanel<PushPanel>(isDestoryOnHide: true);
        ExpeditionResultPanel.Show(entranceIndex);
    }

    private void RefreshJourney(bool isUnderway)
    {
        // The cards of a running expedition can't be changed, which the bubble may still offer.
        bubble.Object.Hide();
        obj_expediting.SetActive(isUnderway);
        obj_idle.SetActive(!isUnderway);
        obj_speed.SetActive(isUnderway);
        StopRoutine(nameof(DaoJiShi));
        if (isUnderway) StartRoutine(nameof(DaoJiShi), (int)Profile.ExpeditionRemainingSeconds(entranceIndex));
    }

    /// <summary>The expedition may have ended while the question was open.</summary>
    private void PayForSpeed(int cost)
    {
        if (!Data.isExpediting) return;
        // The last minute is free.
        if (cost > 0 && !Store.UseDiamond(cost))
        {
            TopUp.For(UConstants.DIAMOND_ID, cost, OnClickToDiamondExpedition);
            return;
        }
        USDKUtils.ULogSender.send307ConsumeLog(UPayReason.升级物品, costForItem: -1, cost, UConstants.DIAMOND_ID, Store.DiamondCount,
            levelAfterCost: 1, USDKUtils.UCommon.TopChargePageId);
        StopRoutine(nameof(DaoJiShi));
        ExpeditionResultPanel.Show(entranceIndex);
    }

    private void SpeedUpWithVideo()
    {
        if (!Data.isExpediting) return;
        Profile.ShortenExpedition(entranceIndex, VideoMinutes);
        RefreshJourney(isUnderway: true);
    }
}
