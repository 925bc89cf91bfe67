namespace Game.Screens;

/// <summary>The five kinds of draws. Each takes the price, rolls and gives the rewards in one frame, and only then shows them.</summary>
public sealed partial class PickBoxPanel
{
    private const float Discount = 0.6f;

    public SceneObject obj_simpleCardNomalAgainBtn;
    public SceneObject obj_simpleCardAgainBtn;
    public SceneObject obj_fiveCardAgainBtn;
    public SceneObject obj_cardShowCloseBtn;
    public Text txt_NumNomalAgain;
    public Text txt_NumSpecialAgain;
    public Text txt_NumTenSpecialAgain;
    /// <summary>How many draws are left, beside the button that draws once more.</summary>
    public Text txt_chouJiangQuanRemainTimesAgain;

    public void OnClickToFreeNormal()
    {
        if (!isCanClick) return;
        if (!Profile.IsFreeNormal)
        {
            RefreshPanel(isAgain: false);
            return;
        }
        Profile.FreeNomallNum--;
        Profile.chouJiangQuanNormalNum++;
        Profile.lastFreeNormalTime = Time.Clock.Now;
        Profile.CountPlainDraw();
        Reveal([DrawOnce(pools.RefreshNomalReward)], obj_simpleCardNomalAgainBtn);
    }

    public void OnClickToNomalChouJiangQuan()
    {
        if (!isCanClick || IsUsedUp(PlainDrawsLeft)) return;
        if (Store.UseItemCount(PlainTicket, 1))
        {
            Profile.chouJiangQuanNormalNum++;
            Profile.CountPlainDraw();
            Reveal([DrawOnce(pools.RefreshNomalReward)], obj_simpleCardNomalAgainBtn);
            return;
        }
        if (PriceOf(PlainTicket, 1) is not { } price) return;
        PushPanel.Ask(Language.Of("普通抽卡券不足，是否花费{0}金币购买{1}张普通抽卡券?", price.priceInCoin, price.count),
            () => Buy(price, PlainTicket, 1, OnClickToNomalChouJiangQuan));
    }

    public void OnClickToFreeSpeciual()
    {
        if (!isCanClick) return;
        if (!Profile.IsFreeSpeciual)
        {
            RefreshPanel(isAgain: false);
            return;
        }
        Profile.lastFreeSpeciualTime = Profile.GetCurSeverTime();
        Profile.CountMission(MissionEveryDay.高级召唤);
        Reveal([DrawOnce(RollPremium)], obj_simpleCardAgainBtn);
    }

    public void OnClickToSpecialChouJiangQuan()
    {
        if (!isCanClick || IsUsedUp(PremiumDrawsLeft)) return;
        if (Store.UseItemCount(PremiumTicket, 1))
        {
            Profile.diamondSpeciualNum++;
            Profile.CountMission(MissionEveryDay.高级召唤);
            Reveal([DrawOnce(RollPremium)], obj_simpleCardAgainBtn);
            return;
        }
        if (PriceOf(PremiumTicket, 1) is not { } price) return;
        var isDiscounted = Profile.zhekouSpeciualNum >= 1;
        if (isDiscounted) price = price with { priceInDiamond = (int)(price.priceInDiamond * Discount) };
        OfferPremiumTickets(price, 1, () =>
        {
            if (isDiscounted) Profile.zhekouSpeciualNum = 0;
            OnClickToSpecialChouJiangQuan();
        });
    }

    /// <summary>Draws ten times for nine tickets.</summary>
    public void OnClickToDiamondSpeciual()
    {
        if (!isCanClick || IsUsedUp(PremiumDrawsLeft)) return;
        if (Store.UseItemCount(PremiumTicket, TicketsForTen))
        {
            Profile.diamondSpeciualNum++;
            Profile.CountMission(MissionEveryDay.高级召唤, reveal.fiveCard.Length);
            Profile.CountMultiDraw();
            // Give each reward before the next roll: a hero who comes a second time is replaced by pieces.
            var results = Array.ConvertAll(reveal.fiveCard, _ => DrawReward(RollPremium));
            UPlayerUtils.Save("isFirstTenPickBox", 0);
            Reveal(results, obj_fiveCardAgainBtn);
            return;
        }
        var missingTickets = TicketsForTen - Store.GetItemCount(PremiumTicket);
        if (PriceOf(PremiumTicket, missingTickets) is { } price) OfferPremiumTickets(price, missingTickets, OnClickToDiamondSpeciual);
    }

