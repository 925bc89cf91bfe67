using System.Collections;

namespace Game.Screens;

/// <summary>Rewards and offers in the lobby: the month of hero pieces, free videos, and panels that open by themselves.</summary>
public sealed partial class SelectRolePanel
{
    private const int WelcomeStage = 7;
    private const float WelcomeDelaySeconds = 0.5f;

    public SceneObject rolePieces;
    public SceneObject obj_RolePieceBuy;
    public SceneObject obj_RoleCanGet;
    public SceneObject obj_RoleHaveGet;
    /// <summary>The hero whose pieces the month brings.</summary>
    public Image Img_rolePieceGift;

    /// <summary>Whether an offer was already shown during this visit.</summary>
    public bool haveShowGift { get; private set; }

    private static bool IsShown(string screen) => UPanelManager.Instance!.IsOpen(screen);

    public void CheckRolePieceGift()
    {
        HeroPieceMonthCard.Refresh();
        var isActive = HeroPieceMonthCard.IsActive;
        var isClaimed = HeroPieceMonthCard.IsClaimedToday;
        // A gift code can bring the month too, even where none is sold.
        rolePieces.SetActive(isActive || USDKUtils.UPay.CanCharge);
        obj_RolePieceBuy.SetActive(!isActive);
        obj_RoleHaveGet.SetActive(isActive && isClaimed);
        obj_RoleCanGet.SetActive(isActive && !isClaimed);
        var hero = Profile.PlayerIds.ElementAtOrDefault(Profile.PlayerPieceIds.IndexOf(Profile.RolePieceId));
        ImageUtil.SetSprite(Img_rolePieceGift, HeroBadge.InSkin(UDataManager.GetValueById<UDataItem>(hero)?.roleHeadIconInCardPanel ?? "", hero));
    }

    public void OnClickToRolePieceGift()
    {
        HeroPieceMonthCard.Refresh();
        if (!HeroPieceMonthCard.IsActive) GiftPanel.Show((int)ItemIdEnum.卢玛隆王者月卡礼包, null);
        else if (HeroPieceMonthCard.IsClaimedToday) Tip.Show("今日已领取");
        else RolePieceGiftPanel.Show();
    }

    public void OnClickToWatchVideo() => FreeVideo.Watch(CheckPoint);

    public void OnClickToWatchVideoToGetRolePiece() => FreeVideo.WatchForPiece();

    /// <summary>Opens today's sign-in reward, once per run of the game.</summary>
    internal IEnumerator WaitFuli()
    {
        do yield return Wait.Seconds(WelcomeDelaySeconds);
        while (IsPlayerBusy);
        if (IsCovered || Profile.savePassChapterI < WelcomeStage || IsShown(nameof(GuidePanel))) yield break;
        if (!CanSignIn || !Profile.IsHaveFuli || IsShown(nameof(LoginVideoPanel))) yield break;
        FuLiPanel.Show(FuLiType.每日签到奖励);
        Profile.IsHaveFuli = false;
    }

    private IEnumerator ShowGifts()
    {
        yield return Wait.FrameEnd;
        var hasOtherPanel = IsShown(nameof(GuidePanel)) || IsShown(nameof(GetNewPanel))
            || UPanelManager.Instance!.GetShownPanel(nameof(FuLiPanel)) != null;
        if (hasOtherPanel || (CanSignIn && Profile.IsHaveFuli))
        {
            Log.Info("有引导或奖励 不弹页面");
            yield break;
        }
        if (haveShowGift || Profile.haveShowedFreeGiftTimes >= Profile.showFreeGiftMaxTimes) yield break;
        if (!ShowGiftBox.Instance!.beShowGiftBox(GiftBoxPathEnum.Path_RoleChose)) yield break;
        Log.Info("选人界面");
        haveShowGift = true;
        Profile.haveShowedFreeGiftTimes++;
    }

    private IEnumerator ShowGift()
    {
        yield return Wait.FrameEnd;
        if (IsShown(nameof(GuidePanel)) || IsShown(nameof(GetNewPanel)) || IsShown(nameof(GiftPanel))) yield break;
        if (Profile.curWatchVideo_loginVideo >= Profile.watchVideo_loginVideo) yield break;
        if (Profile.curWatchVideo_pushTimes_loginVideo >= Profile.watchVideoo_pushMaxPerDay_loginVideo) yield break;
        if (Time.RealNow < Profile.watchVideo_playCd_loginVideo * 60) yield break;
        var cooldownMinutes = Profile.isUsePlayCd ? Profile.watchVideo_playCd_loginVideo : Profile.watchVideo_closeCd_loginVideo;
        if (Time.Clock.Now.Since(Profile.lastCloseLoginVideoPanelTime).TotalMinutes < cooldownMinutes) yield break;
        Profile.curWatchVideo_pushTimes_loginVideo++;
        LoginVideoPanel.Show();
    }

    /// <summary>Offers come after the hints, so that none of them hides a hint.</summary>
    private void StartOffers()
    {
        if (Profile.savePassChapterI < 2) return;
        RestartRoutine(nameof(ShowGifts));
        if (!FreeVideo.IsOffered(VideoWatchPos.LoginVideo)) return;
        RestartRoutine(nameof(ShowGift));
    }
}
