namespace Game.Screens;

/// <summary>An attempt to upgrade a slot. It is decided and paid at once; the spinning ring and the hammer only show the result.</summary>
public sealed partial class DevicesPanelNew
{
    private const int IronId = (int)ItemIdEnum.精铁石;
    private const int FirstUpgradeIron = 20;
    private const float SpinSeconds = 0.9f;
    private const float HammerSeconds = 0.3f;

    public UIRect gaugeMarks;
    public UIRect hammer;
    public Image hit;
    public Image miss;

    private bool isAttempting;
    private Action? pendingResult;

    /// <summary>Starts an attempt. Pressing again while the ring spins shows the result at once.</summary>
    public void OnClickToUpPower()
    {
        if (isAttempting)
        {
            FinishAttempt();
            return;
        }
        if (!obj_upPowerBtn.ActiveSelf || payItem is not { } price) return;
        if (MissingMaterial.Of(Blessing.CostsOf(price)) is { } missingItem)
        {
            Shortfall.Resolve(this, missingItem, OnClickToUpPower);
            return;
        }
        isAttempting = true;
        if (Blessing.Draw(curDevicePosId))
        {
            Upgrade(price);
        }
        else
        {
            Blessing.Fail(curDevicePosId, price);
            SpinRing(ShowFailure);
        }
    }

    protected override void _OnDisable()
    {
        Tween.KillAll(gaugeMarks);
        isAttempting = false;
        pendingResult = null;
    }

    private void Upgrade(UPayItem price)
    {
        var slot = curDevicePosId;
        var level = Store.GetItemLevel(curDevicePosId) + 1;
        var isGuaranteed = Blessing.IsFull;
        USDKUtils.UPay.Upgrade(price, slot, level, USDKUtils.UCommon.TopChargePageId, (result, _, _) =>
        {
            if (result.code != UPayResultCode.计费成功)
            {
                isAttempting = false;
                return;
            }
            if (isGuaranteed) Blessing.Spend();
            Profile.SendLog(UDealPayReason.升级, price, slot, level, level);
            Profile.CountMission(MissionEveryDay.装备强化);
            SpinRing(ShowSuccess);
        }, callChargeWhenCoinOrDiamondNotEnough: true);
    }

    private void SpinRing(Action showResult)
    {
        pendingResult = showResult;
        SoundManager.Play("device.spin");
        gaugeMarks.LocalAngles = default;
        Tween.Value(() => 0, progress => gaugeMarks.LocalAngles = new(0, 0, -360 * progress), 1, SpinSeconds, gaugeMarks)
            .Eased(Ease.InOutQuad).Unscaled().OnDone(FinishAttempt);
    }

    private void FinishAttempt()
    {
        if (!isAttempting) return;
        Tween.KillAll(gaugeMarks);
        gaugeMarks.LocalAngles = default;
        isAttempting = false;
        var showResult = pendingResult;
        pendingResult = null;
        showResult?.Invoke();
    }

    private void ShowFailure()
    {
        SwingHammer(miss, "device.thud");
        Tip.Show("强化失败");
        ShowPowerUpDeviceDetailInfoNew();
    }

    private void ShowSuccess()
    {
        SwingHammer(hit, "device.hammer");
        Tip.Show("强化成功", "");
        foreach (var row in EquipItems) row.RefreshPowerLv();
        ShowPowerUpDeviceDetailInfoNew();
        ShowFigurePanel.ShowFightValue(playerId, prePower: 0);
        if (Profile.guideHeroUpLv == HeroTutorial.UpgradeSlot && Profile.savePassChapterI == HeroTutorial.SlotStage)
        {
            Hint.Show(guideBack, () => Profile.guideHeroUpLv = HeroTutorial.AwaitBetterDevice);
        }
    }

    /// <summary>Swings the hammer, and shows light or dust where it lands.</summary>
    private void SwingHammer(Image effect, string sound)
    {
        SoundManager.Play(sound);
        hammer.Object.Show();
        hammer.LocalAngles = new(0, 0, -50);
        Tween.KillAll(hammer);
        // The second tween only keeps the hammer down for a moment.
        Tween.LocalRotation(hammer, new(0, 0, 40), HammerSeconds / 3).Eased(Ease.InQuad).Unscaled()
            .OnDone(() => Tween.LocalRotation(hammer, new(0, 0, 40), HammerSeconds).Unscaled().OnDone(hammer.Object.Hide));
        effect.Object.Show();
        Tween.KillAll(effect);
        effect.Transform.LocalScale = new(0.4f);
        effect.color = Color.White;
        Tween.Value(() => 0, progress =>
        {
            effect.Transform.LocalScale = new(0.4f + 0.8f * progress);
            effect.color = Color.White.WithAlpha(1 - progress * progress);
        }, 1, 2 * HammerSeconds, effect).Delayed(HammerSeconds / 3).Unscaled().OnDone(effect.Object.Hide);
    }

    /// <summary>Gives the player the iron for the first upgrade. The tutorial moves on at once, so that this happens only once.</summary>
    private void GuideToFirstStep()
    {
        Profile.guideHeroUpLv = HeroTutorial.UpgradeSlot;
        Store.AddItemCount(IronId, FirstUpgradeIron);
        GetNewPanel.Show((RewardAttr[])[new(IronId, FirstUpgradeIron)], () => Hint.Show(guideDeviceUp));
    }
}
