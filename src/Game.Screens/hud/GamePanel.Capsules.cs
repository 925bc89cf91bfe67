namespace Game.Screens;

/// <summary>The skills that linked capsules give a hero: each is used once in a battle, one after the other.</summary>
public sealed partial class GamePanel
{
    private const float FillPerCapsule = 0.33f;

    public SceneObject obj_capsule;
    public Image img_capsule;
    public Image img_capsuleFill;
    public Image img_capsuleCDMask;
    /// <summary>The cut-in of two merging capsules; see <see cref="CapsuleRonghe"/>.</summary>
    public SceneObject obj_capsuleMotion;
    public SceneObject buffItem;
    public Transform trans_buffParent;

    public List<CapsuleLinkSkill> capsuleSkills = [];
    public int capsuleSkillIndex;
    /// <summary>How many capsule skills each hero has used.</summary>
    public Dictionary<int, int> roleCapsuleIndex = [];
    public SceneObject? go_capsuleMotion;
    /// <summary>The duration of the last skill that was used.</summary>
    public float capsuleCD;

    private static int HeroId => (int)DataManager.Instance.CurPlayerId;

    /// <summary>Resets the used skills at the start of a battle.</summary>
    public void InitCapsuleSkill()
    {
        roleCapsuleIndex.Clear();
        foreach (var member in DataManager.Instance.GetSelectRoleTeamIds()) roleCapsuleIndex[member.roleId] = 0;
        CheckCapuleSkill();
    }

    /// <summary>Shows the skills of the current hero, continuing after those already used.</summary>
    public void CheckCapuleSkill()
    {
        capsuleSkillIndex = roleCapsuleIndex.GetValueOrDefault(HeroId);
        capsuleSkills = DataManager.Instance.GetCapsuleLinkSkill(HeroId, null);
        img_capsuleCDMask.Object.Hide();
        ShowNextCapsule();
    }

    public void RemoveAllCapsuleAttr() => UDataSupport.Instance.DeleteAllChildren(trans_buffParent);

    public void OnClickCapsuleSkill()
    {
        if (img_capsuleCDMask.Object.ActiveSelf || go_capsuleMotion is { ActiveSelf: true }) return;
        if (capsuleSkillIndex >= capsuleSkills.Count) return;
        if (Fight is not { } fight || !fight.CheckGameNomalState() || !fight.CanSetSkill()) return;
        SoundManager.self.SetEffectAC(SoundManager.self.capsuleSkillSound);
        var skill = capsuleSkills[capsuleSkillIndex];
        fight.SetCapsuleSkill(skill.id, skill.level);
        ShowBuff(skill);
        capsuleSkillIndex++;
        roleCapsuleIndex[HeroId] = capsuleSkillIndex;
        ShowFusion(skill);
        ShowNextCapsule();
    }

    private void ShowBuff(CapsuleLinkSkill skill)
    {
        var buff = buffItem.Copy(trans_buffParent);
        buff.Show();
        capsuleCD = ConfigData.Instance.capsuleLinkConfigData[skill.id][skill.level].duration;
        buff.Get<CapsuleBuffItem>()!.Init(skill, capsuleCD);
    }

    /// <summary>Shows the cut-in, which pauses the battle until it ends.</summary>
    private void ShowFusion(CapsuleLinkSkill skill)
    {
        go_capsuleMotion?.Destroy();
        go_capsuleMotion = obj_capsuleMotion.Copy(Transform);
        go_capsuleMotion.Get<CapsuleRonghe>()!.Init(skill);
        go_capsuleMotion.Show();
    }

    private void ShowNextCapsule()
    {
        img_capsuleFill.fillAmount = (capsuleSkills.Count - capsuleSkillIndex) * FillPerCapsule;
        obj_capsule.SetActive(capsuleSkillIndex < capsuleSkills.Count);
        if (obj_capsule.ActiveSelf) ImageUtil.SetSprite(img_capsule, capsuleSkills[capsuleSkillIndex].icon);
    }
}
