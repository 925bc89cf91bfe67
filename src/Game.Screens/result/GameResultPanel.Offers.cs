namespace Game.Screens;

/// <summary>The offers that open by themselves over the result, each by its own rule.</summary>
public sealed partial class GameResultPanel
{
    private const int KaivoPack = (int)ItemIdEnum.凯沃礼包;
    private const int MonthlyPack = (int)ItemIdEnum.卢玛隆王者月卡礼包;
    private const int TriedHeroPage = 300;
    private const int ReturnHintLevel = 9;
    /// <summary>After these levels the usual packs aren't offered, because other things are shown.</summary>
    private static readonly int[] LevelsWithoutOffer = [3, 4, 7, 9];

    /// <summary>True until the player has seen the offer that follows a first defeat.</summary>
    public static bool isFirstLose
    {
        get => Saved.DefaultTrueFlag(nameof(isFirstLose));
        set => Saved.SetDefaultTrueFlag(nameof(isFirstLose), value);
    }

    private static bool CanOfferTriedHero => Profile.tryInfo.isTry && Store.GetItemCount(Profile.tryInfo.tryItemId) < 1;

    private void ShowOffers()
    {
        if (UPanelManager.Instance!.IsOpen(nameof(GuidePanel))) return;
        Profile.ShowThirdVideo((int)ThirdPage.普通关卡结算);
        var offers = ShowGiftBox.Instance!;
        if (isSuccess) OfferAfterVictory(offers);
        else OfferAfterDefeat(offers);
        var showsReturnHint = Profile is { savePassChapterI: ReturnHintLevel, selectChapterI: ReturnHintLevel };
        if (showsReturnHint) guideBack3.guideMessage = SelectRolePanel.NewPlaceMessage;
        if (IsFeyn && CanOfferTriedHero) OfferTriedHero(showsReturnHint, showsReturnHint ? () => { } : null);
        if (!UIInit.Instance!.isShowFiveStarsCommond) return;
        UIInit.Instance.isShowFiveStarsCommond = false;
        Log.Info($"*****baseData={USDKUtils.UServerData.GetServerParamS("commentCount", "1")}*****");
    }

    /// <summary>Points at the way back: after the offer of the hero that was tried, or soon if there is none.</summary>
    public void CheckTryPanel()
    {
        if (CanOfferTriedHero) OfferTriedHero(showsReturnHint: true, () => Hint.Show(guideBack3));
        else Tool.RunDelayed(this, () => Hint.Show(guideBack3), HintDelaySeconds, isIgnoreTimeScale: false);
    }

    /// <summary>Returns whether the hero can get stronger now, and saves the way in which that is possible.</summary>
    public bool CheckCanUp()
    {
        const int cards = 1, devices = 2, skills = 3;
        var hero = (int)Profile.CurPlayerId;
        var canImproveCards = Profile.isGetNewCard || CardSlotManager.Instance!.IsCanEquipCard(hero)
            || Profile.GetCardLstForUpgrade(CardAndSlotAttr.全, LimitStart: 5).Count > 0;
        if (canImproveCards) Profile.clickIndex = cards;
        else if (Store.IsDevicesCanPowerUp(hero)) Profile.clickIndex = devices;
        else if (Store.IsSkillCanUp(hero)) Profile.clickIndex = skills;
        else return false;
        return true;
    }

    /// <summary>Offers the hero that was tried, in a pack or for a price.</summary>
    private static void OfferTriedHero(bool showsReturnHint, Action? onClosed)
    {
        var pack = Profile.GetGiftIdByRole(Profile.tryInfo.tryItemId);
        var isPackOffered = pack > 0 && ShowGiftBox.Offer(pack, onClosed, TriedHeroPage);
        if (!isPackOffered) TryPanel.Show(showsReturnHint);
    }

    private static void OfferAfterDefeat(ShowGiftBox offers)
    {
        if (!IsFeyn || !isFirstLose) offers.beShowGiftBox(GiftBoxPathEnum.Path_GameFalied);
        else if (offers.ShowNormalLoseGift() && Store.GetItemCount(KaivoPack) < 1) ShowGiftBox.Offer(KaivoPack, () => isFirstLose = false);
    }

    private static void OfferAfterVictory(ShowGiftBox offers)
    {
        if (!IsFeyn) return;
        var mayOffer = Profile.haveShowedLuoKeGiftTimes < Profile.showLuoKeGiftMaxTimes && !LevelsWithoutOffer.Contains(Profile.savePassChapterI);
        if (mayOffer && offers.beShowGiftBox(GiftBoxPathEnum.Path_GameSuccess)) Profile.haveShowedLuoKeGiftTimes++;
        if (Profile.savePassChapterI == 3 && offers.ShowKWGift() && Store.GetItemCount(MonthlyPack) < 1) ShowGiftBox.Offer(MonthlyPack, null);
    }
}
