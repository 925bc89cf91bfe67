using System.Collections;

namespace Game.Screens;

/// <summary>The change to the benched hero, automatic fighting, and the pause.</summary>
public sealed partial class GamePanel
{
    private const int PauseVideoPage = 4;
    /// <summary>Seconds until automatic fighting continues after a hero change, because the new hero has to land first.</summary>
    private const float AutoFightResumeSeconds = 2;

    public SceneObject obj_change;
    public FightButton btn_change;
    public Image img_changeCDMask;
    public Text changeCDText;
    public float changeCD = 5;
    public Image player2Hp;
    public Image player2Img;
    public SceneObject obj_autoFightBtn;
    public SceneObject obj_autoFightSign;

    private int shownBenchedId;
    /// <summary>Whether automatic fighting will continue shortly after a hero change.</summary>
    private bool resumesAutoFight;

    /// <summary>The benched hero; null if there is none.</summary>
    private static DataManager.PlayerHPInfo? BenchedHero => DataManager.Instance.playerHPInfo is { playerId: > 0 } benched ? benched : null;
    /// <summary>A decided battle can't be paused or left any more: it goes on to its result.</summary>
    private bool CanPause => !IsPvp && !isEndGame && !dropSlow;

    public void OnclickChangeRole()
    {
        if (BenchedHero is { curHP: <= 0 } || obj_qteMask.ActiveSelf || isEndGame || DataManager.Instance.tryInfo.isTry) return;
        Send(new UGameEvent(EventTags.UIChangePlayer));
    }

    public void OnClickToAutoFight()
    {
        var isOn = !obj_autoFightSign.ActiveSelf;
        if (resumesAutoFight) CancelAutoFight();
        else SwitchAutoFight();
        obj_autoFightSign.SetActive(isOn);
        obj_autoFightBtn.SetActive(!isOn);
    }

    public void OnClickToPauseGame()
    {
        if (!CanPause) return;
        DataManager.Instance.ShowThirdVideo(PauseVideoPage);
        StopPanel.Show();
    }

    /// <summary>The Escape key pauses the game.</summary>
    public override void OnClose() => OnClickToPauseGame();

    protected override void OnFocus(bool hasFocus)
    {
        if (!Object.ActiveInTree) return;
        DravoLog.Log($"focus: {hasFocus}");
        // Don't open the pause screen again: there may be a question over it whether to leave.
        string[] overlays = [nameof(StopPanel), "GiftPanel", "GetNewPanel", "TryPanel"];
        if (CanPause && !Array.Exists(overlays, IsShown)) StopPanel.Show();
    }

    private static void SwitchAutoFight() => UGameEventDispatcher.dispatcherEvent(null, new UGameEvent(EventTags.ClickAutoFight));

    private static bool IsShown(string screen) => UPanelManager.Instance!.IsOpen(screen);

    /// <summary>Shows the button for changing heroes if the mode allows it and there are two in the line-up.</summary>
    private void RefreshChange()
    {
        var profile = DataManager.Instance;
        var canChange = profile.GetSelectRoleTeamIds().Count(member => member.roleId > 0) > 1 && !profile.IsBossChapter
            && profile.GetCanDoublePlayer && !profile.tryInfo.isTry;
        obj_change.SetActive(canChange);
        img_changeCDMask.Object.Hide();
    }

    private void RefreshAutoFight()
    {
        var profile = DataManager.Instance;
        CancelAutoFight();
        obj_autoFightSign.Hide();
        var canFightAutomatically = profile.gameMode switch
        {
            GameMode.无尽 => true,
            GameMode.剧情 => !profile.IsNewPlayer,
            _ => false,
        };
        obj_autoFightBtn.SetActive(canFightAutomatically);
    }

    private void ChangePlayerSuccess()
    {
        RemoveAllCapsuleAttr();
        if (obj_autoFightSign.ActiveSelf) StartRoutine(nameof(ResumeAutoFight));
        StartRoutine(nameof(StartChangeRole));
    }

    private IEnumerator ResumeAutoFight()
    {
        resumesAutoFight = true;
        yield return Wait.Seconds(AutoFightResumeSeconds);
        resumesAutoFight = false;
        SwitchAutoFight();
    }

    private void CancelAutoFight()
    {
        StopRoutine(nameof(ResumeAutoFight));
        resumesAutoFight = false;
    }

    private IEnumerator StartChangeRole() => RunCooldown(img_changeCDMask, changeCDText, changeCD);

    private void ShowBenched()
    {
        if (!obj_change.ActiveSelf || BenchedHero is not { } benched) return;
        player2Hp.fillAmount = benched.curHP / benched.HP;
        btn_change.interactable = benched.curHP > 0 && !obj_qteMask.ActiveSelf;
        if (shownBenchedId == benched.playerId || UDataManager.GetValueById<UDataItem>(benched.playerId) is not { } hero) return;
        shownBenchedId = benched.playerId;
        ImageUtil.SetSprite(player2Img, HeroBadge.InSkin(hero.icon, benched.playerId));
    }
}
