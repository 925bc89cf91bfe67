namespace Game.Tests;

public sealed class PrepareTests
{
    private const int TrialHero = Rok;

    private static LevelPreparePanel Screen => LevelPreparePanel.Instance!;
    private static UDataSupport Store => UDataSupport.Instance;
    private static int[] Team => [.. DataManager.Instance.GetSelectRoleTeamIds().Select(member => member.roleId)];

    private static void Open(ScreensWorld world, int passedLevel = 0)
    {
        world.Profile.savePassChapterI = passedLevel;
        foreach (var hero in (int[])[Luce, Sael, Vess]) Store.AddItemCount(hero, 1);
        SelectLevelPanel.Show();
        SelectLevelPanel.Instance!.OnClickToStartGame();
    }

    private static void SelectHero(int hero) => Screen.itemLst.Find(icon => icon.id == hero)!.OnClickToSelectRole();

    [Fact]
    public void The_start_costs_stamina_and_leads_into_the_level()
    {
        using var world = new ScreensWorld();
        Open(world);
        Assert.Equal("60/60", Screen.heroInfo.strText.text);
        Assert.Equal($"{world.Profile.GetPower(Luce)}", Screen.heroInfo.selectRoleSprites[0].power.text);
        LevelGoalManager.Instance!.CurLevelInfor.RecommendPower = world.Profile.GetPower(Luce);

        Screen.OnClickToStartGame();

        Assert.Equal((55, 2), (Store.GetItemCount(Stamina), world.Profile.curLevelDataItem!.data.level));
        Assert.True(world.IsOpen("LoadingPanel"));
        Assert.False(world.IsOpen("SelectLevelPanel") || world.IsOpen("CurrencyPanel"));
    }

    [Theory]
    [InlineData(0, Vess)]
    [InlineData(1, Sael)]
    public void Space_picks_the_strongest_free_hero(int slot, int expectedHero)
    {
        using var world = new ScreensWorld();
        Open(world);
        LineUp.IsPickTaught = true;
        Store.UpgradeItemLevel(world.Profile.GetPlayerPointId(Sael), 12);
        Store.UpgradeItemLevel(world.Profile.GetPlayerPointId(Vess), 13);
        world.Profile.SaveSelectRoleTeamIds([new PVPRoleId(0, slot == 0 ? Luce : Vess, 0), new PVPRoleId(1, Sael, 0)]);
        if (slot == 1) Screen.heroInfo.OnclickSelectRole(1);
        else Screen.OnClickToChangeRole();
        world.Run(60);
        GuidePanel.HideGuidePanel();

        Input.FeedKey(Key.Space, true);
        Input.FeedKey(Key.Space, false);
        world.Run(10);

        Assert.Equal(expectedHero, Team[slot]);
        Assert.False(Screen.obj_ChangeRolePanel.ActiveSelf);
    }

    [Fact]
    public void Space_equips_the_best_cards()
    {
        using var world = new ScreensWorld();
        Store.AddItemCount(103, 1);
        Open(world, 4);
        world.Run(60);
        Screen.OnClickToShowCard();
        world.Run(60);

        Input.FeedKey(Key.Space, true);
        Input.FeedKey(Key.Space, false);
        world.Run(10);

        Assert.Equal(103, Assert.Single(world.Profile.GetEquipedCard()[Luce]).cardId);
    }

    [Fact]
    public void Too_little_power_is_warned_about_and_missing_stamina_can_be_bought()
    {
        using var world = new ScreensWorld();
        Open(world);
        LevelGoalManager.Instance!.CurLevelInfor.RecommendPower = int.MaxValue;
        Store.UseItemCount(Stamina, 56);

        Screen.OnClickToStartGame();
        Assert.True(PushPanel.Instance!.lackOfPower.Object.ActiveInTree);
        PushPanel.Instance.lackOfPower.OnClickToTryGame();
        world.Run(30);

        Assert.True(PushPanel.Instance!.addEnergyPanel.Object.ActiveInTree);
        Assert.True(world.IsOpen("LevelPreparePanel"));
        Assert.Equal(4, Store.GetItemCount(Stamina));
    }

    [Fact]
    public void A_team_is_never_empty_and_has_no_hero_twice()
    {
        using var world = new ScreensWorld();
        Open(world);
        Assert.Equal([Luce], Team);

        Screen.heroInfo.OnclickSelectRole(1);
        SelectHero(Sael);
        Assert.Equal([Luce, Sael], Team);

        // Selecting the leader for the second slot swaps both heroes.
        Screen.OnClickToChangeRole();
        SelectHero(Luce);
        Assert.Equal([Sael, Luce], Team);
        Screen.OnClickToChangeRole();
        SelectHero(Luce);
        Assert.Equal([Sael, Luce], Team);

        Screen.OnClickToChangeRole();
        Screen.itemLst.Find(icon => icon.id == TavelosHero)!.OnClickToSelectRole();
        Assert.Equal("当前角色尚未拥有", Assert.Single(world.Tips));
        Assert.Equal([Sael, Luce], Team);
    }

