namespace Game.Tests;

/// <summary>A player who clicks every hint, and closes the rewards that appear in between.</summary>
public sealed class TutorialTests : IDisposable
{
    /// <summary>Beyond the last step of any tutorial.</summary>
    private const int CompletedStep = 100;
    private const int StepsUntilHint = 30;
    private const int StepsUntilResult = 150;
    private const int MaxSteps = 60;

    private readonly string folder = Directory.CreateTempSubdirectory("tutorial").FullName;

    private static UDataSupport Store => UDataSupport.Instance;

    public void Dispose() => Directory.Delete(folder, true);

    /// <param name="tutorial">All others are already done.</param>
    /// <param name="from">The step at which it begins in the lobby.</param>
    /// <param name="to">The step at which it ends, or pauses until a later level.</param>
    /// <param name="passedLevel">The last story level that the player has passed.</param>
    /// <param name="passedHardLevel">The same on the hard difficulty.</param>
    /// <param name="level">The player's own level.</param>
    /// <param name="hints">The buttons that the hints point at, by screen.</param>
    [Theory]
    [InlineData(nameof(DataManager.guidePickCard), FirstHeroTutorial.Summon, FirstHeroTutorial.Done, 0, -1, 1,
        "SelectRolePanel mainEntrance/btn_draw", "PickBoxPanel freeNormalBtn/UButton Object/obj_cardShowCloseBtn ABPanelArray/btn_back",
        "SelectRolePanel mainEntrance/btn_roster", "RoleChangePanel HorizontalLayout/unlockBtn Image/btn_choose", "SelectRolePanel Image/btn_start",
        "SelectLevelPanel levelItem(Clone)/UButton", "LevelPreparePanel second/UButton item(Clone)/UButton obj_HeroPanel/btn_start", "fight")]
    [InlineData(nameof(DataManager.guideHeroUpLv), HeroTutorial.OpenHero, HeroTutorial.AwaitDevices, 2, -1, 3,
        "SelectRolePanel mainEntrance/btn_upgrade", "LumaronUpgradePanel obj_upGradeBtn/btn_up LumaronUpgradePanel/btn_back")]
    [InlineData(nameof(DataManager.guideSkill), SkillTutorial.OpenHero, SkillTutorial.Upgrade, 3, -1, 4,
        "SelectRolePanel mainEntrance/btn_upgrade", "LumaronUpgradePanel skillUnlock/upLvBtn")]
    [InlineData(nameof(DataManager.guideSign), SignInTutorial.OpenHub, SignInTutorial.Done, 4, -1, 5,
        "SelectRolePanel VerticalLayout/obj_Sign", "FuLiPanel sevenDayItems/UButton", "CurrencyPanel CurrencyPanel/back")]
    [InlineData(nameof(DataManager.guideFirstPVP), RankedTutorial.Open, RankedTutorial.Done, 5, -1, 6,
        "SelectRolePanel right/obj_PVP", "PVPSelectPanel Object/btn_ranked", "PVPPreparePanel Object/obj_startBtn",
        "PVPRolePanel lmrItem/UButton lmrItem/UButton PVPRolePanel/obj_startBtn", "fight")]
    [InlineData(nameof(DataManager.guideCardGroup), DeckTutorial.Open, DeckTutorial.Done, 6, -1, 7,
        "SelectRolePanel mainEntrance/obj_cardGroupBtn",
        "CardGroupPanel unUsedCardArea/obj_Onekeyequip cardItem(Clone)/UButton HorizontalLayout/obj_upgradeBtn",
        "CardUpgradePanel btn_oneKey/gold btn_up/gold Image/btn_back", "CardGroupPanel Image/btn_back")]
    [InlineData(nameof(DataManager.guidePVP), RankedTeamTutorial.Open, RankedTeamTutorial.Done, 7, -1, 8,
        "SelectRolePanel right/obj_PVP", "PVPSelectPanel Object/btn_ranked", "PVPPreparePanel Object/obj_startBtn",
        "PVPRolePanel lmrItem/UButton lmrItem/UButton PVPRolePanel/obj_startBtn", "fight")]
    [InlineData(nameof(DataManager.guideHeroUpLv), HeroTutorial.AwaitDevices, HeroTutorial.AwaitBetterDevice, 8, -1, 9,
        "SelectRolePanel mainEntrance/obj_devicesBtn", "DevicesPanelNew Image/obj_upPowerBtn Object/btn_back")]
    [InlineData(nameof(DataManager.guideExpeditioniLevel), ModeTutorial.OpenModes, ModeTutorial.Done, 9, -1, 10,
        "SelectRolePanel Image/btn_start", "SelectGameModePanel row/far", "ExpeditionPanel window_0/UButton",
        "ExpeditionDetailPanel btn_oneKey/gold btn_go/gold", "CurrencyPanel CurrencyPanel/back")]
    [InlineData(nameof(DataManager.guideMission), MissionTutorial.Open, MissionTutorial.GoBack, 10, -1, 11,
        "SelectRolePanel VerticalLayout/obj_dayMission", "MissionPanel item(Clone)/btnGo", "ResLevelPreparPanel Image/btn_start", "fight",
        "SelectRolePanel VerticalLayout/obj_dayMission", "MissionPanel item(Clone)/obj_haveGot Image/places")]
    [InlineData(nameof(DataManager.guideExpLevel), ModeTutorial.OpenModes, ModeTutorial.Done, 11, -1, 12,
        "SelectRolePanel Image/btn_start", "SelectGameModePanel row/exp", "ResLevelPreparPanel Image/btn_start", "fight")]
    [InlineData(nameof(DataManager.guideHeroUpLv), HeroTutorial.AwaitBetterDevice, HeroTutorial.Done, 12, 0, 15,
        "SelectRolePanel mainEntrance/obj_devicesBtn", "DevicesPanelNew deviceStoreItem(Clone)/img_kuang left/buttons Object/btn_back")]
    [InlineData(nameof(DataManager.guideGene), GeneTutorial.OpenHero, GeneTutorial.Done, 13, 0, 15,
        "SelectRolePanel mainEntrance/btn_upgrade", "LumaronUpgradePanel obj_isMax/btn_up LumaronUpgradePanel/btn_back",
        "SelectRolePanel mainEntrance/obj_Capsule", "LaboratoryPanel trialItems/UButton itemHead(Clone)/UButton obj_trialBtn/gold Image/obj_Close")]
    [InlineData(nameof(DataManager.guideElement), ElementTutorial.OpenModes, ElementTutorial.Done, 14, 0, 16,
        "SelectRolePanel Image/btn_start", "SelectGameModePanel row/element", "ElementChallengePanel Image/btn_start", "fight",
        "SelectRolePanel mainEntrance/obj_Capsule", "LaboratoryPanel Image/obj_GetBtn Image/obj_Close")]
    [InlineData(nameof(DataManager.guideEndless), ModeTutorial.OpenModes, ModeTutorial.Done, 15, 0, 20,
        "SelectRolePanel Image/btn_start", "SelectGameModePanel row/endless", "EndlessPanel list/btn_start", "fight")]
    [InlineData(nameof(DataManager.guideHolyUpLv), RelicTutorial.Upgrade, RelicTutorial.Done, 16, 0, 20,
        "SelectRolePanel mainEntrance/obj_holyBtn", "HolySelectPanel Image/btn_up", "HolyUpgradePanel n0/UButton upLvBtn/btn_up Image/btn_back",
        "HolySelectPanel Image/btn_back")]
    [InlineData(nameof(DataManager.guideMatLevel), ModeTutorial.OpenModes, ModeTutorial.Done, 17, 0, 20,
        "SelectRolePanel Image/btn_start", "SelectGameModePanel row/crystal", "ResLevelPreparPanel Image/btn_start", "fight")]
    [InlineData(nameof(DataManager.guideRune), RuneTutorial.Open, RuneTutorial.Done, 18, 1, 20,
        "SelectRolePanel mainEntrance/obj_runeBtn", "DevicesPanelNew Object/oneKey Object/btn_back")]
    [InlineData(nameof(DataManager.guideBossLevel), BossTutorial.OpenModes, BossTutorial.Done, 18, 2, 21,
        "SelectRolePanel Image/btn_start", "SelectGameModePanel row/boss", "ChallengesPanel ChallengesPanel/Image")]
    [InlineData(nameof(DataManager.guideUniverseLevel), ModeTutorial.OpenModes, ModeTutorial.Done, 25, 5, 30,
        "SelectRolePanel Image/btn_start", "SelectGameModePanel row/squad", "EquipLevelShowPanel info/btn_search")]
    public void The_hints_of_a_tutorial_lead_through_it_and_do_not_return(
        string tutorial, int from, int to, int passedLevel, int passedHardLevel, int level, params string[] hints)
    {
        using (var game = StartGame(tutorial, from, passedLevel, passedHardLevel, level))
        {
            Assert.Equal(hints, FollowHints(game));
            Preferences.Flush();
        }
        using (var game = new ScreensWorld(dataFolder: folder))
        {
            new MenuPlayer(game).Click("btn_start", "MainPanel");
            Assert.Empty(FollowHints(game));
            Assert.Equal(to, typeof(DataManager).GetProperty(tutorial)!.GetValue(game.Profile));
        }
    }

