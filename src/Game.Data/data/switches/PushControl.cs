namespace Game.Data;

/// <summary>
/// Switches for testing the gift offers without the publisher's parameters. If <see cref="openAllSwitch"/> is 1, it overrides the others.
/// </summary>
public sealed class PushControl : Component
{
    public int openAllSwitch;
    public int buttonPayConfig;
    public int buttonBuyQuickUpgrade;
    public int buttonBuyWing;
    public int buttonRMBSmall;
    public int ShowBtUI;
    public int PackageBigButton;
    public int isShowEndBuy;
    /// <summary>Offers the gifts of <see cref="giftKeys"/> instead of the publisher's.</summary>
    public bool testGift;
    public int btnFontSize;
    public string giftKeys = "";

    private static PushControl? instance;

    public static PushControl? Instance => instance.OrNull();

    public int GetAllSwitchValue() => openAllSwitch;
    public int GetButtonPayConfigValue() => openAllSwitch == 1 ? 1 : buttonPayConfig;
    public int GetButtonBuyQuickUpGradeValue() => openAllSwitch == 1 ? 0 : buttonBuyQuickUpgrade;
    public int GetButtonBuyWingValue() => openAllSwitch == 1 ? 0 : buttonBuyWing;
    public int GetbuttonRMBSmallValue() => openAllSwitch == 1 ? 1 : buttonRMBSmall;
    public int GetShowBtUIValue() => openAllSwitch == 1 ? 2 : ShowBtUI;
    public int GetPackageBigButtonValue() => openAllSwitch == 1 ? 1 : PackageBigButton;
    public int GetIsShowEndBuy() => openAllSwitch == 1 ? 1 : isShowEndBuy;

    protected override void OnCreated()
    {
        instance = this;
        Object.SurviveSceneLoads();
    }
}
