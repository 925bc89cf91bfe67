namespace Game.Screens;

/// <summary>The result of a team battle: the damage and the rewards of both heroes.</summary>
public sealed class EquipResultPanel : UPanelBase<EquipResultPanel>
{
    private const int LevelInLog = -11;

    public ResultStage stage;
    public SceneObject obj_failed;
    public RewardItem[] playerRewards = [];
    public RewardItem[] aiderRewards = [];
    public Text playerNameText;
    public Text playerDamageText;
    public Text aiderNameText;
    public Text aiderDamageText;
    public Image playerIcon;
    public Image aiderIcon;
    public SceneObject playerBestObj;
    public SceneObject aiderBestObj;
    public SoundClip? ac_success;
    public SoundClip? ac_failed;

    public bool isSuccess { get; private set; }

    private static DataManager Profile => DataManager.Instance;

    public static void Show(bool isWin)
    {
        var panel = Open();
        panel.isSuccess = isWin;
        panel.RefreshPanel();
    }

    public void RefreshPanel()
    {
        ShowGiftBox.Instance!.beShowGiftBox(GiftBoxPathEnum.Path_EquipResultPanel);
        stage.Show(isSuccess);
        obj_failed.SetActive(!isSuccess);
        var result = LevelGoalManager.Instance!.gameResultData;
        var hero = (int)Profile.CurPlayerId;
        playerNameText.text = Nickname.OfPlayer;
        ShowHeroIcon(playerIcon, hero);
        playerDamageText.text = Texts.Of((int)MathF.Ceiling(result.playerDamage));
        playerBestObj.SetActive(result.playerDamage > 0 && result.playerDamage >= result.aiderDamage);
        var aider = Profile.pvpHelper.AidPlayerUser;
        aiderNameText.text = aider?.nickname ?? "";
        if (aider?.roleInfo is [var aiderHero, ..]) ShowHeroIcon(aiderIcon, aiderHero.roleId);
        aiderDamageText.text = Texts.Of((int)MathF.Ceiling(result.aiderDamage));
        aiderBestObj.SetActive(result.aiderDamage > 0 && result.aiderDamage >= result.playerDamage);

        SoundManager.self.SetEffectAC(isSuccess ? ac_success : ac_failed);
        RefreshGameReward(playerRewards, isSuccess ? Profile.curLevelDataItem : null, isAdd: true);
        // The partner's rewards are drawn separately.
        var aiderDrops = isSuccess ? ConfigData.Instance.GetStageProductConfigByLevel("组队关卡", Profile.selectChapterI) : null;
        RefreshGameReward(aiderRewards, aiderDrops, isAdd: false);
        PlayLog.Send(isSuccess, Profile.EquipLevelTime, LevelInLog);
    }

    public static void RefreshGameReward(RewardItem[] successRewards, StageProduceItem? dataItem, bool isAdd)
    {
        var drops = dataItem?.GetDropResult(isClear: false) ?? [];
        if (isAdd) BattleDrops.Pay(successRewards, drops);
        else BattleDrops.Show(successRewards, drops);
    }

    public void OnClickUpgrade() => StrongerPanel.Show(isResult: false);

    public override void OnClose() => BattleExit.ToLevels(this);

    private static void ShowHeroIcon(Image icon, int hero) => ImageUtil.SetSprite(icon, UDataManager.GetValueById<UDataItem>(hero)?.icon ?? "");
}
