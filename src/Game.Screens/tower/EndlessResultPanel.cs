using System.Collections;

namespace Game;

/// <summary>How a battle in the tower has ended. After a victory the next floor begins by itself.</summary>
public sealed class EndlessResultPanel : UPanelBase<EndlessResultPanel>
{
    private const int SecondsToNext = 5;
    private const int LogsFrom = 201;
    /// <summary>Who has swept the tower finds nothing on its lowest floors.</summary>
    private const int SweptFrom = 15;
    private const int SweptFloors = 9;

    public ResultStage stage;
    public SceneObject obj_success;
    public SceneObject obj_failed;
    public SceneObject obj_nextBtn;
    /// <summary>Stands on the button and tells when it presses itself.</summary>
    public Text txt_next;
    public Image obj_lshu;
    public Image obj_zshu;
    public Image obj_rshu;
    public RewardItem[] successRewards = [];
    public StrongerItem[] items = [];
    public SoundClip? ac_success;
    public SoundClip? ac_failed;

    public bool isSuccess { get; private set; }
    public int curLevel { get; private set; }

    private static DataManager Profile => DataManager.Instance;

    public static void Show(bool isSuccess)
    {
        var panel = Open();
        (panel.isSuccess, panel.curLevel) = (isSuccess, Profile.selectChapterI + 1);
        panel.Init();
    }

    public void Init()
    {
        Profile.ShowThirdVideo((int)ThirdPage.卡多斯帝国结算);
        if (isSuccess && curLevel < EndlessPanel.Floors) StartRoutine(GoOn());
        SoundManager.self.SetEffectAC(isSuccess ? ac_success : ac_failed);
        DravoLog.Log("发送过关日志");
        PlayLog.Send(isSuccess, (int)Profile.gameDiffculty, Profile.selectChapterI + LogsFrom);
        RefreshPanel();
    }

    public void RefreshPanel()
    {
        stage.Show(isSuccess);
        obj_success.SetActive(isSuccess);
        obj_failed.SetActive(!isSuccess);
        obj_nextBtn.SetActive(isSuccess && curLevel < EndlessPanel.Floors);
        if (isSuccess)
        {
            if (curLevel < 100) FloorNumber.Show(curLevel, obj_zshu, obj_lshu, obj_rshu);
            else FloorNumber.Show(curLevel, obj_lshu, obj_zshu, obj_rshu);
            RefreshGameReward();
            return;
        }
        ShowGiftBox.Instance!.beShowGiftBox(GiftBoxPathEnum.Path_EndlessFaliedPanel);
        RefreshItems();
    }

    /// <summary>On another day than that of the record, floors that were passed pay what they pay again and again.</summary>
    public void RefreshGameReward()
    {
        var (best, isAgain) = (Profile.savePassEndlessChapter, Profile.IsSecDay());
        foreach (var slot in successRewards) slot.Object.Hide();
        if (isAgain && (curLevel > best || best >= SweptFrom && curLevel <= SweptFloors)) return;
        Profile.secChallenge = isAgain;
        var drops = Profile.curLevelDataItem?.GetDropResult(false) ?? [];
        Profile.secChallenge = false;
        Spoils.Pay(successRewards, drops);
    }

    public void RefreshItems()
    {
        foreach (var item in items) item.Refresh();
    }

    public void OnClickNextLv()
    {
        Profile.gameMode = GameMode.无尽;
        Profile.selectChapterI++;
        Profile.curLevelDataItem = EndlessPanel.RowOf(Profile.selectChapterI + 1);
        Profile.secChallenge = false;
        BattleExit.Leave(this, () => UGameEventDispatcher.dispatcherEvent(this, new GameStartEvent(GameStartStep.ShowPlayer)), "Game");
    }

    public void OnClickBack()
    {
        Profile.EndlessAutoFight = 0;
        BattleExit.ToLevels(this);
    }

    public override void OnClose() => OnClickBack();

    protected override void _OnEnable() => this.Listen(ItemUpgradeEvent.ITEM_UPGRADE_EVENT, RefreshItems);

    private IEnumerator GoOn()
    {
        for (var left = SecondsToNext; left > 0; left--)
        {
            txt_next.text = Language.Of("{0}秒后自动开始", left);
            yield return Wait.Seconds(1);
        }
        OnClickNextLv();
    }
}
