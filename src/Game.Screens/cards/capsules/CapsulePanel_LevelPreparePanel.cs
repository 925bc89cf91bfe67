namespace Game.Screens;

/// <summary>The skills that a hero has from links between capsules, in the order in which the fight offers them.</summary>
public sealed class CapsulePanel_LevelPreparePanel : Component
{
    public Transform trans_Parent;
    public CapsuleSkillUIItem Item;
    public SceneObject obj_empty;

    public List<CapsuleSkillUIItem> listItem { get; } = [];
    public List<CapsuleLinkSkill> list { get; private set; } = [];
    /// <summary>The ids of the links in the order that is saved.</summary>
    public List<int> ListSort { get; private set; } = [];

    private static DataManager Profile => DataManager.Instance;
    private static int HeroId => (int)Profile.CurPlayerId;

    /// <summary>Shows the skills of the current hero, or with <paramref name="usesTeamSlot"/> those of the hero in the selected team slot.</summary>
    public void RefreshPanel(bool usesTeamSlot)
    {
        var hero = usesTeamSlot ? Profile.GetSelectRoleTeamIds()[Profile.curPlayerIndex].roleId : HeroId;
        list = Profile.GetCapsuleLinkSkill(hero, null);
        ListSort = list.ConvertAll(static skill => skill.id);
        listItem.Fill(Item, trans_Parent, list, static (row, skill) => row.Init(skill));
        obj_empty.SetActive(list.Count == 0);
    }

    public void ChangePos(int id, bool isUp)
    {
        var oldIndex = ListSort.LastIndexOf(id);
        var newIndex = isUp ? oldIndex - 1 : oldIndex + 1;
        (ListSort[oldIndex], ListSort[newIndex]) = (ListSort[newIndex], ListSort[oldIndex]);
        (listItem[oldIndex], listItem[newIndex]) = (listItem[newIndex], listItem[oldIndex]);
        Profile.SaveCapsuleLinkSkill(HeroId, ListSort);
        list = Profile.GetCapsuleLinkSkill(HeroId, null);
    }

    /// <summary>Restores the default order.</summary>
    public void ClearLinkSave() => Profile.SaveCapsuleLinkSkill(HeroId, []);

    public void CloseAllSelect()
    {
        foreach (var item in listItem) item.CloseSelect();
    }

    public void RefreshAllItem()
    {
        foreach (var item in listItem) item.RefreshPage();
    }

    protected override void OnEnabled() => RefreshPanel(usesTeamSlot: false);
}
