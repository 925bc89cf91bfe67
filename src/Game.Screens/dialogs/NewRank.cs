namespace Game.Screens;

/// <summary>The new rank of a hero, beside the previous one, and the skill that it unlocks.</summary>
public sealed class NewRank : Component
{
    public Image img_before;
    public Image img_now;
    public SceneObject obj_skill;
    public Image img_skill;
    public Text txt_skill;

    public void Show(int heroId)
    {
        Object.Show();
        var rank = (int)UDataSupport.Instance.GetPlayerQuality(heroId);
        ImageUtil.SetSprite(img_before, DataManager.player_DCBAS_Big + (PlayerQuality)Math.Max(rank - 1, 1));
        ImageUtil.SetSprite(img_now, DataManager.player_DCBAS_Big + (PlayerQuality)rank);
        var unlockedSkill = SkillTraining.SkillsOf(heroId).Select(UDataManager.GetValueById<UDataItem>)
            .FirstOrDefault(skill => skill?.unLockLevel == rank);
        obj_skill.SetActive(unlockedSkill != null);
        if (unlockedSkill == null) return;
        ImageUtil.SetSprite(img_skill, unlockedSkill.icon);
        txt_skill.text = unlockedSkill.name;
    }
}
