namespace Game.Screens;

/// <summary>An attempt to upgrade a slot. It is decided and paid at once; the spinning ring and the hammer only show the result.</summary>
public sealed partial class DevicesPanelNew
{
    private const int Iron = (int)ItemIdEnum.精铁石;
    private const int IronForTheFirstStep = 20;
    private const float SpinSeconds = 0.9f;
    private const float BlowSeconds = 0.3f;

    public UIRect gaugeMarks;
    public UIRect hammer;
    public Image hit;
    public Image miss;

    private bool isStriking;
    private Action? reveal;

    /// <summary>Starts an attempt. Pressing again while the ring spins shows the result at once.</summary>
    public void OnClickToUpPower()
    {
        if (isStriking)
        {
            Reveal();
            return;
        }
        if (!obj_upPowerBtn.ActiveSelf || payItem is not { } price) return;
        if (Missing.Of(Blessing.Needs(price)) is { } need)
        {
            Shortfall.Settle(this, need, OnClickToUpPower);
            return;
        }
        isStriking = true;
        if (Blessing.Draw(curDevicePosId)) Upgrade(price);
        else
        {
            Blessing.Fail(curDevicePosId, price);
            Spin(TellFailure);
        }
    }

    protected override void _OnDisable()
    {
        Tween.KillAll(gaugeMarks);
        isStriking = false;
        reveal = null;
    }

    private void Upgrade(UPayItem price)
    {
        var (slot, level, isSure) = (curDevicePosId, Store.GetItemLevel(curDevicePosId) + 1, Blessing.IsFull);
        USDKUtils.UPay.Upgrade(price, slot, level, USDKUtils.UCommon.TopChargePageId, (result, _, _) =>
        {
            if (result.code != UPayResultCode.计费成功)
            {
                isStriking = false;
                return;
            }
            if (isSure) Blessing.Spend();
            Profile.SendLog(UDealPayReason.升级, price, slot, level, level);
            Profile.CountMission(MissionEveryDay.装备强化);
            Spin(TellSuccess);
        }, true);
    }

    private void Spin(Action tell)
    {
        reveal = tell;
        SoundManager.Play("device.spin");
        gaugeMarks.LocalAngles = default;
        Tween.Value(() => 0, turned => gaugeMarks.LocalAngles = new(0, 0, -360 * turned), 1, SpinSeconds, gaugeMarks).Eased(Ease.InOutQuad).Unscaled()
            .OnDone(Reveal);
    }

    private void Reveal()
    {
        if (!isStriking) return;
        Tween.KillAll(gaugeMarks);
        gaugeMarks.LocalAngles = default;
        isStriking = false;
        var tell = reveal;
        reveal = null;
        tell?.Invoke();
    }

    private void TellFailure()
    {
        Strike(miss, "device.thud");
        Tip.Show("强化失败");
        ShowPowerUpDeviceDetailInfoNew();
    }

    private void TellSuccess()
    {
        Strike(hit, "device.hammer");
        Tip.Show("强化成功", "");
        foreach (var row in EquipItems) row.RefreshPowerLv();
        ShowPowerUpDeviceDetailInfoNew();
        ShowFigurePanel.ShowFightValue(playerId, 0);
        if (Profile.guideHeroUpLv == HeroTutorial.UpgradeSlot && Profile.savePassChapterI == HeroTutorial.SlotStage)
        {
            Hint.Show(guideBack, () => Profile.guideHeroUpLv = HeroTutorial.AwaitBetterDevice);
        }
    }

    /// <summary>Swings the hammer, and shows light or dust where it lands.</summary>
    private void Strike(Image burst, string sound)
    {
        SoundManager.Play(sound);
        hammer.Object.Show();
        hammer.LocalAngles = new(0, 0, -50);
        Tween.KillAll(hammer);
        Tween.LocalRotation(hammer, new(0, 0, 40), BlowSeconds / 3).Eased(Ease.InQuad).Unscaled()
            .OnDone(() => Tween.LocalRotation(hammer, new(0, 0, 40), BlowSeconds).Unscaled().OnDone(hammer.Object.Hide));
        burst.Object.Show();
        Tween.KillAll(burst);
        burst.Transform.LocalScale = new(0.4f);
        burst.color = Color.White;
        Tween.Value(() => 0, grown =>
        {
            burst.Transform.LocalScale = new(0.4f + 0.8f * grown);
            burst.color = Color.White.WithAlpha(1 - grown * grown);
        }, 1, 2 * BlowSeconds, burst).Delayed(BlowSeconds / 3).Unscaled().OnDone(burst.Object.Hide);
    }

    /// <summary>Gives the player the iron for the first upgrade. The tutorial moves on at once, so that this happens only once.</summary>
    private void GuideToFirstStep()
    {
        Profile.guideHeroUpLv = HeroTutorial.UpgradeSlot;
        Store.AddItemCount(Iron, IronForTheFirstStep);
        GetNewPanel.Show((RewardAttr[])[new(Iron, IronForTheFirstStep)], () => Hint.Show(guideDeviceUp));
    }
}
