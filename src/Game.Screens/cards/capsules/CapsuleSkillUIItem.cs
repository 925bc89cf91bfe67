namespace Game.Screens;

/// <summary>A row of the skill list; the selected one can be moved up and down.</summary>
public sealed class CapsuleSkillUIItem : Component
{
    public Text txt_num;
    public Image icon;
    public Text txt_Name;
    public Text txt_Level;
    public Text txt_Describ;
    public SceneObject obj_Select;
    public SceneObject obj_Up;
    public SceneObject obj_Down;

    public CapsuleLinkSkill curSkill { get; private set; }

    private int RowIndex => Transform.SiblingIndex;
    private CapsulePanel_LevelPreparePanel Panel => GetInParents<CapsulePanel_LevelPreparePanel>(withHidden: true)!;

    public void Init(CapsuleLinkSkill skill)
    {
        curSkill = skill;
        ImageUtil.SetSprite(icon, skill.icon);
        txt_Name.text = skill.name;
        txt_Level.text = Language.Of("级别{0}", skill.level);
        txt_Describ.text = skill.describe;
        CloseSelect();
        RefreshPage();
    }

    public void RefreshPage()
    {
        txt_num.text = Texts.Of(RowIndex + 1);
        obj_Up.SetActive(obj_Select.ActiveSelf && RowIndex > 0);
        obj_Down.SetActive(obj_Select.ActiveSelf && RowIndex + 1 < Panel.ListSort.Count);
    }

    public void CloseSelect()
    {
        foreach (var part in (SceneObject[])[obj_Select, obj_Up, obj_Down]) part.Hide();
    }

    public void OnclickSkill()
    {
        Panel.CloseAllSelect();
        obj_Select.Show();
        RefreshPage();
    }

    public void OnclickUp() => Move(isUp: true);

    public void OnclickDown() => Move(isUp: false);

    private void Move(bool isUp)
    {
        Transform.SiblingIndex = isUp ? RowIndex - 1 : RowIndex + 1;
        Panel.ChangePos(curSkill.id, isUp);
        Panel.RefreshAllItem();
    }
}