    [Fact]
    public void The_first_visit_to_the_fusion_teaches_it_once()
    {
        using var game = StartGame(nameof(DataManager.guideCardPoly), FusionTutorial.Open, FeatureUnlocks.FusionStage, -1, 9);
        var player = new MenuPlayer(game);
        player.Click("obj_cardPolyBtn", "SelectRolePanel");
        Assert.Equal(["CardPolymerizationPanel btn_oneKey/gold btn_fuse/gold CardPolymerizationPanel/obj_ShowCard"], FollowHints(game));

        player.Click("obj_cardPolyBtn", "SelectRolePanel");
        Assert.Empty(FollowHints(game));
    }

    /// <summary>The player enters the lobby, with what the tutorials ask for.</summary>
    private ScreensWorld StartGame(string tutorial, int step, int passedLevel, int passedHardLevel, int level)
    {
        const int card = 101, spareCard = 134, device = 704, rune = 360;
        var game = new ScreensWorld(dataFolder: folder);
        var profile = game.Profile;
        game.ChooseName();
        foreach (var property in typeof(DataManager).GetProperties())
        {
            if (!property.Name.StartsWith("guide", StringComparison.Ordinal)) continue;
            property.SetValue(profile, property.Name == tutorial ? step : CompletedStep);
        }
        profile.savePassChapterI = passedLevel;
        profile.savePassDiffChapterI = passedHardLevel;
        // No sign-in covers the lobby, and the first ranked battle was yesterday.
        profile.IsHaveFuli = false;
        profile.SecondPvpIndex = 2;
        profile.SetSaveData();
        Store.UpgradeItemLevel(PlayerLevel, level);
        Store.AddCoin(100000);
        foreach (var material in (int[])[LucePieces, Jade, EnergyCrystal]) Store.AddItemCount(material, 1000);
        foreach (var item in (int[])[spareCard, card, card, card + 1, card + 2, device]) Store.AddItemCount(item, 1);
        if (tutorial != nameof(DataManager.guidePickCard)) Store.AddItemCount(Luce, 1);
        profile.AddRuneNum(rune, 1, 1);
        new MenuPlayer(game).Click("btn_start", "MainPanel");
        return game;
    }

