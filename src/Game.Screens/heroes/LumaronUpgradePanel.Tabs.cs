namespace Game.Screens;

/// <summary>The four tabs: attributes, skills, gene and skins.</summary>
public sealed partial class LumaronUpgradePanel
{
    /// <summary>The versions of each tab button: first the normal one, then those for the selected tab.</summary>
    public SceneObject[] obj_roleInfoBtn = [];
    public SceneObject[] obj_skillInfoBtn = [];
    public SceneObject[] obj_geneInfoBtn = [];
    public SceneObject[] obj_skinInfoBtn = [];

    /// <summary>Holds everything beside the hero: the pages of all tabs except the gene.</summary>
    public SceneObject obj_detail;
    public SceneObject obj_roleInfo;
    public SceneObject obj_skillInfo;
    public GenePanel genePanel;
    public SkinPanel skinPanel;
    public SceneObject obj_lockGene;
    public SceneObject obj_genePoint;
    public SceneObject obj_skillPoint;
    public SceneObject obj_infoPoint;
    /// <summary>Leads by key from the skills to the attributes when only the hero himself can be upgraded.</summary>
    public SceneObject obj_infoNext;

    private GrowthTab shownTab;

    public void OnClickToInfo()
    {
        if (obj_roleInfo.ActiveSelf) return;
        ShowTab(GrowthTab.Info);
        RefreshPanel();
    }

    public void OnClickToSkillInfo()
    {
        if (obj_skillInfo.ActiveSelf) return;
        ShowTab(GrowthTab.Skills);
        if (Profile.guideSkill == SkillTutorial.SelectSkill)
        {
            var skill = Array.Find(skillItems, static skill => skill.obj_redPoint.ActiveInTree) ?? skillItems[0];
            guideTrans.tf_guideTarget = skill.upLvBtn.Transform;
            Hint.Show(guideTrans, () => Profile.guideSkill = SkillTutorial.Upgrade);
        }
        RefreshPanel();
    }

    public void OnClickToGene()
    {
        if (genePanel.Object.ActiveSelf) return;
        if (!FeatureUnlocks.AreGenesOpen)
        {
            Tip.Show("通过关卡3-4解锁");
            return;
        }
        ShowTab(GrowthTab.Gene);
        genePanel.Init();
    }

    public void OnClickToSkin()
    {
        if (skinPanel.Object.ActiveSelf) return;
        ShowTab(GrowthTab.Skins);
        RefreshPanel();
        skinPanel.Init();
    }

    private void ShowTab(GrowthTab tab)
    {
        shownTab = tab;
        SceneObject[][] tabButtons = [obj_roleInfoBtn, obj_skillInfoBtn, obj_geneInfoBtn, obj_skinInfoBtn];
        for (var i = 0; i < tabButtons.Length; i++)
        {
            var isSelected = i == (int)tab;
            for (var variant = 0; variant < tabButtons[i].Length; variant++)
            {
                tabButtons[i][variant].SetActive(isSelected ? variant > 0 : variant == 0);
            }
        }
        skillDetailInfo.Object.Hide();
        // A skin that was only tried on isn't shown on the other tabs.
        if (skinPanel.Object.ActiveSelf && tab != GrowthTab.Skins) RefreshModel(-1);
        // The gene page is shown instead of the hero.
        obj_playerPar?.SetActive(tab != GrowthTab.Gene);
        obj_detail.SetActive(tab != GrowthTab.Gene);
        obj_roleInfo.SetActive(tab == GrowthTab.Info);
        obj_skillInfo.SetActive(tab == GrowthTab.Skills);
        skinPanel.Object.SetActive(tab == GrowthTab.Skins);
        if (tab != GrowthTab.Gene) genePanel.OnClose();
    }
}
