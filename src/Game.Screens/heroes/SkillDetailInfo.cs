namespace Game.Screens;

/// <summary>The details of one skill: its effect now and at the next level, and the button that upgrades it.</summary>
public sealed class SkillDetailInfo : Component
{
    private const int LastRankRaisingMaxLevel = 5;
    private const float Margin = 24;

    public Image skillIcon;
    public Text skillLevel;
    public Text skillName;
    public Text skillDes;
    public SceneObject obj_skillCD;
    public Text skillCD;
    public Text skillDamage;
    /// <summary>Compares the current level with the next.</summary>
    public SceneObject nextShow;
    public SceneObject obj_nextCDShow;
    public Text nowSkillDamage;
    public Text nowSkillCd;
    public Text nextSkillDamage;
    public Text nextSkillCd;
    public SceneObject obj_redpoint;
    public SceneObject obj_btn;
    public BtnCostShow uplvShow;
    /// <summary>Replaces the button when the skill needs a higher rank of the hero first.</summary>
    public SceneObject obj_nextBtn;

    public int skillId { get; private set; }
    public UDataItem? item { get; private set; }
    public int roleId { get; private set; }

    private float? fullHeight;
    private bool canUpgrade;

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    /// <summary>Shows a skill. Without <paramref name="allowsUpgrade"/> it can't be upgraded here.</summary>
    public void RefreshDetailPanel(UDataItem skillItem, bool allowsUpgrade)
    {
        item = skillItem;
        skillId = skillItem.id;
        roleId = (int)Profile.CurPlayerId;
        canUpgrade = allowsUpgrade;
        Object.Show();
        var level = Store.GetItemLevel(skillId);
        ImageUtil.SetSprite(skillIcon, skillItem.icon);
        skillLevel.text = Language.Label(Language.Of("等级:"), Texts.Of(level));
        skillName.text = skillItem.name;
        skillDes.text = skillItem.describe;
        ShowButtons(level, allowsUpgrade);
        CheckPoint();
        ShowEffect(level);
        FitHeight();
        if (allowsUpgrade) ShowTutorial();
    }

    /// <summary>Updates open details: the list beside them can upgrade and reset the skill, too.</summary>
    public void Refresh()
    {
        if (Object.ActiveSelf && item != null) RefreshDetailPanel(item, canUpgrade);
    }

    public void CheckPoint()
    {
        var canAfford = Store.IsSkillPointCanUp(new SkillPrice(skillId).PayItem, roleId);
        obj_redpoint.SetActive(canAfford);
        NextButton.Highlight(obj_btn, canAfford);
    }

    public void OnClikUpSkill() => SkillTraining.UpgradeSkill(roleId, skillId, () =>
    {
        if (GetInParents<SkillPanel>(withHidden: true) is { } skillPanel) skillPanel.RefreshPanel();
        else LumaronUpgradePanel.Instance!.ShowSkillUpgrade();
    });

    public void OnClickToClose() => Object.Hide();

    /// <summary>Closes the details. Returns whether they were open.</summary>
    public bool TryClose()
    {
        var isOpen = Object.ActiveSelf;
        Object.Hide();
        return isOpen;
    }

    public void OnClickToTips() => Tip.Show("人物下一阶级解锁");

    private void ShowButtons(int level, bool allowsUpgrade)
    {
        var maxLevel = Profile.GetMaxSkillLevel(roleId, isNext: false);
        var waitsForRank = level == maxLevel && Store.GetItemLevel(Profile.GetPlayerQualityId(roleId)) != LastRankRaisingMaxLevel;
        obj_btn.SetActive(allowsUpgrade && level < DataManager.MaxSkillLevel && !waitsForRank);
        obj_nextBtn.SetActive(allowsUpgrade && level < DataManager.MaxSkillLevel && waitsForRank);
        if (level < maxLevel && new SkillPrice(skillId).PayItem is { } price) uplvShow.RefreshCostByFragment(price, needShowCurrencyFragNum: false);
    }

    private void ShowEffect(int level)
    {
        var hasNext = level < item!.levelLimit;
        nextShow.SetActive(hasNext);
        var isActive = item.smallIcon != "";
        // The beam needs energy instead of a cooldown.
        var hasCooldown = isActive && Texts.ToInt(item.smallIcon, -1) != SkillWords.BeamSlot;
        obj_skillCD.SetActive(hasCooldown);
        obj_nextCDShow.SetActive(hasNext && hasCooldown);
        skillDamage.text = SkillWords.Effect(skillId, level, isActive);
        nowSkillDamage.text = SkillWords.Figures(skillId, level, isActive);
        if (hasNext) nextSkillDamage.text = SkillWords.Figures(skillId, level + 1, isActive);
        if (!hasCooldown) return;
        var cooldown = SkillWords.Cooldown(skillId, level);
        skillCD.text = cooldown;
        nowSkillCd.text = cooldown;
        if (hasNext) nextSkillCd.text = SkillWords.Cooldown(skillId, level + 1);
    }

    /// <summary>Fits the height: without a button the panel ends below its last line.</summary>
    private void FitHeight()
    {
        var panelRect = Rect!;
        fullHeight ??= panelRect.Height;
        var lastLine = (UIRect)(nextShow.ActiveSelf ? nextShow : skillDamage.Object).Transform;
        var hasButton = obj_btn.ActiveSelf || obj_nextBtn.ActiveSelf;
        panelRect.Height = hasButton ? fullHeight.Value : panelRect.Max.Y - lastLine.LocalPosition.Y - lastLine.Min.Y + Margin;
    }

    private void ShowTutorial()
    {
        if (Profile.guideSkill != SkillTutorial.Upgrade || LumaronUpgradePanel.Instance is not { } screen) return;
        screen.guideTrans.tf_guideTarget = obj_btn.Transform;
        screen.guideTrans.guideMessage = "瓦伦：技能能够提升我们的作战能力，要记得经常升级。";
        Hint.Show(screen.guideTrans, () => Profile.guideSkill = SkillTutorial.Done);
    }
}
