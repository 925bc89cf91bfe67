using System.Collections;
using System.Numerics;

namespace Game.Screens;

/// <summary>Shown when the last hero has fallen. The player has a few seconds to revive the hero before the battle is lost.</summary>
public sealed class RevivePanel : UPanelBase<RevivePanel>
{
    private const int DiamondId = (int)ItemIdEnum.钻石;

    public Image img_DaoJiShi;
    /// <summary>The prefix of the names of the digit pictures.</summary>
    public string daoJiShiSprite = "";
    public int reviveCostDiamond = 20;
    public int startDaoJiShiNum = 9;
    public SceneObject obj_strongerBtn;
    public SceneObject obj_watchVideo;
    public Text txt_fallen;
    public Text txt_cost;
    /// <summary>The spotlight on the hero. Its rim shows the time that is left.</summary>
    public Spotlight anim_bg;
    /// <summary>How fast the camera moves until the hero is in the spotlight, and how many degrees it looks down then.</summary>
    public float glide = 6;
    public float lookDown = 9;

    private Camera? battleCamera;
    private Quaternion originalRotation;
    /// <summary>How far the hero still is from the light, along the lane.</summary>
    private float? distanceToLight;

    /// <summary>The whole seconds that have passed.</summary>
    private int seconds;
    private float fractionOfSecond;
    /// <summary>Whether the countdown is paused, because a video plays or the window has lost the focus.</summary>
    private bool isPause;
    private bool isCounting;

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    public static void Show() => Open().Init();

    public void Init() => RefreshPanel();

    public void RefreshPanel()
    {
        var hero = Profile.CurPlayerId;
        obj_watchVideo.SetActive(Profile.curWatchVideo_revivePanel_perLevel < Profile.watchVideo_revivePanel_perLevel
            && Profile.curWatchVideo_revivePanels < Profile.watchVideo_revivePanel
            && FreeVideo.IsOffered(VideoWatchPos.ReviveVideo));
        obj_strongerBtn.SetActive(!RosterHero.IsStoryBoss((int)hero));
        txt_cost.text = Texts.Of(reviveCostDiamond);
        txt_fallen.text = Language.Of("{0}倒下了。站起来，从这里接着打。", Language.Of(UDataManager.GetValueById<UDataItem>((int)hero)?.name ?? ""));
        isPause = false;
        seconds = 0;
        ResumeCountdown();
    }

    /// <summary>Continues the countdown. A second that was interrupted starts again.</summary>
    public void ResumeCountdown() => RestartRoutine(nameof(DaoJiShi));

    public void OnClickToRevive()
    {
        var pageId = USDKUtils.UCommon.TopChargePageId;
        if (Store.UseItemCount(DiamondId, reviveCostDiamond))
        {
            USDKUtils.ULogSender.send307ConsumeLog(
                UPayReason.购买物品, costForItem: 0, reviveCostDiamond, DiamondId, Store.DiamondCount, levelAfterCost: 1, pageId);
            Revive();
            return;
        }
        var missingDiamonds = reviveCostDiamond - Store.DiamondCount;
        var pause = GameSpeed.Hold(this, SpeedReason.Pause, scale: 0);
        PayHelper.BuyNew(payItem: null, DiamondId, missingDiamonds, pageId, needCheckConfirm: true, (result, _, _) =>
        {
            pause.Dispose();
            if (result.code != UPayResultCode.计费成功) return;
            Profile.SendLog(UDealPayReason.购买, payItem: null, DiamondId, missingDiamonds, levelAfterCost: 1);
            OnClickToRevive();
        }, callChargeWhenCoinOrDiamondNotEnough: false);
    }

    public void OnClickToWatchVideo()
    {
        isPause = true;
        Profile.ShowAdAndVideoRevive((int)VideoWatchPos.ReviveVideo, isWatched =>
        {
            isPause = false;
            if (!isWatched) return;
            Profile.curWatchVideo_revivePanels++;
            Profile.curWatchVideo_revivePanel_perLevel++;
            Revive();
        });
    }

