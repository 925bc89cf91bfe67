using Engine;
using TableMaker.Tables;

namespace ModelPlayer;

/// <summary>
/// Simulates a diligent player with one hero: three sessions a day, always the next level if the hero is strong enough, otherwise the best one with
/// pieces of that hero. All income and spending uses the game's own item store, tables and prices.
/// </summary>
public sealed partial class SimulatedPlayer
{
    private const int AllyId = Heroes.FirstAlly;
    private const int FullStamina = 60, StaminaWhilePlaying = 8, FreeStamina = 60, StaminaPerLevelUp = 20;

    private const int RecordedFirstLevels = 8;

    /// <summary>The target power by day, to which prices and rewards were tuned.</summary>
    public static readonly IReadOnlyDictionary<int, int> PlannedPower = new Dictionary<int, int>
    {
        [1] = 7000, [2] = 8700, [3] = 10000, [5] = 14000, [7] = 21000, [9] = 25000, [11] = 30000, [13] = 35500, [18] = 47000, [25] = 64000,
        [30] = 76000, [35] = 90000, [45] = 120000, [50] = 133000, [59] = 148000, [75] = 176000,
    };

    private readonly DataManager profile;
    private readonly LevelGoalManager levels;
    private readonly Line[] storyLines;

    private int day = 1;
    private int session;
    private int battles;
    private int stamina;
    private double minutes;
    private double goldEarned;
    private double goldSpent;

    public FixedClock Clock { get; } = new(new DateTime(2026, 1, 5, 8, 0, 0));
    public List<DayReport> DayReports { get; } = [];
    /// <summary>The number of battles until each of the first levels was completed.</summary>
    public List<int> BattlesUntilFirstWins { get; } = [];

    private static UDataSupport Store => UDataSupport.Instance;
    /// <summary>The story soon gives pieces of an ally, who becomes the main hero.</summary>
    private static int HeroId => Store.GetItemCount(AllyId) > 0 ? AllyId : Heroes.First;
    private int Rank => Store.GetItemLevel(profile.GetPlayerQualityId(HeroId));
    private int Point => Store.GetItemLevel(profile.GetPlayerPointId(HeroId));

    /// <summary>If a folder is given, the profile is saved there, and the game can continue with it.</summary>
    public SimulatedPlayer(int seed, string? folder = null)
    {
        Log.IsQuiet = true;
        World.Reset(new WorldServices { Clock = Clock, Dice = new SystemDice(seed), DataFolder = folder });
        ComponentType.Register(typeof(DataManager).Assembly);
        UPaymentConfigManager.Initialize();
        new SceneObject("UIHelp").Add<UIHelp>();
        levels = Content.Template("Objects/LevelGoals")!.Copy().Get<LevelGoalManager>()!;
        profile = Content.Template("Objects/Profile")!.Copy().Get<DataManager>()!;
        World.Step();
        World.Step();
        profile.gameMode = GameMode.剧情;
        storyLines =
        [
            new(ChapterLevelType.斐恩篇, GameDiffculty.easy, levels.levelInfors),
            new(ChapterLevelType.斐恩篇, GameDiffculty.hard, levels.levelInforsHard),
            new(ChapterLevelType.罗克篇, GameDiffculty.easy, levels.levelInforsLuoke),
            new(ChapterLevelType.罗克篇, GameDiffculty.hard, levels.levelHardInforsLuoke),
        ];
    }

    public SimulatedPlayer Play(int days)
    {
        while (day <= days) PlayDay();
        return this;
    }

    /// <summary>Copies the story progress, which is counted here, into the profile and saves it.</summary>
    public void Save()
    {
        profile.savePassChapterI = storyLines[0].PassedLevels - 1;
        profile.savePassDiffChapterI = storyLines[1].PassedLevels - 1;
        profile.savePassLKChapterI = storyLines[2].PassedLevels - 1;
        profile.savePassDiffLKChapterI = storyLines[3].PassedLevels - 1;
        profile.SaveSelectRoleTeamIds([new PVPRoleId(0, HeroId, 0)]);
        // Mark the hints for summoning and fusion as done, and remove the stamina from level-ups, which would have been spent.
        profile.guidePickCard = FirstHeroTutorial.Done;
        profile.guideCardPoly = FusionTutorial.Done;
        Store.UseItemCount(Stamina, Store.GetItemCount(Stamina) - FullStamina);
        // Otherwise the lobby would treat it as an old save and grant the skill points again.
        profile.IsNewVersion = 1;
        UnlockNodes();
        profile.SetSaveData();
        World.Step();
    }

    /// <summary>Plays until the hero has this power, even in the middle of a day, but no longer than the given days.</summary>
    public SimulatedPlayer GrowTo(int power, int maxDays = 120)
    {
        while (profile.GetPower(HeroId) < power && day <= maxDays) PlayDay(power);
        // Select the trained hero.
        profile.SaveSelectRoleTeamIds([new PVPRoleId(0, HeroId, 0)]);
        return this;
    }

