namespace Game.Screens;

/// <summary>The start button, and what happens when energy is missing.</summary>
public sealed partial class TrialItem
{
    public Image img_start;

    /// <summary>Makes the button gold for the next trial to start, and pale if the trial can't start yet.</summary>
    public void ShowStart(bool isNext)
    {
        obj_trialBtn.Show(isNext);
        ImageUtil.SetSprite(img_start, CanStart ? "button_blue" : "button_off");
    }

    /// <summary>Sells energy where money can be charged; otherwise tells how long it takes to regenerate.</summary>
    private void OfferEnergy()
    {
        if (!USDKUtils.UPay.CanCharge)
        {
            Tip.Show(Language.Of("精力不够，再歇{0}分钟", LevelGoalManager.Instance!.MinutesToTrialEnergy(useEnergy)));
            return;
        }
        if (Profile.todayEnergyTime <= 0)
        {
            Tip.Show("今日补充精力次数已用完");
            return;
        }
        if (USDKUtils.UPay.GetPayConfigItem(EnergyItemId, 100, UDealPayReason.购买, forceMath: false) is not { } price) return;
        PushPanel.Offer(Language.Of("是否花费{0}元补充精力？", price.priceInRMB), "购买", () =>
            PayHelper.Buy(price, EnergyItemId, price.count, () =>
            {
                Profile.todayEnergyTime--;
                Claims.Report(ProductType.充值产出, EnergyItemId, 100);
                OnClickTrial();
            }));
    }
}