    public override void OnReturn() => ResumeCountdown();

    /// <summary>The countdown is paused while another window has the focus.</summary>
    protected override void OnFocus(bool hasFocus) => isPause = !hasFocus;

    /// <summary>Gives up without waiting for the countdown. Ignored in the first second, when the key may have been meant for the battle.</summary>
    public override void OnClose()
    {
        if (seconds > 0) LoseBattle();
    }

    /// <summary>The countdown stops until the list is closed.</summary>
    public void OnClickToStrongerPanel()
    {
        StopRoutine(nameof(DaoJiShi));
        isCounting = false;
        StrongerPanel.Show(isResult: false);
    }

    protected override void Update()
    {
        if (isCounting && !isPause) fractionOfSecond = MathF.Min(fractionOfSecond + Time.Step, 1);
        anim_bg.lit = 1 - (seconds + fractionOfSecond) / startDaoJiShiNum;
        BringHeroIntoLight();
    }

    protected override void _OnEnable()
    {
        battleCamera = Camera.Main;
        distanceToLight = null;
        if (battleCamera != null) originalRotation = battleCamera.Transform.LocalRotation;
    }

    /// <summary>Restores the camera at once.</summary>
    protected override void _OnDisable()
    {
        if (!battleCamera.Exists()) return;
        battleCamera.Transform.LocalPosition = default;
        battleCamera.Transform.LocalRotation = originalRotation;
    }

    private void BringHeroIntoLight()
    {
        if (!battleCamera.Exists() || CommonMgr.mInstance.FIGHT is not { } fight) return;
        var smoothing = 1 - MathF.Exp(-glide * Time.Step);
        var downRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, lookDown * EulerAngles.DegToRad);
        battleCamera.Transform.LocalRotation = Quaternion.Slerp(battleCamera.Transform.LocalRotation, originalRotation * downRotation, smoothing);
        var heroPosition = fight.GetPlayerPosition();
        var lightPosition = UISystem.WorldToScreen(anim_bg.Rect!.TransformPoint(new Vector3(anim_bg.center, 0)));
        var litPosition = battleCamera.ScreenToWorld(new Vector3(lightPosition, battleCamera.WorldToScreen(heroPosition).Z));
        // The rig may still be moving: close the distance, rather than follow it.
        distanceToLight = (distanceToLight ?? heroPosition.Z - litPosition.Z) * (1 - smoothing);
        battleCamera.Transform.Position += new Vector3(0, 0, heroPosition.Z - litPosition.Z - distanceToLight.Value);
    }

    private IEnumerator DaoJiShi()
    {
        isCounting = true;
        while (seconds < startDaoJiShiNum)
        {
            fractionOfSecond = 0;
            ImageUtil.SetSprite(img_DaoJiShi, daoJiShiSprite + Texts.Of(startDaoJiShiNum - seconds));
            if (!isPause) SoundManager.Play("interface/countdown");
            yield return Wait.Seconds(1);
            if (!isPause) seconds++;
        }
        LoseBattle();
    }

    private void LoseBattle()
    {
        HidePanelSelf(destroyOnHide: true);
        StoryPanel.Show(StoryPosition.关卡失败前, ShowDefeat);
    }

    private static void ShowDefeat()
    {
        UPanelManager.Instance!.HidePanel<PushPanel>(isDestoryOnHide: true);
        ModeRules.Current.ShowResult(false);
    }

    private void Revive()
    {
        HidePanelSelf(destroyOnHide: true);
        var hud = GamePanel.Open();
        foreach (var mask in hud.img_skillCDMask) mask.Object.Hide();
        hud.img_changeCDMask.Object.Hide();
        LevelGoalManager.Instance!.gameResultData.reviveCnt++;
        CommonMgr.mInstance.FIGHT?.PlayerRevive();
        hud.CheckMissedSuccess();
    }
}