    /// <summary>Skips to the next step; called by a click, Space or Escape.</summary>
    public void OnclickSure() => reveal.SkipStep();
    public void OnClickSkip() => reveal.Skip();

    private Summoned RollPremium()
    {
        unseenDraws++;
        return pools.RefreshReward();
    }

    /// <summary>Makes a single draw. The very first one has a fixed result, and doesn't count for the pools.</summary>
    private static Summoned DrawOnce(Func<Summoned> roll)
    {
        if (Profile.guidePickCard != FirstHeroTutorial.Summon) return DrawReward(roll);
        Profile.guidePickCard = FirstHeroTutorial.LeaveHall;
        return DrawReward(() => SummonPools.First);
    }

    private static Summoned DrawReward(Func<Summoned> roll)
    {
        var result = roll();
        Claims.Give(result.Item, result.Count);
        return result;
    }

    private void Reveal(Summoned[] results, SceneObject againButton)
    {
        isCanClick = false;
        Saved.SetDate("lastChargeTime", Time.Clock.Now);
        SoundManager.self.SetEffectAC(chouka);
        ABPanelArray[0].Hide();
        ABPanelArray[1].Show();
        SceneObject[] buttons = [obj_simpleCardNomalAgainBtn, obj_simpleCardAgainBtn, obj_fiveCardAgainBtn, obj_cardShowCloseBtn];
        foreach (var button in buttons) button.Hide();
        txt_chouJiangQuanRemainTimesAgain.Object.Hide();
        reveal.Show(results, () => ShowCardCloseBtn(againButton));
    }

    /// <summary>Called when all was shown: offers to draw again or to go back.</summary>
    private void ShowCardCloseBtn(SceneObject againButton)
    {
        RefreshPanel(isAgain: true);
        againButton.SetActive(Profile.guidePickCard != FirstHeroTutorial.LeaveHall);
        obj_cardShowCloseBtn.Show();
        txt_chouJiangQuanRemainTimesAgain.Object.Show();
        txt_chouJiangQuanRemainTimesAgain.text = againButton == obj_simpleCardNomalAgainBtn ? PlainDrawsText : PremiumDrawsText;
        if (Profile.guidePickCard == FirstHeroTutorial.LeaveHall) Hint.Show(guideClickSureBtn);
    }

    internal static bool IsUsedUp(int remainingDraws)
    {
        if (remainingDraws >= 1) return false;
        Tip.Show("今日抽卡次数已用尽，明日再来");
        return true;
    }

    private static UPayItem? PriceOf(int ticket, int count) => USDKUtils.UPay.GetPayConfigItem(ticket, count, UDealPayReason.购买, forceMath: false);

    private static void OfferPremiumTickets(UPayItem price, int count, Action onBought)
    {
        var question = Language.Of("高级抽卡券不足，是否花费{0}钻石购买{1}张高级抽卡券?", price.priceInDiamond, price.count);
        PushPanel.Ask(question, () => Buy(price, PremiumTicket, count, () =>
        {
            Claims.Report(ProductType.充值产出, PremiumTicket, count);
            onBought();
        }));
    }

    private static void Buy(UPayItem price, int ticket, int count, Action onBought)
    {
        var costsDiamonds = price.priceInDiamond > 0;
        var currency = costsDiamonds ? UConstants.DIAMOND_ID : UConstants.COIN_ID;
        var cost = costsDiamonds ? price.priceInDiamond : price.priceInCoin;
        if (!USDKUtils.UPay.CanCharge && Store.GetItemCount(currency) < cost)
        {
            TopUp.For(currency, cost, onBought);
            return;
        }
        PayHelper.Buy(price, ticket, count, onBought);
    }
}
