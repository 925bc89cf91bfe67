namespace Game.Screens;

/// <summary>Two capsules that belong together, and the skill that they bring.</summary>
public sealed class ShowCapsuleSkill : Component
{
    public ShowItemIconAndNum[] items = [];
    public Text txt_name;
    public Text txt_describe;

    public CapsuleLinkSkill nowSkill { get; private set; }

    public void Init(CapsuleLinkSkill linkSkill)
    {
        nowSkill = linkSkill;
        txt_name.text = linkSkill.name;
        txt_describe.text = linkSkill.describe;
        foreach (var (item, id) in items.Zip(linkSkill.linkId)) item.Init(id);
    }

    public void OnClick()
    {
        var laboratory = GetInParents<LaboratoryPanel>(withHidden: true)!;
        laboratory.obj_skillInfo.Show();
        laboratory.RefreshSkillDetail(nowSkill);
    }
}
