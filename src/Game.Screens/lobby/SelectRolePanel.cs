using System.Collections;

namespace Game.Screens;

/// <summary>The lobby: the home of the menus, with the current hero, the player's card, and buttons to all other screens.</summary>
public sealed partial class SelectRolePanel : UPanelBase<SelectRolePanel>
{
    private const int PlayerLevel = (int)ItemIdEnum.角色等级;

    public Text roleName;
    public Text roleLevel;
    public Text rolePower;
    /// <summary>The hero's quality.</summary>
    public Image CBAS;
    /// <summary>One for each type of hero.</summary>
    public SceneObject[] roleType = [];
    public ShowFightPower showFightPower;
    public SceneObject obj_upGradeRedPoint;
    public SceneObject obj_finger;
    public MainEntranceGroup mainEntrance;
    /// <summary>The level that is next in the story.</summary>
    public Text txt_nextLevel;
    public SceneObject obj_next;

    public int roleId { get; private set; }

    private static readonly Color UnownedTint = new(0.3f, 0.55f, 1, 0.88f);

    private readonly StageHero hero = new();

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    public static void Show()
    {
        UIHelp.Instance!.nomal.rootsLayer = 0;
        Open().Init();
    }

    /// <summary>
    /// Creates the lobby behind the loading screen, and runs its slowest checks in advance, so that it opens at once. Returns the sprites that it
    /// shows.
    /// </summary>
    public static IEnumerable<Sprite?> Prepare()
    {
        var screens = UPanelManager.Instance!;
        screens.OpenPanel<CurrencyPanel>(open: false);
        screens.OpenPanel<SelectRolePanel>(open: false);
        // The largest screen: preload it here, so that it opens without a hitch.
        screens.LoadPanel(nameof(LumaronUpgradePanel));
        if (screens.GetShownPanel(nameof(SelectRolePanel))?.Get<SelectRolePanel>() is not { } lobby) return [];
        lobby.RefreshHero();
        lobby.CheckPoint();
        return lobby.Object.GetAllInChildren<Image>(withHidden: true).Select(static image => image.sprite);
    }

    public void Init()
    {
        // A hero that was only previewed on another screen may not be owned yet.
        if (!IsOwned((int)Profile.CurPlayerId))
        {
            if (Profile.savePassChapterI > 2) Profile.curPlayerI = 0;
            else ChooseLeader();
        }
        Profile.IsContinuePlay = 0;
        Profile.SendLetters();
        obj_worldRank.SetActive(ShowGiftBox.Instance!.IsShowWolrdRank());
        RefreshPanel();
        RefreshModel();
        RefreshVip();
        CheckPoint();
        RestartRoutine(nameof(WaitFuli));
        CurrencyPanel.Show(isLobby: true);
        GeneGiftPanel.Resume();
        GiftPanel.Resume();
        // The player may have levelled up in an experience run, or left the missions for a fight.
        if (PlayerExperience.IsLevelUpDue) RefreshExp();
    }

    /// <summary>Refreshes everything from the profile, except the hero's model.</summary>
    public void RefreshPanel()
    {
        CheckRoleInfos();
        CheckRoleExp();
        obj_finger.Hide();
        // In the lobby no mode is chosen, and the player's card shows his ranked team.
        Profile.gameMode = GameMode.None;
        Profile.pvpType = PVPType.普通;
        RefreshEntrances();
        CheckRolePieceGift();
        RefreshGiftBtn();
        RefreshNews();
        RefreshHero();
        CheckGameVersion();
        CheckActivity();
        RestartRoutine(nameof(CheckNewGuide));
    }

    /// <summary>Before the first summons the player owns no hero; the expected one is shown in a blue tint.</summary>
    public void RefreshModel()
    {
        hero.Show(roleId, ModelAnimType.UiIdle);
        hero.Tint(IsOwned(roleId) ? Color.Clear : UnownedTint);
    }

    public void CheckGameVersion() => Profile.MigrateSkillPoints();

    public void OnClickToShowModelAnim() => hero.Tap();

    public void RefreshPower() => showFightPower.RefreshFightPower();

    public override void OnReturn() => Show();

