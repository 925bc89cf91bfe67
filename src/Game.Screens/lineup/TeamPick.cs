namespace Game.Screens;

/// <summary>The line-up on the screens of the modes: two slots, and the list of heroes to fill them from.</summary>
public sealed class TeamPick : Component, IHeroChoice
{
    private const float ScrollStep = 0.2f;

    /// <summary>The second slot is hidden while the player has only one hero.</summary>
    public TeamPlace[] selectRoleSprites = [];
    /// <summary>Shows only the first slot. The hero who was there moves to the second one.</summary>
    public bool single;
    public SceneObject obj_ChangeRolePanel;
    public ScrollView scroview;
    public Transform itemParent;
    public UIRoleHeadIconItem item;
    /// <summary>A full picture of the first hero, on screens that have room for it.</summary>
    public Image? leader;

    /// <summary>The slot that is being filled.</summary>
    public int index { get; private set; }
    public List<UIRoleHeadIconItem> itemLst { get; } = [];
    /// <summary>Called when a hero was chosen.</summary>
    public Action? onHeroSelected { get; set; }

    private static DataManager Profile => DataManager.Instance;

    protected override void OnEnabled()
    {
        SelectSlot(0);
        itemLst.Clear();
        UDataSupport.Instance.DeleteAllChildren(itemParent);
        RefreshCurHeroInfo();
    }

    protected override void OnDisabled()
    {
        LineUp.RemoveEmptySlots();
        SelectSlot(0);
    }

    public void RefreshCurHeroInfo()
    {
        obj_ChangeRolePanel.Hide();
        var team = Profile.GetSelectRoleTeamIds();
        LineUp.Show(selectRoleSprites, index);
        if (single) selectRoleSprites[1].Object.Hide();
        if (leader != null) ImageUtil.SetSprite(leader, PictureNames.Figure(team[0].roleId));
    }

    public void OnclickSelectRole(int i)
    {
        if (i != index && Profile.CheckAllRoleCount(2))
        {
            if (i == 1) LineUp.AddSecondSlot();
            SelectSlot(i);
            RefreshCurHeroInfo();
        }
        OnClickToChangeRole();
    }

    public void OnClickToChangeRole()
    {
        obj_ChangeRolePanel.Show();
        UIRoleHeadIconItem.ShowAll(item, itemParent, itemLst);
    }

    public void OnClickToHideChangeRolePanel() => obj_ChangeRolePanel.Hide();

    /// <summary>Closes the hero list. Returns false if it wasn't open.</summary>
    public bool CloseList()
    {
        var isOpen = obj_ChangeRolePanel.ActiveSelf;
        obj_ChangeRolePanel.Hide();
        return isOpen;
    }

    public void OnClickNext() => scroview.HorizontalPosition = MathF.Min(scroview.HorizontalPosition + ScrollStep, 1);
    public void OnClickPre() => scroview.HorizontalPosition = MathF.Max(scroview.HorizontalPosition - ScrollStep, 0);

    ScrollView IHeroChoice.List => scroview;

    public void SelectHero(int hero)
    {
        SaveCurRole();
        RefreshCurHeroInfo();
        onHeroSelected?.Invoke();
    }

    public void SaveCurRole()
    {
        var hero = (int)Profile.CurPlayerId;
        var slot = single ? LineUp.SetFirstHero(hero) : LineUp.SetHero(hero, index);
        LineUp.IsPickTaught = true;
        SelectSlot(slot);
    }

    private void SelectSlot(int slot)
    {
        index = slot;
        Profile.curPlayerIndex = slot;
        var hero = Profile.GetSelectRoleTeamIds().ElementAtOrDefault(slot)?.roleId ?? 0;
        if (hero > 0) Profile.curPlayerI = Profile.GetPlayerIndex(hero);
    }
}
