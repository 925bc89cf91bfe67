namespace Game.Data;

/// <summary>The start of the profile: every collection is loaded, in an order on which they rely.</summary>
public sealed partial class DataManager
{
    protected override void OnStarted()
    {
        SetLoadData();
        CheckRoles();
        // No battle begins without anybody.
        if (this.GetSelectRoleTeamIds().Count == 0) UPlayerUtils.DeleteKey(Teams.Adventure);
        if (isPassAllChapter) AllUnLock(ChapterMaxNum - 1);
        SetSaveData();

        this.LoadDevicesItemId();
        this.LoadRunesItemId();
        LoadMissionOrder();
        LoadDevices();
        LoadRunes();
        LoadAdIndex();
        EncodeBoxReward();
        EncodeMissionInfo();
        this.LoadFirstBuy();

        this.LoadEquipRune();
        this.LoadDevicesIndexDic();
        this.LoadCard();
        this.LoadEquipedCard();
        this.LoadUnusedCard();
        this.LoadExpeditionCard();
        Expeditions.CallBackIdle();
        this.LoadCardIndexDic();
        this.LoadCapsule();
        this.LoadEquipCapsule();
        this.LoadUnusedCapsule();
        this.LoadCapsuleIndexDic();
        this.LoadPlayerUsedSkillInfos();
        this.LoadCanUpLvHolyPointId();
        dir_cardsGroupByAttr = this.GetCardGroupByCardAndSlotAttr();

        LocalSignIns.Rewards = Array.ConvertAll(signRewardAttrs, day => day.ToString());
        pvpHelper.GetPvpData(null);
        InitActivityData();
        InitBoLanZhuoGiftData();
        ResetMissionData();
        USDKUtils.UMail.getMailList(GetMailInfo);
        CallLater(nameof(InitEmailData), 1);
        SetBoolSeverTime(1);
        EncodeRewardAttrs();
        LoadNewEmailReward();
    }

    public void CheckRoles()
    {
        PlayerIds.Clear();
        PlayerPieceIds.Clear();
        foreach (var player in _savePlayers)
        {
            PlayerIds.Add(player.itemId);
            PlayerPieceIds.Add(GetPlayerPieceId(player.itemId));
        }
    }

    /// <summary>Passes every level of the first line up to this one, with the hints that lie on the way.</summary>
    public void AllUnLock(int appointChapter)
    {
        savePassChapterI = savePassDiffChapterI = appointChapter;
        guideCardPoly = 4;
        guideDeviceUpLv = 3;
        guideExpedition = 3;
        guideHolyUpLv = 3;
        guidePickCard = 3;
        guideUnLockRole = 3;
    }

    public void LoadAdIndex()
    {
        if (UIHelp.isIOS) return;
        AdIndex = KVTSDK.getVideoDisplayPosInfo();
        Log.Info($"配置广告的数量为:{AdIndex.Count}");
    }
}
