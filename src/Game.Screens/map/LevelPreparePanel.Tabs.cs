namespace Game.Screens;

/// <summary>The tabs for the cards and the capsule skills of the two heroes. A tab is only shown if it has something to choose.</summary>
public sealed partial class LevelPreparePanel
{
    public SceneObject cardTab;
    /// <summary>Shown when one of the two heroes can equip a card.</summary>
    public SceneObject cardPoint;
    public SceneObject capsuleTab;
    public SceneObject levelTab;
    /// <summary>The marks of the tabs, then their pages.</summary>
    public SceneObject obj_SelectHero;
    public SceneObject obj_SelectCard;
    public SceneObject obj_CapsuleSkill;
    public SceneObject obj_HeroPanel;
    public SceneObject obj_CardPanel;
    public SceneObject obj_CapsuleSkillPanel;
    public CardGroupInfo cardInfo;
    public CapsulePanel_LevelPreparePanel capsuleInfo;

    public void OnClickToShowHero()
    {
        if (!obj_HeroPanel.ActiveSelf) RefreshPanel();
    }

    public void OnClickToShowCard()
    {
        if (obj_CardPanel.ActiveSelf) return;
        ShowTab(obj_SelectCard, obj_CardPanel);
        cardPoint.Hide();
        heroInfo.EnsureHeroSelected();
        cardInfo.RefreshPanel(opensAttributePage: false);
        UPanelManager.Instance!.HidePanel<GuidePanel>();
    }

    public void OnClickToCapsuleLink()
    {
        if (obj_CapsuleSkillPanel.ActiveSelf) return;
        ShowTab(obj_CapsuleSkill, obj_CapsuleSkillPanel);
        heroInfo.EnsureHeroSelected();
        capsuleInfo.RefreshPanel(usesTeamSlot: true);
    }

    /// <summary>
    /// Called when a slot of the line-up is pressed. On the level's tab the player then selects a hero for it, on the other tabs sees the cards
    /// or skills of the hero in it.
    /// </summary>
    public void OnClickPlace(int i)
    {
        if (obj_CardPanel.ActiveSelf) OnclickChangeCardInfo(i);
        else if (obj_CapsuleSkillPanel.ActiveSelf) OnclickChangeCapsuleInfo(i);
        else heroInfo.OnclickSelectRole(i);
    }

    public void OnclickChangeCardInfo(int i)
    {
        if (heroInfo.ShowMember(i)) cardInfo.RefreshPanel(opensAttributePage: false);
    }

    public void OnclickChangeCapsuleInfo(int i)
    {
        if (heroInfo.ShowMember(i)) capsuleInfo.RefreshPanel(usesTeamSlot: false);
    }

    /// <summary>Called when the player comes back from the page of a card.</summary>
    public override void OnReturn()
    {
        CurrencyPanel.Show();
        heroInfo.RefreshHeroInfo();
        if (obj_CardPanel.ActiveSelf) cardInfo.RefreshPanel(opensAttributePage: false);
    }

    private void ShowTab(SceneObject mark, SceneObject page)
    {
        foreach (var part in (SceneObject[])[obj_SelectHero, obj_SelectCard, obj_CapsuleSkill, obj_HeroPanel, obj_CardPanel, obj_CapsuleSkillPanel])
        {
            part.SetActive(part == mark || part == page);
        }
    }

    private void RefreshTabs()
    {
        cardTab.SetActive(Profile.GetCardLst(CardAndSlotAttr.全, fromBigToSmall: true).Count > 0);
        cardPoint.SetActive(Profile.GetSelectRoleTeamIds().Exists(static member => CardSlotManager.Instance!.IsCanEquipCard(member.roleId)));
        capsuleTab.SetActive(Profile.GetSelectRoleTeamIds()
            .Exists(static member => Profile.GetCapsuleLinkSkill(member.roleId, skillIndex: null).Count > 0));
        levelTab.SetActive(cardTab.ActiveSelf || capsuleTab.ActiveSelf);
        ShowTab(obj_SelectHero, obj_HeroPanel);
    }
}
