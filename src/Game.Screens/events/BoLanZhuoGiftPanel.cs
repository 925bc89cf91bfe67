namespace Game.Screens;

/// <summary>A hero in seven steps of money paid since the player's first start.</summary>
public sealed class BoLanZhuoGiftPanel : UPanelBase<BoLanZhuoGiftPanel>
{
    public const float PartOfStep = 1f / 6;
    private const float SlideSeconds = 0.5f;

    public ActivityItem[] activityItems = [];
    public Slider slider;
    /// <summary>On the button that claims, or leads to the shop.</summary>
    public Text txt_next;

    /// <summary>Whatever lies below stays as it is; else the lobby comes back.</summary>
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
            activityItems[i].Init(false, Profile.listBoLanZhuo[i]);
            activityItems[i].itemName.text = Language.Of("{0}元", Texts.Of(Profile.listBoLanZhuo[i].needMoney));
        }
        slider.Value = (Profile.listBoLanZhuo.FindLast(static step => step is { isHave: >= 1, isGet: 1 })?.ActivityID ?? 0) * PartOfStep;
        ShowNext();
    }

    public void CheckGift()
    {
        var paid = USDKUtils.UPay.TotalPay - Profile.BoLanZhuoGiftMoney;
        foreach (var step in Profile.listBoLanZhuo.FindAll(step => step is { isGet: 0, isHave: 0 } && paid >= step.needMoney)) step.isHave = 1;
    }

    public void CheckValue(float count)
    {
        ShowNext();
        Tween.Value(() => slider.Value, value => slider.Value = value, count, SlideSeconds, slider).Eased(Ease.InOutQuad).Unscaled();
    }

    /// <summary>Claims what is ready; with nothing ready it leads to the shop and back.</summary>
    public void OnClickShop()
    {
        if (Array.Find(activityItems, static step => step.IsReady) is { } ready)
        {
            ready.Take();
            return;
        }
        HidePanelSelf();
        ShopPanel.ShowNew(static () => Show(false));
    }

    public override void OnClose()
    {
        if (isNormalClose) HidePanelSelf();
        else GoBack(SelectRolePanel.Show);
    }

    private void ShowNext() => txt_next.text = Array.Exists(activityItems, static step => step.IsReady) ? "领取" : "去商店";
}
