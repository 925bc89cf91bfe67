namespace Game.Screens;

/// <summary>The hero's skills, and the skill points that upgrade them.</summary>
public sealed partial class LumaronUpgradePanel
{
    public SkillItem[] skillItems = [];
    /// <summary>The next skill that a higher rank will unlock.</summary>
    public Image skillImg;
    public Text txt_skillName;
    public SkillDetailInfo skillDetailInfo;
    /// <summary>How much essence and how many skill points the player has.</summary>
    public Text txt_jingpo;
    public Text txt_jineng;
    public SceneObject btn_skills;
    public SceneObject obj_oneKeyPoint;

    public UDataItem? nowSkillItem { get; private set; }
    /// <summary>The skill that the one-key upgrade raises next.</summary>
    public int skillId { get; private set; }

    private int MaxSkillLevel => Profile.GetMaxSkillLevel(roleId, isNext: false);

    /// <summary>Shows the details of a skill. One that isn't unlocked can't be upgraded there.</summary>
    public void ShowSkillDetailInfo(UDataItem skillItem)
        => skillDetailInfo.RefreshDetailPanel(skillItem, IsOwned && skillItem.unLockLevel <= Rank);

    public void OnClickSkillDetail()
    {
        if (nowSkillItem != null) skillDetailInfo.RefreshDetailPanel(nowSkillItem, allowsUpgrade: false);
    }

    public void OnClickToWashPoint() => SkillTraining.AskReset(roleId, ShowSkillUpgrade);

    /// <summary>Opens the screen where the skills for the battle are chosen.</summary>
    public void OnClickSkillSlots()
    {
        HidePanelSelf();
        SkillPanel.Show(() =>
        {
            Open();
            RefreshPanel();
            RefreshModel(-1);
        });
    }

    /// <summary>Raises the lowest skill again and again, as long as points and levels allow.</summary>
    public void OnclickOneKey()
    {
        if (!obj_oneKeyPoint.ActiveSelf)
        {
            Tip.Show(SkillBlockReason());
            return;
        }
        UpCheckSkillLevel();
        var level = Store.GetItemLevel(skillId);
        Profile.SendLog(UDealPayReason.升级, new SkillPrice(skillId).PayItem, skillId, level, level);
        ShowSkillUpgrade();
        Tip.Show("一键升级成功", UPanelManager.UpgradeSound);
    }

    public void UpCheckSkillLevel()
    {
        while (true)
        {
            GetMinSkillLevelID();
            var price = new SkillPrice(skillId);
            var level = Store.GetItemLevel(skillId);
            if (level >= MaxSkillLevel || !CanPay(price)) break;
            Store.UpgradeItemLevel(skillId, level + 1);
            Profile.UseSkillPoint(roleId, price.Points);
        }
        DravoLog.Log("结束升级");
    }

    /// <summary>Finds the lowest unlocked skill that can still be upgraded; of equal ones the first.</summary>
    public void GetMinSkillLevelID()
    {
        skillId = Profile.GetSkillDamageId(roleId, 0);
        if (!IsOwned) return;
        foreach (var skill in SkillTraining.SkillsOf(roleId))
        {
            var level = Store.GetItemLevel(skill);
            if (level < MaxSkillLevel && UDataSupportExternal.UnlockLevel(skill) <= Rank && level < Store.GetItemLevel(skillId)) skillId = skill;
        }
    }

    public bool CheckSkillIsMax() => Array.TrueForAll(skillItems, skill => Store.GetItemLevel(skill.skillId) >= MaxSkillLevel);

    public bool CheckCanUpgrade() => Array.Exists(skillItems, skill => skill.Object.ActiveSelf && skill.skillUnlock.ActiveSelf
        && skill.upLvBtn.ActiveSelf && skill.obj_redPoint.ActiveSelf && Profile.GetSkillPoint(roleId) >= new SkillPrice(skill.skillId).Points);

    public void CheckNextSkill()
    {
        var skills = SkillTraining.SkillsOf(roleId);
        var nextSkillId = skills.Find(skill => UDataSupportExternal.UnlockLevel(skill) > Rank);
        nowSkillItem = UDataManager.GetValueById<UDataItem>(nextSkillId > 0 ? nextSkillId : skills[^1]);
        skillImg.Object.SetActive(nextSkillId > 0);
        txt_skillName.Object.SetActive(nextSkillId > 0);
        ImageUtil.SetSprite(skillImg, nowSkillItem?.icon ?? "");
        txt_skillName.text = nowSkillItem?.name ?? "";
    }

    internal void ShowSkillUpgrade()
    {
        ShowFigurePanel.ShowFightValue(roleId, prePower: 0);
        RefreshPanel();
    }

    private void RefreshSkills()
    {
        CheckNextSkill();
        var skills = SkillTraining.SkillsOf(roleId);
        skillItems.Show(skills, static (item, skill) => item.Init(skill));
        skillDetailInfo.Refresh();
        txt_jingpo.text = Texts.Of(Store.GetItemCount((int)ItemIdEnum.等离子精魄));
        txt_jineng.text = Texts.Of(Profile.GetSkillPoint(roleId));
    }

    private bool CanPay(SkillPrice price)
        => PlayerExperience.Level >= price.PlayerLevel && Profile.GetSkillPoint(roleId) >= price.Points;

    private string SkillBlockReason()
    {
        if (CheckSkillIsMax()) return "技能均已满级";
        GetMinSkillLevelID();
        if (Store.GetItemLevel(skillId) >= MaxSkillLevel) return "人物下一阶级解锁";
        return PlayerExperience.Level < new SkillPrice(skillId).PlayerLevel ? "等级不足" : "技能点不足";
    }
}
