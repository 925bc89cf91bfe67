namespace Game.Screens;

/// <summary>The choice of the hero for the duel. It can't be changed during a run.</summary>
public sealed partial class PVPJueDouPanel : IHeroChoice
{
    private const float OpenDelaySeconds = 0.2f;
    private const float MinOpenSeconds = 0.5f;

    public SceneObject obj_ChangeRolePanel;
    public Transform itemParent;
    public UIRoleHeadIconItem item;

    public List<UIRoleHeadIconItem> itemLst { get; } = [];
    public bool canCloseChangeRole { get; private set; }

    ScrollView? IHeroChoice.List => null;

    public void DelyShowChangeRole() => CallLater(nameof(OnClickToChangeRole), OpenDelaySeconds);

    public void OnClickToChangeRole()
    {
        canCloseChangeRole = false;
        obj_ChangeRolePanel.Show();
        UIRoleHeadIconItem.ShowAll(item, itemParent, itemLst);
        CallLater(nameof(SetCanCloseChangeRole), MinOpenSeconds);
    }

    public void SetCanCloseChangeRole() => canCloseChangeRole = true;

    public void OnClickToHideChangeRolePanel()
    {
        if (!canCloseChangeRole) return;
        canCloseChangeRole = false;
        obj_ChangeRolePanel.Hide();
    }

    public bool IsSelected(int hero) => hero == Profile.PVPJueDouPlayerID;

    public bool IsInOtherSlot(int hero) => false;

    public void SelectHero(int hero)
    {
        // The list may still be open after the run has begun.
        if (Profile.PVPJueBoolStar == 0) Profile.PVPJueDouPlayerID = hero;
        Init();
    }
}
