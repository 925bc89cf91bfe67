namespace Game.Screens;

/// <summary>A hero gift in seven steps, reached by the money paid since the player's first start.</summary>
public sealed class BoLanZhuoGiftPanel : UPanelBase<BoLanZhuoGiftPanel>
{
    public const float ProgressPerStep = 1f / 6;

    public ActivityItem[] activityItems = [];
    public Slider slider;

    /// <summary>Whether closing only hides this panel; otherwise it opens the lobby.</summary>
    public bool isNormalClose { get; private set; }

    private static DataManager Profile => DataManager.Instance;

    public static void Show(bool isNormal)
    {
        var panel = Open();
        panel.isNormalClose = isNormal;
        panel.Init();
    }

    public void Init()
    {
        CheckGift();
        for (var i = 0; i < activityItems.Length; i++)
        {
            activityItems[i].Init(isActivity: false, Profile.listBoLanZhuo[i]);
            activityItems[i].itemName.text = Language.Of("{0}元", Texts.Of(Profile.listBoLanZhuo[i].needMoney));
        }
        slider.Value = Profile.listBoLanZhuo.LastClaimedStep() * ProgressPerStep;
    }

    public void CheckGift()
    {
        var paidAmount = USDKUtils.UPay.TotalPay - Profile.BoLanZhuoGiftMoney;
        foreach (var step in Profile.listBoLanZhuo.FindAll(step => step is { isGet: 0, isHave: 0 } && paidAmount >= step.needMoney)) step.isHave = 1;
    }

    public void CheckValue(float progress) => slider.SlideTo(progress);

    public void OnClickShop()
    {
        HidePanelSelf();
        ShopPanel.ShowNew(static () => Show(isNormal: false));
    }

    public override void OnClose()
    {
        if (isNormalClose) HidePanelSelf();
        else GoBack(SelectRolePanel.Show);
    }
}
