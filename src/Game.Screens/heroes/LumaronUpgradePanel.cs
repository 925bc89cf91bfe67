namespace Game.Screens;

/// <summary>The upgrade screen of a hero: attributes with light points and ranks, skills, gene and skins.</summary>
public sealed partial class LumaronUpgradePanel : UPanelBase<LumaronUpgradePanel>
{
    public ShowRoleTotalAttr totalAttr;
    /// <summary>The background and the podium when the screen opens over a battle, where the stage of the menus is hidden.</summary>
    public SceneObject obj_ownStage;
    public UIModelItem uiModelItem;

    public GuideInfo guideUpHero;
    public GuideInfo guideback;
    public GuideInfo guideTrans;

    public int roleId { get; private set; }
    public Action? callBack { get; private set; }
    public bool isSkillClick { get; private set; }
    /// <summary>Experience of the books chosen so far.</summary>
    public int expNum { get; private set; }

    /// <summary>What the hero stands on: a part of the menus' stage or, over a battle, of this screen.</summary>
    public SceneObject? obj_playerPar => (hero.uiRoleModelItem ?? UIModelSceneManager.Instance?.uiRoleModelItem)?.Object;

    private readonly StageHero hero = new();

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;
    private bool IsOwned => Store.GetItemCount(roleId) > 0;

    public static void Show(Action? callBack, bool isClick)
    {
        var screen = Open();
        screen.callBack = callBack ?? screen.callBack;
        screen.isSkillClick = isClick;
        UPanelManager.Instance!.HidePanel<CurrencyPanel>();
        screen.Init();
    }

    public void Init()
    {
        ShowTab(GrowthTab.Info);
        obj_lockGene.SetActive(!FeatureUnlocks.AreGenesOpen);
        RefreshPanel();
        RefreshModel(-1);
        if (isSkillClick || Profile.guideSkill == SkillTutorial.SelectSkill) OnClickToSkillInfo();
        if (Profile.savePassChapterI == FeatureUnlocks.GenesStage && Profile.guideGene == GeneTutorial.OpenGene)
        {
            Profile.guideGene = GeneTutorial.Upgrade;
            OnClickToGene();
        }
        if (Profile.savePassChapterI == HeroTutorial.HeroStage && Profile.guideHeroUpLv == HeroTutorial.Upgrade)
        {
            Hint.Show(guideUpHero, () => Profile.guideHeroUpLv = HeroTutorial.LeaveHero);
        }
    }

    /// <summary>Refreshes everything except the hero's model.</summary>
    public void RefreshPanel()
    {
        if (Profile.guideHeroUpLv == HeroTutorial.LeaveHero) Hint.Show(guideback, () => Profile.guideHeroUpLv = HeroTutorial.AwaitDevices);
        roleId = (int)Profile.CurPlayerId;
        LoadSteps();
        RefreshHeader();
        RefreshAttrs();
        RefreshSteps();
        RefreshSkills();
        totalAttr.Refresh(isGene: false);
        RefreshPoints();
    }

    /// <summary>Shows the hero in a skin, or in the equipped one if <paramref name="index"/> is below 1.</summary>
    public void RefreshModel(int index)
    {
        hero.Show(roleId, ModelAnimType.UiIdle, index < 1 ? -1 : index);
        ShowFigurePanel.RefreshFightValue(roleId);
    }

    public void OnClickNext() => SwitchHero(1);

    public void OnClickPre() => SwitchHero(-1);

    public void OnClickShowTips() => Tip.Show("当前角色未拥有");

    public void OnClickWhenMaxLevel() => Tip.Show("已满级");

    public void RefreshWhenExpBookAdd(int addExp) => expNum += addExp;

    /// <summary>Opens the hero's cards. The way back from there leads to the lobby, or during a battle to this screen.</summary>
    public void OnclickToCardPanel()
    {
        Profile.isGetNewCard = false;
        HidePanelSelf();
        // Always name the way back: a card screen that was left for another room still keeps its last one.
        CardGroupPanel.Show(Profile.isGaming ? OnReturn : SelectRolePanel.Show);
    }

    public override void OnClose()
    {
        if (skillDetailInfo.TryClose() || genePanel.TryClose()) return;
        if (callBack != null) GoBack(callBack, destroyOnHide: true);
        else PanelAnim.Close(this, () => GoBack(destroyOnHide: true));
    }

    /// <summary>Opens the last tab again and refreshes it: what was missing there may have been found.</summary>
    public override void OnReturn()
    {
        var previousTab = shownTab;
        Show(null, isClick: false);
        if (previousTab == GrowthTab.Skills) OnClickToSkillInfo();
        if (previousTab == GrowthTab.Gene) OnClickToGene();
        if (previousTab == GrowthTab.Skins) OnClickToSkin();
    }

    protected override void _OnEnable()
    {
        this.Listen<ItemCountChangeEvent>(ItemCountChangeEvent.ITEM_COUNT_CHANGE_EVENT, change =>
        {
            var isFactor = change.itemId is >= (int)ItemIdEnum.力量因子 and <= (int)ItemIdEnum.宓罗斯之星碎片;
            if (isFactor || Profile.PlayerPieceIds.Contains(change.itemId)) RefreshPanel();
        });
        var isOverBattle = Camera.Main != null;
        obj_ownStage.SetActive(isOverBattle);
        hero.SetHolder(isOverBattle ? uiModelItem : null);
        if (UIModelSceneManager.Instance is not { } stage) return;
        stage.obj_totalModel.Show();
        if (!isOverBattle) stage.CheckRoleSkybox();
    }

    /// <summary>Leaves the stage as the next screen expects it.</summary>
    protected override void _OnDisable()
    {
        obj_playerPar?.Show();
        UIModelSceneManager.Instance?.obj_totalModel.Hide();
    }

    private void SwitchHero(int direction)
    {
        var heroCount = Profile._savePlayers.Length;
        Profile.curPlayerI = (Profile.curPlayerI + direction + heroCount) % heroCount;
        skillDetailInfo.TryClose();
        genePanel.TryClose();
        RefreshPanel();
        RefreshModel(-1);
        if (skinPanel.Object.ActiveSelf) skinPanel.RefreshPanel();
        if (genePanel.Object.ActiveSelf) genePanel.Refersh();
    }
}
