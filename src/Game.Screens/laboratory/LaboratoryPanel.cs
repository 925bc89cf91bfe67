namespace Game.Screens;

using static DataManagerExternal;

/// <summary>The laboratory: makes capsules, and sends heroes to trials that run in the background.</summary>
public sealed partial class LaboratoryPanel : UPanelBase<LaboratoryPanel>
{
    public SceneObject obj_capsule;
    public SceneObject obj_Gene;
    /// <summary>The two looks of each tab, that of the open page first.</summary>
    public SceneObject[] obj_CapsuleBtns = [];
    public SceneObject[] obj_GeneBtns = [];
    public SceneObject obj_CapsuleRedPoint;
    public SceneObject obj_YinZiRedPoint;
    public SceneObject obj_GetBtn;
    public SceneObject obj_Close;
    public GuideInfo guideTrans;

    public Action? callBack { get; private set; }

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    public static void Show(Action? callBack)
    {
        var screen = Open();
        screen.Init();
        screen.callBack = callBack;
    }

    public void Init()
    {
        OnCloseChooseRole();
        CheckItem();
        RefreshPanel();
        // The trials have a ground of their own. Until it is loaded, the lobby would be seen behind them.
        StartRoutine(ImageUtil.PreloadPictures(obj_Gene.GetAllInChildren<Image>(withHidden: true).Select(static image => image.sprite)));
        if (Profile.savePassChapterI == FeatureUnlocks.GenesStage && Profile.guideGene == GeneTutorial.OpenTrials)
        {
            Profile.guideGene = GeneTutorial.OpenHeroes;
            OnClickGene();
        }
        if (Profile.savePassChapterI == ElementTutorial.Stage && Profile.guideElement == ElementTutorial.MakeCapsule) ShowMakingTutorial();
    }

    public void RefreshPanel()
    {
        ShowPage(isCapsules: true);
        RefreshCapsule();
        obj_YinZiRedPoint.SetActive(Profile.CheckYinZiCollection());
        obj_CapsuleRedPoint.SetActive(capsuleItems.Exists(static item => item.obj_redPoint is { ActiveSelf: true }));
    }

    public void OnClickCapsule()
    {
        if (obj_capsule.ActiveSelf) return;
        ShowPage(isCapsules: true);
        RefreshCapsule();
    }

    public void OnClickGene()
    {
        if (obj_Gene.ActiveSelf) return;
        ShowPage(isCapsules: false);
        RefreshGene();
    }

    public override void OnClose()
    {
        if (obj_ShowRole.ActiveSelf)
        {
            OnCloseChooseRole();
        }
        else if (obj_skillInfo.ActiveSelf)
        {
            OnClickCloseSkill();
        }
        else
        {
            var returnCallback = callBack;
            callBack = null;
            GoBack(returnCallback);
        }
    }

    public override void OnReturn()
    {
        if (obj_Gene.ActiveSelf) RefreshGene();
        else RefreshPanel();
    }

    /// <summary>Shows the next hint of the tutorial at an object.</summary>
    public void ShowHint(SceneObject target, string message, Action onLearned)
    {
        guideTrans.tf_guideTarget = target.Transform;
        guideTrans.guideMessage = message;
        Hint.Show(guideTrans, onLearned);
    }

    protected override void _OnEnable()
    {
        UPanelManager.Instance!.HidePanel<CurrencyPanel>();
        SoundManager.self.SetPlayloopAC(Sounds.Clip("lab.air"));
    }

    protected override void _OnDisable()
    {
        SoundManager.self.SetLoopAudioStop();
        ClearChooser();
    }

    private void ShowPage(bool isCapsules)
    {
        obj_capsule.SetActive(isCapsules);
        obj_Gene.SetActive(!isCapsules);
        for (var i = 0; i < obj_CapsuleBtns.Length; i++)
        {
            var isOpenLook = i == 0;
            obj_CapsuleBtns[i].SetActive(isCapsules == isOpenLook);
            obj_GeneBtns[i].SetActive(isCapsules != isOpenLook);
        }
    }
}
