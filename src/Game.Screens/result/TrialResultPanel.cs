namespace Game.Screens;

/// <summary>The result of a battle outside the story: its rewards, or ways to get stronger after a defeat.</summary>
public abstract class TrialResultPanel<T> : UPanelBase<T> where T : TrialResultPanel<T>
{
    public ResultStage stage;
    public SceneObject obj_success;
    public StrongerItem[] items = [];
    public SoundClip? ac_success;

    public bool isSuccess { get; private set; }

    protected static DataManager Profile => DataManager.Instance;

    public static void Show(bool isSuccess)
    {
        var panel = Open();
        panel.isSuccess = isSuccess;
        panel.Init();
    }

    public abstract void Init();

    public void RefreshItems()
    {
        foreach (var item in items) item.Refresh();
    }

    protected override void _OnEnable() => this.Listen(ItemUpgradeEvent.ITEM_UPGRADE_EVENT, RefreshItems);

    protected void ShowOutcome(SceneObject defeatObject, SoundClip? defeatSound)
    {
        SoundManager.self.SetEffectAC(isSuccess ? ac_success : defeatSound);
        stage.Show(isSuccess);
        obj_success.SetActive(isSuccess);
        defeatObject.SetActive(!isSuccess);
        if (!isSuccess) RefreshItems();
    }
}