    /// <summary>
    /// Goes on until the player is in the lobby without a hint, or in a battle of the story or the tower, after which another one follows.
    /// </summary>
    private static List<string> FollowHints(ScreensWorld game)
    {
        List<string> visitedHints = [];
        game.Run(StepsUntilHint);
        for (var steps = 0; !ScreenChecker.IsHome; steps++)
        {
            Assert.True(steps < MaxSteps, $"only got to {string.Join(' ', Newcomer.VisibleScreens)} after {string.Join(", ", visitedHints)}");
            if (game.IsOpen("LoadingPanel"))
            {
                game.RunUntil(() => !game.IsOpen("LoadingPanel"));
            }
            else if (game.IsOpen("GamePanel"))
            {
                visitedHints.Add("fight");
                if (game.Profile.gameMode is GameMode.剧情 or GameMode.无尽) break;
                Win(game);
            }
            else if (game.IsOpen("GuidePanel") && !game.IsOpen("GetNewPanel"))
            {
                var (screen, button) = FindTarget();
                if (visitedHints.LastOrDefault()?.StartsWith(screen + " ", StringComparison.Ordinal) == true) visitedHints[^1] += " " + button;
                else visitedHints.Add($"{screen} {button}");
                game.Click(GuidePanel.Instance!.guide.finger);
            }
            else
            {
                game.Tap(Key.Escape);
            }
            game.Run(StepsUntilHint);
        }
        return visitedHints;
    }

    private static void Win(ScreensWorld game)
    {
        if (game.Profile.gameMode == GameMode.PVP) UGameEventDispatcher.dispatcherEvent(null, new GameResultEvent(true));
        else GamePanel.Instance!.TestGameWin();
        game.Run(StepsUntilResult);
    }

    /// <summary>What a click on the hint reaches.</summary>
    private static (string Screen, string Button) FindTarget()
    {
        var canvasGroup = GuidePanel.Instance!.Get<CanvasGroup>()!;
        canvasGroup.blocksRaycasts = false;
        var target = UISystem.FindTopmostAt(GuidePanel.Instance.guide.finger.ScreenCenter())!;
        canvasGroup.blocksRaycasts = true;
        target = target.GetInParents<Control>()?.Object ?? target;
        return (target.GetInParents<UVisualPanel>()!.Name, $"{target.Transform.Parent!.Object.Name}/{target.Name}");
    }
}
