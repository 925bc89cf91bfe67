namespace Game.Screens;

/// <summary>The three entrances of the expeditions, each with a view of its area.</summary>
public sealed class ExpeditionPanel : UPanelBase<ExpeditionPanel>
{
    internal const int GuidedStage = 9;

    public ExpeditionPanelItem[] entrances = [];
    public SceneObject obj_boxItem;
    public RewardItem[] boxRewardItem = [];
    public GuideInfo guideSelectEntrance;

    public Action? callBack { get; private set; }

    private static DataManager Profile => DataManager.Instance;

    internal static bool IsGuided => Profile.savePassChapterI == GuidedStage && Profile.guideExpeditioniLevel == ModeTutorial.Start;

    public static void Show(Action? callBack)
    {
        var screen = Open();
        if (callBack != null) screen.callBack = callBack;
        screen.RefreshPanel();
    }

    public void Init() => RefreshPanel();

    public void RefreshPanel()
    {
        CurrencyPanel.Show();
        obj_boxItem.Hide();
        ShowEntrances();
        if (IsGuided) Hint.Show(guideSelectEntrance);
        if (!UPanelManager.Instance!.IsOpen(nameof(GuidePanel))) ShowGiftBox.Instance!.beShowGiftBox(GiftBoxPathEnum.Path_ExpeditionPanel);
    }

    /// <summary>Brings the first finished expedition to the front.</summary>
    public void BringFinishedToFront()
    {
        var firstFinished = Array.Find(entrances, static entrance => entrance.IsFinished);
        foreach (var entrance in entrances) entrance.ShowInFront(entrance == firstFinished);
    }

    public void ShowBoxReward(ExpeditionBoxAttr boxAttr)
    {
        obj_boxItem.Show();
        boxRewardItem.ShowAll(boxAttr.boxRewards);
    }

    public void OnClickCloseBox() => obj_boxItem.Hide();

    public override void OnClose()
    {
        if (obj_boxItem.ActiveSelf)
        {
            obj_boxItem.Hide();
            return;
        }
        var returnCallback = callBack;
        callBack = null;
        GoBack(returnCallback);
    }

    public override void OnReturn() => RefreshPanel();

    protected override void _OnEnable()
    {
        SoundManager.self.SetPlayloopAC(Sounds.Clip("journey.wind"));
        StartRoutine(Midnight.Watch(ShowEntrances));
    }

    protected override void _OnDisable() => SoundManager.self.SetLoopAudioStop();

    private void ShowEntrances()
    {
        foreach (var entrance in entrances) entrance.Init();
        BringFinishedToFront();
    }
}
