namespace Game.Data;

/// <summary>Loads the profile at the start of the game. The order matters, because the collections depend on each other.</summary>
public sealed partial class DataManager
{
    protected override void OnStarted()
    {
        SetLoadData();
        CheckRoles();
        // A battle needs at least one hero: reset an empty team to the default.
        if (this.GetSelectRoleTeamIds().Count == 0) UPlayerUtils.DeleteKey(Teams.AdventureTeamKey);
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
        Expeditions.RecallIdle();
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
        SetBoolSeverTime(sever: 1);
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

    /// <summary>Marks all levels of the first story line up to this one as passed, and the hints on the way as seen.</summary>
    public void AllUnLock(int appointChapter)
    {
        savePassChapterI = appointChapter;
        savePassDiffChapterI = appointChapter;
        guideCardPoly = FusionTutorial.Done;
        guideDeviceUpLv = OldDeviceTutorial.Skipped;
        guideExpedition = FirstExpedition.Started;
        guideHolyUpLv = RelicTutorial.Done;
        guidePickCard = FirstHeroTutorial.Done;
        guideUnLockRole = 3;
    }

    public void LoadAdIndex()
    {
        if (UIHelp.isIOS) return;
        AdIndex = KVTSDK.getVideoDisplayPosInfo();
        Log.Info($"配置广告的数量为:{AdIndex.Count}");
    }
}