    [Fact]
    public void The_hint_for_the_second_hero_points_at_a_visible_one()
    {
        using var world = new ScreensWorld();
        foreach (var hero in RosterHero.All.Where(static hero => Store.GetItemCount(hero.Id) == 0)) Store.AddItemCount(hero.Id, 1);
        Open(world);
        world.Run(60);
        GuidePanel.HideGuidePanel();
        Screen.heroInfo.OnclickSelectRole(1);
        world.Run(60);

        Assert.True(world.IsOpen("GuidePanel"));
        var first = Screen.itemParent.Children[0].Object.Get<UIRoleHeadIconItem>()!;
        Assert.Equal(world.Profile.GetGuideEquipRoleId(), first.id);
    }

    [Fact]
    public void A_quick_key_press_opens_the_choice_of_the_second_hero_before_the_level()
    {
        using var world = new ScreensWorld();
        Open(world);
        world.Run(60);

        Input.FeedKey(Key.Space, true);
        Input.FeedKey(Key.Space, false);
        world.Run(30);

        Assert.Equal((true, false), (Screen.obj_ChangeRolePanel.ActiveSelf, world.IsOpen("LoadingPanel")));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_empty_second_slot_is_not_saved(bool isStart)
    {
        using var world = new ScreensWorld();
        Open(world);
        LevelGoalManager.Instance!.CurLevelInfor.RecommendPower = 0;
        Screen.heroInfo.OnclickSelectRole(1);

        if (isStart)
        {
            Screen.OnClickToStartGame();
        }
        else
        {
            // Going back first closes the list of heroes.
            Screen.OnClose();
            Assert.Equal((true, false), (world.IsOpen("LevelPreparePanel"), Screen.obj_ChangeRolePanel.ActiveSelf));
            Screen.OnClose();
        }

        Assert.Equal([Luce], Team);
    }

    [Fact]
    public void Tabs_appear_only_for_available_choices()
    {
        using var world = new ScreensWorld();
        Open(world);
        Assert.False(Screen.levelTab.ActiveSelf || Screen.cardTab.ActiveSelf || Screen.capsuleTab.ActiveSelf);
        // An empty slot has nothing to show.
        Screen.heroInfo.OnclickSelectRole(1);
        Screen.obj_ChangeRolePanel.Hide();
        Screen.OnClickToShowCard();
        Assert.Equal(Luce, Screen.cardInfo.playerId);
        LineUp.SetHero(Sael, 1);
        Store.AddItemCount(100, 1);
        EquipTwoCapsuleLinks(Luce);
        Screen.RefreshPanel();
        Assert.True(Screen.levelTab.ActiveSelf && Screen.cardTab.ActiveSelf && Screen.capsuleTab.ActiveSelf);

        Screen.OnClickToShowCard();
        Screen.OnClickPlace(1);
        Assert.Equal(Sael, Screen.cardInfo.playerId);
        Assert.True(Screen.obj_CardPanel.ActiveSelf);
        Assert.False(Screen.obj_ChangeRolePanel.ActiveSelf);
        Screen.OnClickToCapsuleLink();
        Assert.Empty(Screen.capsuleInfo.list);
        foreach (var (slot, skills) in new[] { (0, 2), (1, 0), (0, 2) })
        {
            Screen.OnClickPlace(slot);
            Assert.Equal(skills, Screen.capsuleInfo.list.Count);
        }
        Screen.OnClickToShowHero();
        Assert.True(Screen.obj_HeroPanel.ActiveSelf && !Screen.obj_CapsuleSkillPanel.ActiveSelf);
    }

    [Fact]
    public void Capsule_skills_are_used_in_the_order_that_the_player_gives_them()
    {
        using var world = new ScreensWorld();
        // The player pressed the second slot of another team last; this line-up has a single hero.
        world.Profile.curPlayerIndex = 1;
        Open(world);
        EquipTwoCapsuleLinks(Luce);
        Screen.RefreshPanel();
        Screen.OnClickToCapsuleLink();
        var rows = Screen.capsuleInfo.listItem;
        var (first, second) = (rows[0], rows[1]);
        Assert.Equal(first.curSkill.name, first.txt_Name.text);
        second.OnclickSkill();
        Assert.Equal((true, false), (second.obj_Up.ActiveSelf, second.obj_Down.ActiveSelf));

        second.OnclickUp();

        Assert.False(second.obj_Up.ActiveSelf);
        Assert.True(second.obj_Down.ActiveSelf);
        Assert.Equal("1", second.txt_num.text);
        Assert.Equal("2", first.txt_num.text);
        Assert.Equal([second.curSkill.id, first.curSkill.id], world.Profile.GetCapsuleLinkSkill(Luce, null).Select(skill => skill.id));
    }

    private static void EquipTwoCapsuleLinks(int hero)
    {
        var slot = 0;
        foreach (var capsule in (int[])[1501, 1506, 1503, 1513])
        {
            Store.AddItemCount(capsule, 1);
            DataManager.Instance.SetCapsuleEquiped(hero, capsule, 0, slot++);
        }
    }

    [Fact]
    public void The_hero_list_shows_the_strongest_first()
    {
        using var world = new ScreensWorld();
        Store.UpgradeItemLevel(573, 4);
        Open(world);
        Screen.heroInfo.OnclickSelectRole(0);

        Assert.Equal(Vess, Screen.itemParent.Children[0].Object.Get<UIRoleHeadIconItem>()!.id);
        Screen.OnClickToHideChangeRolePanel();
        Assert.True(Screen.obj_ChangeRolePanel.ActiveSelf);
        world.Run(20);
        Screen.OnClickToHideChangeRolePanel();
        Assert.False(Screen.obj_ChangeRolePanel.ActiveSelf);
    }

    [Theory]
    [InlineData(TrialHero, true)]
    [InlineData(TrialHero + 1, false)]
    public void A_trial_hero_can_be_chosen_without_being_owned(int hero, bool isAccepted)
    {
        using var world = new ScreensWorld();
        var heroChoice = new SceneObject("arena").Add<Arena>();
        var headIcon = Content.Template("Widgets/HeroHead")!.Copy(heroChoice.Transform).Get<UIRoleHeadIconItem>()!;
        headIcon.Init(world.Profile.GetPlayerIndex(hero), true);

        headIcon.OnClickToSelectRole();

        Assert.Equal(isAccepted ? hero : 0, heroChoice.ChosenHero);
        Assert.Equal((!isAccepted, isAccepted), (headIcon.lockObj!.ActiveSelf, headIcon.freeObj!.ActiveSelf));
    }

    [Fact]
    public void Power_gained_on_another_screen_is_shown_on_the_way_back()
    {
        using var world = new ScreensWorld();
        Open(world);
        world.Screens.HideFullScreens();
        CardGroupPanel.Show(null);
        Store.UpgradeItemLevel(world.Profile.GetPlayerPointId(Luce), 5);
        CardGroupPanel.Instance!.OnClose();
        world.RunUntil(() => world.IsOpen("LevelPreparePanel"));

        Assert.Equal($"{world.Profile.GetPower(Luce)}", Screen.heroInfo.selectRoleSprites[0].power.text);
    }

    [Fact]
    public void The_recommended_power_is_compared_with_that_of_a_new_hero()
    {
        using var world = new ScreensWorld();
        Open(world);
        Store.UpgradeItemLevel(world.Profile.GetPlayerPointId(Vess), 13);
        LevelGoalManager.Instance!.CurLevelInfor.RecommendPower = world.Profile.GetPower(Vess);
        LevelInfo_LevelPreparePanel[] infos = [Screen.obj_HeroPanel.Get<LevelInfo_LevelPreparePanel>()!, SelectLevelPanel.Instance!.levelInfo];
        foreach (var info in infos) info.Refresh();
        Assert.All(infos, info => Assert.Equal(Palette.Red, info.recommondPower.color));

        Screen.OnClickToChangeRole();
        SelectHero(Vess);
        Assert.Equal(Palette.Green, infos[0].recommondPower.color);
        Screen.OnClose();
        world.RunUntil(() => !world.IsOpen("LevelPreparePanel"));
        Assert.Equal(Palette.Green, infos[1].recommondPower.color);
    }

    /// <summary>
    /// Opening another mode from the shop, above the screen before a level, leaves neither that mode's settings nor an empty screen behind.
    /// </summary>
    [Fact]
    public void Back_from_a_mode_opened_in_the_shop_returns_to_the_preparation_screen()
    {
        using var world = new ScreensWorld();
        Open(world, 12);
        ShopPanel.Show(0);
        ShopPanel.OpenMode(GameMode.金币);
        Assert.True(world.IsOpen("ResLevelPreparPanel"));

        ResLevelPreparPanel.Instance!.OnClose();
        Assert.True(world.IsOpen("ShopPanel"));
        Assert.Equal(GameMode.剧情, world.Profile.gameMode);
        ShopPanel.Instance!.OnClose();
        Assert.True(world.IsOpen("LevelPreparePanel"));
        Screen.OnClose();
        world.RunUntil(() => !world.IsOpen("LevelPreparePanel"));

        Assert.True(world.IsOpen("SelectLevelPanel"));
    }

    private sealed class Arena : Component, IHeroChoice
    {
        public int ChosenHero { get; private set; }
        public ScrollView? List => null;
        public bool IsOnTrial(int hero) => hero == TrialHero;
        public void SelectHero(int hero) => ChosenHero = hero;
    }
}
