using Engine;
using TableMaker.Tables;

namespace ModelPlayer;

/// <summary>
/// Simulates a diligent player with one hero: three sessions a day, always the next level if the hero is strong enough, otherwise the best one with
/// pieces of that hero. All income and spending uses the game's own item store, tables and prices.
/// </summary>
public sealed partial class Player
{
    private const int Ally = Heroes.FirstAlly;
    private const int FullStamina = 60, WhilePlaying = 8, FreeStamina = 60, StaminaOfALevel = 20;

    private const int FirstLevels = 8;

    /// <summary>The target power by day, to which prices and rewards were tuned.</summary>
    public static readonly IReadOnlyDictionary<int, int> Plan = new Dictionary<int, int>
    {
        [1] = 7000, [2] = 8700, [3] = 10000, [5] = 14000, [7] = 20000, [9] = 25000, [11] = 30000, [13] = 35500, [18] = 47000, [25] = 64000,
        [30] = 76000, [35] = 90000, [45] = 120000, [50] = 133000, [59] = 148000, [75] = 176000,
    };

    private readonly FixedClock clock = new(new DateTime(2026, 1, 5, 8, 0, 0));
    private readonly DataManager profile;
    private readonly LevelGoalManager levels;
    private readonly Line[] lines;

    private int day = 1;
    private int session;
    private int battles;
    private int stamina;
    private double minutes;
    private double goldIn;
    private double goldOut;

    public List<DayReport> DayReports { get; } = [];
    /// <summary>The number of battles until each of the first levels was completed.</summary>
    public List<int> FirstWins { get; } = [];

    private static UDataSupport Store => UDataSupport.Instance;
    /// <summary>The story soon gives pieces of an ally, who becomes the main hero.</summary>
    private static int Hero => Store.GetItemCount(Ally) > 0 ? Ally : Heroes.First;
    private int Rank => Store.GetItemLevel(profile.GetPlayerQualityId(Hero));
    private int Point => Store.GetItemLevel(profile.GetPlayerPointId(Hero));

    /// <summary>If a folder is given, the profile is saved there, and the game can continue with it.</summary>
    public Player(int seed, string? folder = null)
    {
        Log.Quiet = true;
        World.Reset(new WorldServices { Clock = clock, Dice = new SystemDice(seed), DataFolder = folder });
        ComponentType.Register(typeof(DataManager).Assembly);
        UPaymentConfigManager.Initialize();
        new SceneObject("UIHelp").Add<UIHelp>();
        levels = Content.Template("Objects/LevelGoals")!.Copy().Get<LevelGoalManager>()!;
        profile = Content.Template("Objects/Profile")!.Copy().Get<DataManager>()!;
        World.Step();
        World.Step();
        profile.gameMode = GameMode.剧情;
        lines =
        [
            new(ChapterLevelType.斐恩篇, GameDiffculty.easy, levels.levelInfors),
            new(ChapterLevelType.斐恩篇, GameDiffculty.hard, levels.levelInforsHard),
            new(ChapterLevelType.罗克篇, GameDiffculty.easy, levels.levelInforsLuoke),
            new(ChapterLevelType.罗克篇, GameDiffculty.hard, levels.levelHardInforsLuoke),
        ];
    }

    public FixedClock Clock => clock;

    public Player Play(int days)
    {
        while (day <= days) PlayDay();
        return this;
    }

    /// <summary>Copies the story progress, which is counted here, into the profile and saves it.</summary>
    public void Save()
    {
        profile.savePassChapterI = lines[0].Passed - 1;
        profile.savePassDiffChapterI = lines[1].Passed - 1;
        profile.savePassLKChapterI = lines[2].Passed - 1;
        profile.savePassDiffLKChapterI = lines[3].Passed - 1;
        profile.SaveSelectRoleTeamIds([new PVPRoleId(0, Hero, 0)]);
        // Mark the hints for summoning and fusion as done, and remove the stamina from level-ups, which would have been spent.
        profile.guidePickCard = FirstHeroTutorial.Done;
        profile.guideCardPoly = FusionTutorial.Done;
        Store.UseItemCount(Stamina, Store.GetItemCount(Stamina) - FullStamina);
        // Otherwise the lobby would treat it as an old save and grant the skill points again.
        profile.IsNewVersion = 1;
        OpenNodes();
        profile.SetSaveData();
        World.Step();
    }

    /// <summary>Plays until the hero has this power, even in the middle of a day, but no longer than the given days.</summary>
    public Player GrowTo(int power, int mostDays = 120)
    {
        while (profile.GetPower(Hero) < power && day <= mostDays) PlayDay(power);
        // Select the trained hero.
        profile.SaveSelectRoleTeamIds([new PVPRoleId(0, Hero, 0)]);
        return this;
    }

