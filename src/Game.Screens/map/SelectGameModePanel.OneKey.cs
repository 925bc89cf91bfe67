namespace Game;

/// <summary>A resource level's reward for diamonds, without playing it.</summary>
public sealed partial class SelectGameModePanel
{
    private const int OneKeyPrice = 40;
    private const float OneKeyShare = 1.2f;

    /// <summary>On the cards of experience, gold and crystals.</summary>
    public SceneObject[] btn_oneKey = [];

    public void OnclickOneKeyCompelet(int model)
    {
        var store = UDataSupport.Instance;
        if (Profile.GetRecReward(model, PlayerLevel) is not [.., var full]) return;
        if (Profile.ResChallengeTimes[model] >= Profile.ResCanChallengeTimesPerDay)
        {
            UPanelManager.Instance!.ShowTips("今日挑战次数已达上限");
            return;
        }
        if (!store.UseItemCount(UConstants.DIAMOND_ID, OneKeyPrice))
        {
            PayHelper.BuyNew(null, UConstants.DIAMOND_ID, OneKeyPrice - store.DiamondCount, USDKUtils.UCommon.TopChargePageId, true, (result, _, _) =>
            {
                if (result.code == UPayResultCode.计费成功) OnclickOneKeyCompelet(model);
            }, true);
            return;
        }
        var done = Profile.ResChallengeTimes;
        done[model]++;
        Profile.ResChallengeTimes = done;
        var reward = new RewardAttr(full.itemId, (int)(full.num * OneKeyShare));
        store.AddItemCount(reward.itemId, reward.num);
        GetNewPanel.Show(new RewardAttr[] { reward }, null);
    }

    private void RefreshOneKey()
    {
        var modes = (GameMode[])[GameMode.经验, GameMode.金币, GameMode.水晶];
        for (var i = 0; i < btn_oneKey.Length; i++) btn_oneKey[i].SetActive(LockOf(modes[i]) is { Cover.ActiveSelf: false });
    }
}
