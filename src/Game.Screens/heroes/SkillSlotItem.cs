namespace Game.Screens;

/// <summary>One of a hero's three skill slots: locked, empty, or with a skill that a click removes.</summary>
public sealed class SkillSlotItem : Component
{
    /// <summary>The slot that can't be emptied.</summary>
    private const int FixedSlot = 2;

    public int skillSlotId;
    public SceneObject jia;
    public SceneObject suo;
    public Image skillIcon;

    /// <summary>The skill in the slot; -1 if it is empty.</summary>
    public int skillId { get; private set; } = -1;
    public int unLockLv { get; private set; }
    public int roleLv { get; private set; }

    /// <summary>Whether the hero's rank unlocks the slot.</summary>
    public bool IsOpen => unLockLv <= roleLv;

    private static DataManager Profile => DataManager.Instance;

    public void RefreshSkillSlot()
    {
        var hero = (int)Profile.CurPlayerId;
        unLockLv = Profile.GetSkillSlotUnLockLv(hero, skillSlotId);
        roleLv = UDataSupport.Instance.GetItemLevel(Profile.GetPlayerQualityId(hero));
        var isLocked = !IsOpen || UDataSupport.Instance.GetItemCount(hero) <= 0;
        skillId = isLocked ? -1 : Profile.GetPlayerUsedSkillIdBySkillPos(hero, skillSlotId);
        suo.SetActive(isLocked);
        jia.SetActive(!isLocked && skillId == -1);
        skillIcon.Object.SetActive(skillId != -1);
        if (skillId != -1) ImageUtil.SetSprite(skillIcon, UDataManager.GetValueById<UDataItem>(skillId)?.icon ?? "");
    }

    public void OnClickToUnusedSkill()
    {
        if (!skillIcon.Object.ActiveSelf) return;
        if (skillSlotId == FixedSlot)
        {
            Tip.Show("不可卸载");
            return;
        }
        SoundManager.self.SetEffectAC(SkillPanel.Instance!.ac_skillRemove);
        Profile.PlayerUnUsedSkill((int)Profile.CurPlayerId, skillId);
        SkillPanel.Instance!.RefreshPanel();
    }
}
