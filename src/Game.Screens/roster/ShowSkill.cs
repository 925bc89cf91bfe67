namespace Game.Screens;

/// <summary>A skill of a hero in the roster; a tap shows its description.</summary>
public sealed class ShowSkill : Component
{
    public Image img_SkillIcon;

    public UDataItem? skillItem { get; private set; }

    public void Init(int skillId)
    {
        skillItem = UDataManager.GetValueById<UDataItem>(skillId);
        ImageUtil.SetSprite(img_SkillIcon, skillItem?.icon ?? "");
    }

    public void OnClickToShowDetail()
    {
        if (skillItem != null) RoleChangePanel.Instance!.skillDetailInfo.RefreshDetailPanel(skillItem, allowsUpgrade: false);
    }
}
