namespace Game.Data;

/// <summary>
/// Parameters that the publisher can set: event days, the hero offered for a trial, buttons of the shop. If a parameter is missing, the value
/// authored here is used.
/// </summary>
public sealed class ServerDataControl : Component
{
    /// <summary>If false, the switches of the shop ignore the parameters.</summary>
    public bool openServerData = true;
    public int randomRole = 50;
    public string? ShowGiftsbox;
    public string? UIGameResultButtonPush;
    public int PackageGameShow;
    public string ModelLevelShowRole = "4,6,8,12,15";
    public int openAllSwitch;
    public int buttonPayConfig;
    public int buttonBuyQuickUpgrade = 1;
    public int buttonBuyWing = 1;
    public int buttonRMBSmall;
    public int ShowBtUI;
    public int PackageBigButton;
    /// <summary>First and last day of an event: "20270101;20270115".</summary>
    public string? invationTime;
    public string? anniversaryTime;
    public string? newyearActivityTime;
    public string? invationUrl;
    public string? levelTryRole;

    private readonly EventDays invation = new();
    private readonly EventDays anniversary = new();
    private readonly EventDays newYear = new();

    private static ServerDataControl? current;

    public static ServerDataControl? instance => current.OrNull();

    public DateTime AnniversaryStartTime => anniversary.Read(AnniversaryDays).Start;
    public DateTime AnniversaryEndTime => anniversary.Read(AnniversaryDays).End;
    public DateTime InvationStartTime => invation.Read(() => InvationDateTime).Start;
    public DateTime InvationEndTime => invation.Read(() => InvationDateTime).End;
    public DateTime NewyearActivityStartTime => newYear.Read(NewYearDays).Start;
    public DateTime NewyearActivityEndTime => newYear.Read(NewYearDays).End;

    /// <summary>Whether today belongs to the anniversary.</summary>
    public bool isShowAnnivers
    {
        get
        {
            var today = DataManager.Instance.GetCurSeverTime().Date;
            return today >= AnniversaryStartTime && today <= AnniversaryEndTime;
        }
    }

    public static bool IsNewYear
    {
        get
        {
            if (instance is not { } events) return false;
            var today = DataManager.Instance.GetCurSeverTime().Date;
            return today >= events.NewyearActivityStartTime.Date && today <= events.NewyearActivityEndTime.Date;
        }
    }

    public string? InvationDateTime => ReadText("LmrSuperShareContronl", invationTime);
    public string? GetShareUrl => ReadText("LmrSuperShareLink", "");

    public bool IsRandomShowRole => openServerData && Dice.Int(0, 100) < ReadNumber("randomRole", randomRole);
    public string? ShowGiftsboxStr => openServerData ? ReadText("ShowGiftsbox", ShowGiftsbox) : null;
    public string? UIGameResultButtonPushStr => openServerData ? ReadText("UIGameResultButtonPush", UIGameResultButtonPush) : null;
    public bool IsPackageGameShow => openServerData && ReadNumber("PackageGameShow", PackageGameShow) == 1;
    public string? ModelLevelShowRoleStr => openServerData ? ReadText("ModelLevelShowRole", ModelLevelShowRole) : null;
    public bool OpenAllSwitch => openServerData && ReadNumber("openAllSwitch", openAllSwitch) == 1;
    public int SpecialTextType => openServerData ? ReadNumber("buttonPayConfig", buttonPayConfig) : 0;
    public bool IsBuyQuickUpgrade => !openServerData || ReadNumber("buttonBuyQuickUpgrade", buttonBuyQuickUpgrade) == 1;
    public bool IsBuyWing => !openServerData || ReadNumber("buttonBuyWing", buttonBuyWing) == 1;
    public bool IsRMBSmall => openServerData && ReadNumber("buttonRMBSmall", buttonRMBSmall) == 1;
    public int ShowSpecialTextType => openServerData ? ReadNumber("ShowBtUI", ShowBtUI) : 0;

    /// <summary>The hero to offer for a trial in a level, -1 for the level's own.</summary>
    public int CurLevelTryRole(int curLevel) => ReadNumber($"levelTryRole{curLevel + 1}", -1);

    protected override void OnCreated()
    {
        current = this;
        Object.SurviveSceneLoads();
    }

    private string? AnniversaryDays() => ReadText("Anniversary", anniversaryTime);
    private string? NewYearDays() => ReadText("LmrNewyearActivityTime", newyearActivityTime);

    private static int ReadNumber(string key, int defaultValue) => USDKUtils.UServerData.GetServerParamI(key, defaultValue);
    /// <summary>An empty parameter also replaces the authored value, and so can end an event.</summary>
    private static string? ReadText(string key, string? defaultValue) => USDKUtils.UServerData.GetServerParamS(key, defaultValue!);
}
