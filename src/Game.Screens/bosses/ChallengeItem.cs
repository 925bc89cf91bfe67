namespace Game.Screens;

/// <summary>One difficulty of the boss challenges.</summary>
public sealed class ChallengeItem : Component
{
    /// <summary>Difficulties with this or a higher unlock level also open by VIP level.</summary>
    private const int MinVipUnlockLevel = 31;

    public ChallengeType type;
    public int unLockLv;
    public int unlockVIP;
    public ItemIdEnum challengeCostType = ItemIdEnum.简单入场券;
    public int challengeCostNum = 1;
    public SceneObject obj_Lock;
    public SceneObject obj_unLock;
    public Text? txt_unLockDes;
    public Text? txt_VipDes;
    public Text txt_challengeTimes;
    public Image img_challengeCost;
    public Text txt_challengeCost;
    /// <summary>The recommended power.</summary>
    public Text txt_power;
    /// <summary>The gold button, shown over the plain one on the difficulty to fight next.</summary>
    public SceneObject btn_next;

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    private StageProduceItem? Stage => ConfigData.Instance.GetStageProductConfigByLevel("Boss关卡", (int)type);
    private bool CanUnlockByVip => unLockLv >= MinVipUnlockLevel;
    public int RecommendedPower => LevelGoalManager.Instance!.levelInforsBoss[(int)type].RecommendPower;
    public bool CanFight => !obj_Lock.ActiveSelf && (Profile.todayFreeBossTimes > 0 || MissingTickets <= 0);
    private int MissingTickets => challengeCostNum - Store.GetItemCount((int)challengeCostType);

    public void Init()
    {
        var isOpen = PlayerExperience.Level >= unLockLv || (CanUnlockByVip && Store.GetItemLevel((int)ItemIdEnum.VIP) >= unlockVIP);
        obj_Lock.SetActive(!isOpen);
        obj_unLock.SetActive(isOpen);
        txt_unLockDes?.Object.SetActive(!isOpen);
        txt_VipDes?.Object.SetActive(!isOpen && CanUnlockByVip);
        if (txt_unLockDes != null) txt_unLockDes.text = Language.Of("角色{0}级解锁", unLockLv);
        if (txt_VipDes != null) txt_VipDes.text = Language.Of("VIP{0}级解锁", unlockVIP);
        txt_challengeTimes.text = Language.Label(ULanguageManager.GetString("挑战次数") + ":",
            $"{Profile.bossChallengeTimes[(int)type]}/{Profile.canChallengeTimesPerDay}");
        ImageUtil.SetSprite(img_challengeCost, UDataManager.GetValueById<UDataItem>((int)challengeCostType)?.icon ?? "");
        txt_challengeCost.text = Texts.Of(challengeCostNum);
        txt_power.text = Language.Label(Language.Of("战力："), Texts.Of(RecommendedPower));
        txt_power.color = LevelInfo_LevelPreparePanel.ColorOf(RecommendedPower);
    }

    public void OnClickToShowRewards()
    {
        if (Stage is { } stage) ChallengesPanel.Instance!.ShowRewards(stage.DropItemList, stage.RateDropList);
    }

    /// <summary>Uses up the free fights first, then tickets. Missing tickets are offered for sale.</summary>
    public void OnClickToChallenge()
    {
        if (obj_Lock.ActiveSelf)
        {
            Tip.Show(Language.Of("角色{0}级解锁", unLockLv));
            return;
        }
        var isFree = Profile.todayFreeBossTimes > 0;
        if (!isFree && !Store.UseItemCount((int)challengeCostType, challengeCostNum))
        {
            OfferTickets();
            return;
        }
        if (isFree) Profile.todayFreeBossTimes--;
        Profile.curBossChallengeType = type;
        var challengeCounts = Profile.bossChallengeTimes;
        challengeCounts[(int)type]++;
        Profile.bossChallengeTimes = challengeCounts;
        UPanelManager.Instance!.HidePanel<ChallengesPanel>();
        Profile.curLevelDataItem = Stage;
        Profile.CountMission(MissionEveryDay.首领挑战);
        LoadingPanel.EnterBattle();
    }

    private void OfferTickets()
    {
        var ticket = Language.Of(challengeCostType.ToString());
        if (USDKUtils.UPay.GetPayConfigItem((int)challengeCostType, MissingTickets, UDealPayReason.购买, forceMath: false) is not { } price)
        {
            Tip.Show(Language.Of("{0}不足", ticket));
            return;
        }
        var isGold = price.priceInCoin > 0;
        var amount = isGold ? price.priceInCoin : price.priceInDiamond;
        var currency = Language.Of(isGold ? "金币" : "钻石");
        PushPanel.Ask(Language.Of("{0}不足，是否花费{1}{2}购买{3}个{0}？", ticket, amount, currency, price.count), () =>
        {
            var pageId = USDKUtils.UCommon.TopChargePageId;
            PayHelper.BuyNew(price, (int)challengeCostType, MissingTickets, pageId, needCheckConfirm: false, (result, _, _) =>
            {
                if (result.code == UPayResultCode.计费成功) OnClickToChallenge();
            }, callChargeWhenCoinOrDiamondNotEnough: true);
        });
    }
}
