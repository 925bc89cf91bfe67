using System.Collections;

namespace Game.Screens;

/// <summary>The result of a tower battle. After a victory the next floor starts by itself.</summary>
public sealed class EndlessResultPanel : TrialResultPanel<EndlessResultPanel>
{
    private const int NextFloorDelaySeconds = 5;
    private const int FirstLevelInLog = 201;
    /// <summary>For a player with this best floor, the lowest floors pay nothing when they are fought again: they belong to the sweep.</summary>
    private const int MinBestForSweep = 15;
    private const int SweptFloors = 9;

    public SceneObject obj_failed;
    public SceneObject obj_nextBtn;
    /// <summary>The countdown on the button until the next floor starts by itself.</summary>
    public Text txt_next;
    public Image obj_lshu;
    public Image obj_zshu;
    public Image obj_rshu;
    public RewardItem[] successRewards = [];
    public SoundClip? ac_failed;

    public int curLevel { get; private set; }

    public override void Init()
    {
        curLevel = Profile.selectChapterI + 1;
        Profile.ShowThirdVideo((int)ThirdPage.卡多斯帝国结算);
        if (isSuccess && curLevel < Tower.FloorCount) StartRoutine(StartNextFloor());
        DravoLog.Log("发送过关日志");
        PlayLog.Send(isSuccess, (int)Profile.gameDiffculty, Profile.selectChapterI + FirstLevelInLog);
        RefreshPanel();
    }

    public void RefreshPanel()
    {
        ShowOutcome(obj_failed, ac_failed);
        obj_nextBtn.SetActive(isSuccess && curLevel < Tower.FloorCount);
        if (!isSuccess)
        {
            ShowGiftBox.Instance!.beShowGiftBox(GiftBoxPathEnum.Path_EndlessFaliedPanel);
            return;
        }
        // The middle picture is only needed for three digits.
        if (curLevel < 100) FloorNumber.Show(curLevel, obj_zshu, obj_lshu, obj_rshu);
        else FloorNumber.Show(curLevel, obj_lshu, obj_zshu, obj_rshu);
        RefreshGameReward();
    }

    /// <summary>On a day after that of the record, only floors that were passed before pay, and they pay the rewards for repetitions.</summary>
    public void RefreshGameReward()
    {
        var bestFloor = Profile.savePassEndlessChapter;
        var isRepeated = Profile.IsSecDay();
        foreach (var slot in successRewards) slot.Object.Hide();
        if (isRepeated && (curLevel > bestFloor || (bestFloor >= MinBestForSweep && curLevel <= SweptFloors))) return;
        Profile.secChallenge = isRepeated;
        var drops = Profile.curLevelDataItem?.GetDropResult(isClear: false) ?? [];
        Profile.secChallenge = false;
        BattleDrops.Pay(successRewards, drops);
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

    private IEnumerator StartNextFloor()
    {
        for (var remainingSeconds = NextFloorDelaySeconds; remainingSeconds > 0; remainingSeconds--)
        {
            txt_next.text = Language.Of("{0}秒后自动开始", remainingSeconds);
            yield return Wait.Seconds(1);
        }
        OnClickNextLv();
    }
}
