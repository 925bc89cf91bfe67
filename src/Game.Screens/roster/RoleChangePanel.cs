namespace Game.Screens;

/// <summary>The roster: all heroes, with the selected one on the stage, and the ways to get those that aren't owned yet.</summary>
public sealed partial class RoleChangePanel : UPanelBase<RoleChangePanel>
{
    public List<PlayerItem> playerItems = [];
    public Text roleName;
    public Text roleInfoName;
    public Text roleInfoDes;
    public Text txt_power;
    public Image CBAS;
    public SceneObject obj_upGradeRedPoint;
    public SceneObject upLvBtn;
    public SceneObject btn_choose;
    public ShowSkill[] showSkill = [];
    public SkillDetailInfo skillDetailInfo;
    /// <summary>The radar chart of the hero's values.</summary>
    public MeshGraphic meshFilter;
    public Color chartColour = Color.White;
    public float scale = 1;

    public int roleId { get; private set; }

    private readonly StageHero hero = new();

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;
    private bool IsOwned => Store.GetItemCount(roleId) > 0;

    public static void Show()
    {
        Profile.ShowThirdVideo((int)ThirdPage.卢玛隆选择);
        var roster = Open();
        UPanelManager.Instance!.OpenPanel<CurrencyPanel>();
        roster.Init();
    }

    public void Init()
    {
        RefreshPanel();
        RefreshModel();
    }

    /// <summary>Refreshes everything but the hero on the stage. The next time the hero is shown, the entrance is played.</summary>
    public void RefreshPanel()
    {
        roleId = (int)Profile.CurPlayerId;
        Profile.isNeedShowUiCome = true;
        HeroRadar.Draw(meshFilter, roleId, scale, chartColour);
        for (var i = 0; i < showSkill.Length; i++) showSkill[i].Init(Profile.GetSkillDamageId(roleId, i));
        var heroes = Profile.GetRoleIdSort();
        for (var i = 0; i < heroes.Count; i++) playerItems[i].Init(heroes[i].id);
        RefreshVideo();
        var row = UDataManager.GetValueById<UDataItem>(roleId);
        roleName.text = roleInfoName.text = row?.name ?? "";
        roleInfoDes.text = row?.describe ?? "";
        txt_power.text = Texts.Of(Profile.GetPower(roleId));
        HeroBadge.ShowLarge(CBAS, roleId);
        upLvBtn.SetActive(IsOwned);
        NextButton.Highlight(btn_choose, IsOwned, "button_off");
        obj_upGradeRedPoint.SetActive(IsOwned && Profile.CanRaisePoints(roleId));
        RefreshPrice();
        ShowUI(true);
    }

    /// <summary>Plays the entrance once. If the hero is shown again without a change, there is no entrance.</summary>
    public void RefreshModel()
    {
        var isEntering = Profile.isNeedShowUiCome;
        Profile.isNeedShowUiCome = false;
        hero.Show(roleId, isEntering ? ModelAnimType.UiCome : ModelAnimType.UiIdle);
        if (!hero.HasCamera) Greet(isEntering);
    }

    public void OnClickToNext() => MoveSelection(1);

    public void OnClickToPre() => MoveSelection(-1);

    public void OnClickToSelectRole(int index)
    {
        if (index == Profile.curPlayerI) return;
        SoundManager.self.SetEffectAC(SoundManager.self.click);
        SelectHero(index);
    }

    public void OnClickToShowModelAnim() => hero.Tap();

    public void OnClickToUpLv()
    {
        HidePanelSelf();
        LumaronUpgradePanel.Show(Show, isClick: false);
    }

    public void OnClickStartGame()
    {
        if (!IsOwned)
        {
            Tip.Show("当前角色未拥有");
            return;
        }
        HidePanelSelf();
        SelectRolePanel.Show();
    }

    /// <summary>Selects an owned hero for the lobby, if there is one.</summary>
    public override void OnClose()
    {
        if (skillDetailInfo.TryClose()) return;
        var slots = Profile._savePlayers.Length;
        for (var step = 1; step < slots && Store.GetItemCount((int)Profile.CurPlayerId) <= 0; step++)
        {
            Profile.curPlayerI = (Profile.curPlayerI + 1) % slots;
        }
        GoBack();
    }

    /// <summary>The entrance isn't repeated, for example after a visit to the shop.</summary>
    public override void OnReturn()
    {
        var isSameHero = roleId == (int)Profile.CurPlayerId;
        UPanelManager.Instance!.OpenPanel<CurrencyPanel>();
        RefreshPanel();
        Profile.isNeedShowUiCome = !isSameHero;
        RefreshModel();
    }

    protected override void _OnEnable()
    {
        this.Listen(ItemCountChangeEvent.ITEM_COUNT_CHANGE_EVENT, () =>
        {
            // During an entrance the screen is hidden, and it is refreshed afterwards anyway.
            if (uiComeHide.ActiveSelf) RefreshPanel();
        });
        UIModelSceneManager.Instance?.obj_totalModel.Show();
    }

    /// <summary>Restores the music, which is quieter during an entrance.</summary>
    protected override void _OnDisable()
    {
        SoundManager.self.LowerMusic(1);
        UIModelSceneManager.Instance?.ui_effect.Hide();
        UIModelSceneManager.Instance?.obj_totalModel.Hide();
    }

    private void MoveSelection(int step)
    {
        var slots = Profile._savePlayers.Length;
        SelectHero((Profile.curPlayerI + step + slots) % slots);
    }

    private void SelectHero(int slot)
    {
        Profile.curPlayerI = slot;
        skillDetailInfo.TryClose();
        RefreshPanel();
        RefreshModel();
    }
}
