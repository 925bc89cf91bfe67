namespace Game;

/// <summary>What opens by itself over the result: offers of the publisher, each by its own rule.</summary>
public sealed partial class GameResultPanel
{
    private const int KaivoPack = (int)ItemIdEnum.凯沃礼包;
    private const int MonthlyPack = (int)ItemIdEnum.卢玛隆王者月卡礼包;
    private const int TriedHeroPage = 300;
    private const int LevelOfTheWayBack = 9;
    /// <summary>After these levels other things are told.</summary>
    private static readonly int[] Quiet = [3, 4, 7, 9];

    /// <summary>Nobody has lost yet. Kept the other way round.</summary>
    public static bool isFirstLose
    {
        get => UPlayerUtils.GetInt(nameof(isFirstLose), 0) == 0;
        set => UPlayerUtils.Save(nameof(isFirstLose), value ? 0 : 1);
    }

    private void FollowUp()
    {
        if (UPanelManager.Instance!.IsOpen(nameof(GuidePanel))) return;
        Profile.ShowThirdVideo((int)ThirdPage.普通关卡结算);
        var offers = ShowGiftBox.Instance!;
        if (isSuccess) OfferAfterVictory(offers);
        else OfferAfterDefeat(offers);
        if (IsFeyn && Profile.tryInfo.isTry && Store.GetItemCount(Profile.tryInfo.tryItemId) < 1) OfferTriedHero();
        if (!UIInit.Instance!.isShowFiveStarsCommond) return;
        UIInit.Instance.isShowFiveStarsCommond = false;
        Log.Info($"*****baseData={USDKUtils.UServerData.GetServerParamS("commentCount", "1")}*****");
    }

    /// <summary>Whoever was tried out can stay: with his pack, or for what he costs.</summary>
    private static void OfferTriedHero()
    {
        var pointsBack = Profile is { savePassChapterI: LevelOfTheWayBack, selectChapterI: LevelOfTheWayBack };
        if (Profile.GetGiftIdByRole(Profile.tryInfo.tryItemId) is > 0 and var pack)
        {
            if (Unbuilt.Has(nameof(GiftPanel))) GiftPanel.Show(pack, TriedHeroPage, pointsBack ? () => { } : null);
        }
        else TryPanel.Show(pointsBack);
    }

    private static void OfferAfterDefeat(ShowGiftBox offers)
    {
        if (!IsFeyn || !isFirstLose) offers.beShowGiftBox(GiftBoxPathEnum.Path_GameFalied);
        else if (offers.ShowNormalLoseGift() && Store.GetItemCount(KaivoPack) < 1) ShowGiftBox.Offer(KaivoPack, () => isFirstLose = false);
    }

    private static void OfferAfterVictory(ShowGiftBox offers)
    {
        if (!IsFeyn) return;
        if (Profile.haveShowedLuoKeGiftTimes < Profile.showLuoKeGiftMaxTimes && !Quiet.Contains(Profile.savePassChapterI)
            && offers.beShowGiftBox(GiftBoxPathEnum.Path_GameSuccess)) Profile.haveShowedLuoKeGiftTimes++;
        if (Profile.savePassChapterI == 3 && offers.ShowKWGift() && Store.GetItemCount(MonthlyPack) < 1) ShowGiftBox.Offer(MonthlyPack, null);
    }
}
