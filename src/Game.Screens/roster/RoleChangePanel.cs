namespace Game.Screens;

/// <summary>The roster: all heroes, the one who is chosen on the stage, and the ways to win those who aren't there yet.</summary>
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
    /// <summary>The shape of the hero's values.</summary>
    public FreeMesh meshFilter;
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

    /// <summary>Draws everything anew but the hero on the stage, who arrives when he is shown next.</summary>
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
        NextButton.Gild(btn_choose, IsOwned, "button_off");
        obj_upGradeRedPoint.SetActive(IsOwned && Profile.CanRise(roleId));
        RefreshPrice();
        ShowUI(true);
    }

    /// <summary>The hero arrives once; shown again without news, he stands there already.</summary>
    public void RefreshModel()
    {
        var comes = Profile.isNeedShowUiCome;
        Profile.isNeedShowUiCome = false;
        hero.Show(roleId, comes ? ModelAnimType.UiCome : ModelAnimType.UiIdle);
        if (!hero.HasCamera) Greet(comes);
    }

    public void OnClickToNext() => Turn(1);

    public void OnClickToPre() => Turn(-1);

    public void OnClickToSelectRole(int index)
    {
        if (index == Profile.curPlayerI) return;
        SoundManager.self.SetEffectAC(SoundManager.self.click);
        Choose(index);
    }

    public void OnClickToShowModelAnim() => hero.Tap();

    public void OnClickToUpLv()
    {
        HidePanelSelf();
        LumaronUpgradePanel.Show(Show, false);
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

    /// <summary>The lobby shows an owned hero, if there is one.</summary>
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

    public override void OnReturn() => Show();

    protected override void _OnEnable()
    {
        this.Listen(ItemCountChangeEvent.ITEM_COUNT_CHANGE_EVENT, () =>
        {
            // While a hero arrives nothing of it is seen; when he is there it is drawn anew.
            if (uiComeHide.ActiveSelf) RefreshPanel();
        });
        UIModelSceneManager.Instance?.obj_totalModel.Show();
    }

    /// <summary>Whoever leaves during an arrival hears the music in full again.</summary>
    protected override void _OnDisable()
    {
        SoundManager.self.LowerMusic(1);
        UIModelSceneManager.Instance?.ui_effect.Hide();
        UIModelSceneManager.Instance?.obj_totalModel.Hide();
    }

    private void Turn(int by)
    {
        var slots = Profile._savePlayers.Length;
        Choose((Profile.curPlayerI + by + slots) % slots);
    }

    private void Choose(int slot)
    {
        Profile.curPlayerI = slot;
        RefreshPanel();
        RefreshModel();
    }
}