    private void PlayDay(int targetPower = int.MaxValue)
    {
        goldEarned = 0;
        goldSpent = 0;
        minutes = 0;
        BeginDay();
        for (session = 0; session < 3; session++)
        {
            stamina = FullStamina + StaminaWhilePlaying;
            do
            {
                TakeWelfare();
                PlayOtherModes();
                BuyUpgrades();
                if (profile.GetPower(HeroId) >= targetPower) return;
            }
            while (PlayLevel());
            ReadMail();
            CompleteMissions();
            TakeAchievements();
            if (session == 2) ClaimTasks();
            VisitStores();
            Equip();
            BuyUpgrades();
            Clock.Advance(5 * 3600);
        }
        var nextPower = OpenLevels().Select(level => level.RequiredPower).DefaultIfEmpty().Min();
        var passedLevels = storyLines.Sum(line => line.PassedLevels);
        DayReports.Add(new DayReport(PlayerExperience.Level, passedLevels, profile.GetPower(HeroId), TeamPower(),
            nextPower, goldEarned, goldSpent, Rank, Point, profile.GetAllGetRole().Count(), minutes, new Dictionary<string, int>(income)));
        Clock.Advance(9 * 3600);
        day++;
    }

    /// <summary>The team's power: the three best of the player's heroes and the two that are free to try today.</summary>
    private int TeamPower()
        => profile.GetAllGetRole().Concat(profile.pvpHelper.DailyTestRole.Select(hero => (int)hero)).Distinct()
            .Select(hero => profile.GetPvpPower(hero, false, 0)).OrderDescending().Take(3).Sum();

    /// <summary>Returns false when the stamina is used up.</summary>
    private bool PlayLevel()
    {
        var (line, index) = ChooseLevel();
        var staminaCost = StaminaCostOf(line, index);
        if (stamina < staminaCost) return false;
        stamina -= staminaCost;
        battles++;
        profile.CountMission(MissionEveryDay.关卡挑战);

        var isFirst = index == line.PassedLevels;
        var isFeyn = line.Type == ChapterLevelType.斐恩篇;
        var isHard = line.Difficulty == GameDiffculty.hard;
        minutes += isFirst ? MinutesPerLevel : MinutesPerSweep;
        profile.chapterType = line.Type;
        profile.gameDiffculty = line.Difficulty;
        profile.selectChapterI = profile.selectLKChapterI = index;
        var rewards = ConfigData.Instance.GetStageProductConfigByLevel(isFeyn ? "普通关卡" : "罗克关卡", index + 1)!;
        foreach (var drop in rewards.GetDropResult(true)) Receive(drop.itemId, drop.count);
        AddExperience(rewards.data.GetExperience(isHard, isFirst));
        if (!isFirst) return true;

        line.PassedLevels++;
        if (storyLines.Sum(storyLine => storyLine.PassedLevels) <= RecordedFirstLevels) BattlesUntilFirstWins.Add(battles);
        if (isFeyn && isHard) profile.savePassDiffChapterI = index;
        else if (isFeyn) profile.savePassChapterI = index;
        else if (isHard) profile.savePassDiffLKChapterI = index;
        else profile.savePassLKChapterI = index;
        if (isFeyn && line.PassedLevels % 5 == 0) OpenStarBoxes(index / 5, isHard);
        return true;
    }

    private int StaminaCostOf(Line storyLine, int index)
        => storyLine.Levels[index].chapterType == ChapterType.BossChapter ? levels.bossUseTiLi : levels.normalUseTiLi;

    /// <summary>Chooses only levels whose recommended power the hero has, as weaker heroes nearly always lose.</summary>
    private (Line StoryLine, int Index) ChooseLevel()
    {
        var power = profile.GetPower(HeroId);
        var nextLevel = OpenLevels().Where(level => power >= level.RequiredPower).OrderBy(level => level.RequiredPower).FirstOrDefault();
        if (nextLevel.StoryLine != null) return (nextLevel.StoryLine, nextLevel.Index);

        var replayLevels =
            from line in storyLines
            from index in Enumerable.Range(0, line.PassedLevels)
            where levels.levelItemInfor[index % 5].rewardPieceName_easy == $"item_{AllyPiece}"
            orderby line.Levels[index].RecommendPower descending
            select (line, index);
        return replayLevels.FirstOrDefault((storyLines[0], 0));
    }

    /// <summary>The next level of every story line, with its required power. The second story begins where the first ends.</summary>
    private IEnumerable<(Line StoryLine, int Index, int RequiredPower)> OpenLevels()
    {
        for (var i = 0; i < storyLines.Length; i++)
        {
            var index = storyLines[i].PassedLevels;
            if (index == storyLines[i].Levels.Length) continue;
            var buttons = i < 2 ? levels.levelItemInfor : levels.levelItemInforLuoke;
            var isOpen = i switch
            {
                0 => true,
                2 => storyLines[0].PassedLevels == storyLines[0].Levels.Length,
                _ => storyLines[i - 1].PassedLevels >= buttons[index].unLockEasyLv_hardMode,
            };
            if (isOpen) yield return (storyLines[i], index, storyLines[i].Levels[index].RecommendPower);
        }
    }

    private sealed record Line(ChapterLevelType Type, GameDiffculty Difficulty, LevelGoalManager.LevelInfor[] Levels)
    {
        public int PassedLevels { get; set; }
    }
}
