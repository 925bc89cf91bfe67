namespace Game.Screens;

/// <summary>The list from which a hero is chosen for the slot that is shown.</summary>
public sealed partial class LevelPreparePanel : IHeroChoice
{
    private const float MinOpenSeconds = 0.5f;
    private const float OpenDelaySeconds = 0.2f;
    private const float ScrollStep = 0.2f;

    public SceneObject obj_ChangeRolePanel;
    public ScrollView scroview;
    public Transform itemParent;
    public UIRoleHeadIconItem item;

    public List<UIRoleHeadIconItem> itemLst { get; } = [];
    /// <summary>False just after the list was opened, so that the same press doesn't close it again.</summary>
    public bool canCloseChangeRole { get; private set; }
    ScrollView IHeroChoice.List => scroview;

    public void OnClickToChangeRole()
    {
        canCloseChangeRole = false;
        obj_ChangeRolePanel.Show();
        UIRoleHeadIconItem.ShowAll(item, itemParent, itemLst);
        Tool.RunDelayed(this, SetCanCloseChangeRole, MinOpenSeconds, isIgnoreTimeScale: false);
    }

    public void DelyShowChangeRole() => Tool.RunDelayed(this, OnClickToChangeRole, OpenDelaySeconds, isIgnoreTimeScale: false);

    public void SetCanCloseChangeRole() => canCloseChangeRole = true;

    public void OnClickToHideChangeRolePanel()
    {
        if (!canCloseChangeRole) return;
        canCloseChangeRole = false;
        obj_ChangeRolePanel.Hide();
    }

    public void OnClickNext() => scroview.HorizontalPosition = MathF.Min(scroview.HorizontalPosition + ScrollStep, 1);

    public void OnClickPre() => scroview.HorizontalPosition = MathF.Max(scroview.HorizontalPosition - ScrollStep, 0);

    public void SelectHero(int hero)
    {
        heroInfo.SaveCurRole();
        RefreshPanel();
        // The color of the recommended power depends on the team's power.
        obj_HeroPanel.Get<LevelInfo_LevelPreparePanel>()!.Refresh();
    }

    private void ClearPicker()
    {
        itemLst.Clear();
        UDataSupport.Instance.DeleteAllChildren(itemParent);
    }
}