    /// <summary>Closes whatever is open over the lobby first. The input of the first name can't be closed.</summary>
    public override void OnClose()
    {
        if (ChangeHeadIcon.CloseIfOpen()) return;
        if (creatNamePanel.Object.ActiveSelf)
        {
            if (creatNamePanel.isChange) creatNamePanel.OnClickToGoBack();
            else Tip.Show("请先完成取名");
            return;
        }
        if (roleInfoPanel.Object.ActiveSelf)
        {
            roleInfoPanel.OnClickToClose();
            return;
        }
        var screens = UPanelManager.Instance!;
        if (Array.Find([nameof(FuLiPanel), nameof(MissionPanel), nameof(EmailPanel)], screens.IsOpen) is { } openOverlay)
        {
            screens.GetShownPanel(openOverlay)!.Get<UVisualPanel>()!.OnClose();
            return;
        }
        screens.HidePanel<CurrencyPanel>();
        HidePanelSelf();
        MainPanel.Show();
    }

    /// <summary>The selected hero isn't saved: each run of the game begins with the first hero of the line-up.</summary>
    protected override void _Awake() => ChooseLeader();

    protected override void _OnEnable()
    {
        this.Listen<ItemCountChangeEvent>(ItemCountChangeEvent.ITEM_COUNT_CHANGE_EVENT, _ => RestartRoutine(nameof(ItemCountEventCall)));
        if (UIModelSceneManager.Instance is { } stage)
        {
            stage.CheckBossSkyBox(showsBoss: false, index: 0);
            stage.obj_totalModel.Show();
            stage.CheckRoleSkybox();
        }
        obj_finger.Hide();
        // Loads the other screens in the background, as the player is about to open one of them.
        StartRoutine(UPanelManager.Instance!.PreloadTemplates());
        StartRoutine(ImageUtil.PreloadPictures(SpritesOfOtherScreens()));
        StartRoutine(Midnight.Watch(RefreshAll));
    }

    protected override void _OnDisable()
    {
        haveShowGift = false;
        hero.Tint(Color.Clear);
        UIModelSceneManager.Instance?.obj_totalModel.Hide();
    }

    /// <summary>A reward changes many items at once; a single refresh in the next frame covers them all.</summary>
    private IEnumerator ItemCountEventCall()
    {
        yield return null;
        RefreshAll();
    }

    private void RefreshAll()
    {
        RefreshVip();
        RefreshPanel();
        CheckPoint();
        mainEntrance.RefreshEntrances();
    }

    /// <summary>The sprites that other screens will show: the large pictures of the screens that players visit most, and their own cards.</summary>
    private static IEnumerable<Sprite?> SpritesOfOtherScreens()
    {
        string[] sharedSprites =
        [
            "book_large", "ground", "gate_light", "soft_light", "card_back", "codex_100", "city", "device_stage", "deck_place_all",
            "device_thread_crown", "device_700", "device_850", "rune_frame_1",
        ];
        var cardSprites = Profile.GetCard().Select(static card => UDataManager.GetValueById<UDataItem>(card)?.icon ?? "");
        return sharedSprites.Concat(cardSprites).Select(Content.Sprite);
    }

    private void RefreshHero()
    {
        roleId = (int)Profile.CurPlayerId;
        roleName.text = Store.GetItemName(roleId);
        roleLevel.text = Texts.Of(Store.GetItemLevel(PlayerLevel));
        rolePower.text = Texts.Of(Profile.GetPower(roleId));
        HeroBadge.ShowLarge(CBAS, roleId);
        var type = UDataManager.GetValueById<UDataItem>(roleId)?.roleType ?? 0;
        // Types are counted from 1.
        for (var i = 0; i < roleType.Length; i++) roleType[i].SetActive(i == type - 1);
        showFightPower.Object.Hide();
        obj_upGradeRedPoint.SetActive(IsOwned(roleId) && Profile.isRoleCanUpSkill(roleId));
    }

    private static void ChooseLeader()
    {
        if (Profile.GetSelectRoleTeamIds() is not [var leader, ..] || !IsOwned(leader.roleId)) return;
        Profile.curPlayerI = Profile.GetPlayerIndex(leader.roleId);
    }

    private static bool IsOwned(int itemId) => Store.GetItemCount(itemId) > 0;
}