    private void PlayDay(int enough = int.MaxValue)
    {
        goldIn = 0;
        goldOut = 0;
        minutes = 0;
        BeginDay();
        for (session = 0; session < 3; session++)
        {
            stamina = FullStamina + WhilePlaying;
            do
            {
                TakeWelfare();
                PlayOtherModes();
                Shop();
                if (profile.GetPower(Hero) >= enough) return;
            }
            while (PlayLevel());
            ReadMail();
            DoMissions();
            TakeAchievements();
            if (session == 2) DoTasks();
            VisitStores();
            Equip();
            Shop();
            clock.Pass(5 * 3600);
        }
        var next = Open().Select(level => level.Needs).DefaultIfEmpty().Min();
        var passed = lines.Sum(line => line.Passed);
        DayReports.Add(new DayReport(PlayerExperience.Level, passed, profile.GetPower(Hero), Team(),
            next, goldIn, goldOut, Rank, Point, profile.GetAllGetRole().Count(), minutes, new Dictionary<string, int>(income)));
        clock.Pass(9 * 3600);
        day++;
    }

    /// <summary>The team's power: the three best of the player's heroes and the two that are free to try today.</summary>
    private int Team()
        => profile.GetAllGetRole().Concat(profile.pvpHelper.DailyTestRole.Select(hero => (int)hero)).Distinct()
            .Select(hero => profile.GetPvpPower(hero, false, 0)).OrderDescending().Take(3).Sum();

    /// <summary>Returns false when the stamina is used up.</summary>
    private bool PlayLevel()
    {
        var (line, place) = Choose();
        var costs = CostOf(line, place);
        if (stamina < costs) return false;
        stamina -= costs;
        battles++;
        profile.CountMission(MissionEveryDay.关卡挑战);

        bool isFirst = place == line.Passed, isFeyn = line.Type == ChapterLevelType.斐恩篇, isHard = line.Difficulty == GameDiffculty.hard;
        minutes += isFirst ? MinutesOfALevel : MinutesOfASweep;
        profile.chapterType = line.Type;
        profile.gameDiffculty = line.Difficulty;
        profile.selectChapterI = profile.selectLKChapterI = place;
        var produce = ConfigData.Instance.GetStageProductConfigByLevel(isFeyn ? "普通关卡" : "罗克关卡", place + 1)!;
        foreach (var drop in produce.GetDropResult(true)) Get(drop.itemId, drop.count);
        var row = produce.data;
        Learn(isHard ? isFirst ? row.expAdd1Diff : row.expAdd2Diff : isFirst ? row.expAdd1 : row.expAdd2);
        if (!isFirst) return true;

        line.Passed++;
        if (lines.Sum(won => won.Passed) <= FirstLevels) FirstWins.Add(battles);
        if (isFeyn && isHard) profile.savePassDiffChapterI = place;
        else if (isFeyn) profile.savePassChapterI = place;
        else if (isHard) profile.savePassDiffLKChapterI = place;
        else profile.savePassLKChapterI = place;
        if (isFeyn && line.Passed % 5 == 0) OpenStarBoxes(place / 5, isHard);
        return true;
    }

    private int CostOf(Line line, int place) => line.Levels[place].chapterType == ChapterType.BossChapter ? levels.bossUseTiLi : levels.normalUseTiLi;

    /// <summary>Chooses only levels whose recommended power the hero has, as weaker heroes nearly always lose.</summary>
    private (Line Line, int Place) Choose()
    {
        var power = profile.GetPower(Hero);
        var next = Open().Where(level => power >= level.Needs).OrderBy(level => level.Needs).FirstOrDefault();
        if (next.Line != null) return (next.Line, next.Place);

        var again = from line in lines
                    from place in Enumerable.Range(0, line.Passed)
                    where levels.levelItemInfor[place % 5].rewardPieceName_easy == $"item_{AllyPiece}"
                    orderby line.Levels[place].RecommendPower descending
                    select (line, place);
        return again.FirstOrDefault((lines[0], 0));
    }

    /// <summary>The next level of every story line, with its required power. The second story begins where the first ends.</summary>
    private IEnumerable<(Line Line, int Place, int Needs)> Open()
    {
        for (var i = 0; i < lines.Length; i++)
        {
            var place = lines[i].Passed;
            if (place == lines[i].Levels.Length) continue;
            var buttons = i < 2 ? levels.levelItemInfor : levels.levelItemInforLuoke;
            var isOpen = i switch
            {
                0 => true,
                2 => lines[0].Passed == lines[0].Levels.Length,
                _ => lines[i - 1].Passed >= buttons[place].unLockEasyLv_hardMode,
            };
            if (isOpen) yield return (lines[i], place, lines[i].Levels[place].RecommendPower);
        }
    }

    private sealed record Line(ChapterLevelType Type, GameDiffculty Difficulty, LevelGoalManager.LevelInfor[] Levels)
    {
        public int Passed { get; set; }
    }
}
