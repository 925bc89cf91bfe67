namespace Game.Screens;

/// <summary>Buying a hero: for currency, for pieces, or in a pack.</summary>
public sealed partial class RoleChangePanel
{
    private const int FirstHero = (int)ItemIdEnum.斐恩琉瑟;
    /// <summary>Heroes who are never offered in a pack here, even if there is one.</summary>
    private static readonly RolesId[] HeroesNotInPacks =
    [
        RolesId.莫萨, RolesId.斐恩琉瑟, RolesId.斐恩芮珂, RolesId.索维达, RolesId.罗克缇朔, RolesId.蒙托, RolesId.帕洛米亚, RolesId.博兰卓, RolesId.库兹,
    ];

    public SceneObject buyBtn;
    public SceneObject packageBtn;
    public SceneObject unlockBtn;
    public BtnCostShow buyShowCost;
    public BtnCostShow unlockCost;
    public SceneObject obj_pieceComposeRedPoint;
    public SceneObject obj_video;
    public Image img_rolePiece;

    public void OnClickToBuy()
    {
        if (HeroPrice.InCurrency(roleId) is { } price) Buy(price, ShowNewHero, onFailed: null);
    }

    public void OnClickToBuyByFragment()
    {
        if (HeroPrice.Of(roleId) is not { } price) return;
        var piece = Profile.GetPlayerPieceId(roleId);
        Buy(HeroPrice.GetPart(price, ofPieces: true), () => ShowNewHero(JoinFirstHero), () => PushPanel.Show(piece, null));
    }

    public void OnClickRolePackage()
    {
        OnClickToOpenGift(Profile.GetGiftIdByRole(roleId));
    }

    public void OnClickToOpenGift(int giftId) => GiftPanel.Show(giftId, null);

    /// <summary>For testing: gives the hero for free. No button calls it.</summary>
    public void UnLockRole()
    {
        if (UDataManager.GetValueById<UDataItem>(roleId) is not { } row) return;
        row.value = 1;
        ShowNewHero();
    }

    public void OnClickToWatchVideoToGetRolePiece() => FreeVideo.WatchForPiece();

    private void RefreshVideo()
    {
        obj_video.SetActive(FreeVideo.IsOffered(VideoWatchPos.LackLMRPiece));
        ImageUtil.SetSprite(img_rolePiece, UDataManager.GetValueById<UDataItem>(FreeVideo.RandomPiece())?.icon ?? "");
    }

    private void RefreshPrice()
    {
        var price = IsOwned ? null : HeroPrice.Of(roleId);
        var costsCurrency = price is { priceInCoin: > 0 } or { priceInDiamond: > 0 } or { priceInRMB: > 0 };
        var costsPieces = price?.priceInFragments is { Count: > 0 };
        packageBtn.SetActive(!IsOwned && !costsCurrency && IsSoldInPack());
        unlockBtn.SetActive(costsPieces);
        if (costsPieces) unlockCost.RefreshCostByFragment((UPayItem)price!, needShowCurrencyFragNum: true);
        NextButton.Highlight(unlockBtn, costsPieces && HeroPrice.HasPieces(roleId));
        obj_pieceComposeRedPoint.SetActive(costsPieces && HeroPrice.HasPieces(roleId));
        // A price without currency and pieces means free. Only the hero of the first battle isn't sold.
        var isSold = costsCurrency || (price != null && !costsPieces && roleId != (int)ItemIdEnum.斐恩芮珂);
        buyBtn.SetActive(isSold);
        if (isSold) buyShowCost.RefreshCost((UPayItem)price!, needShowCurFragmentNum: false);
    }

    private bool IsSoldInPack()
    {
        var pack = Profile.GetGiftIdByRole(roleId);
        return pack > 0 && Store.GetItemCount(pack) <= 0 && !HeroesNotInPacks.Contains((RolesId)roleId);
    }

    private void Buy(UPayItem price, Action onBought, Action? onFailed)
    {
        var heroId = roleId;
        PayHelper.Buy(price, heroId, buyCount: 1, () =>
        {
            Profile.SendLog(UDealPayReason.购买, price, heroId, num: 1, PlayerExperience.Level);
            onBought();
        }, onFailure: onFailed);
    }

    private void ShowNewHero() => ShowNewHero(null);

    private void ShowNewHero(Action? onClosed)
    {
        HidePanelSelf();
        SuitUpPanel.Play(roleId, () =>
        {
            Open().RefreshPanel();
            OnClickToShowModelAnim();
            GetNewPanel.Show(GetNewPanel.Rewards, roleId, onClosed);
        });
    }

    /// <summary>The first hero that the player gets for pieces joins the line-up at once.</summary>
    private void JoinFirstHero()
    {
        if (roleId != FirstHero || Profile.savePassChapterI != 0) return;
        Profile.SaveSelectRoleTeamIds([new PVPRoleId(pos: 0, FirstHero, skinIndex: 0)]);
        Hint.Show(guideStartGame);
    }
}
