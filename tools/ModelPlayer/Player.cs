using Engine;
using Game;

namespace ModelPlayer;

/// <summary>
/// A diligent player with one hero: three sessions a day, every open level as soon as he is strong enough, else the best level that
/// has his hero's pieces. All he gets and pays goes through the game's own item store, tables and prices.
/// </summary>
public sealed partial class Player
{
    private const int FirstHero = 505, Ally = 501, Pieces = 551;
    private const int Stamina = 60, WhilePlaying = 8, FreeStamina = 60, PerLevelUp = 20;
    private const int DaysUntilDaring = 2;
    private const float Daring = 0.93f;

    private readonly DataManager profile;
    private readonly LevelGoalManager levels;
    private readonly FixedClock clock = new(new DateTime(2026, 1, 5, 8, 0, 0));
    private readonly Line[] lines;

    private int day = 1;
    private int lastWin = 1;
    private int stamina;
    private int taken;
    private int activity;
    private int cardDays;
    private int news;
    private int goldIn;
    private int goldOut;

    public List<Evening> Evenings { get; } = [];

    private static UDataSupport Store => UDataSupport.Instance;
    /// <summary>The story soon brings the pieces of an ally, with whom he goes on.</summary>
    private static int Hero => Store.GetItemCount(Ally) > 0 ? Ally : FirstHero;
    private static int PlayerLevel => Store.GetItemLevel((int)ItemIdEnum.角色等级);
    private int Rank => Store.GetItemLevel(profile.GetPlayerQualityId(Hero));
    private int Point => Store.GetItemLevel(profile.GetPlayerPointId(Hero));

    private int seed;
    public Player(int seed)
    {
        this.seed = seed;
        World.Reset(new WorldServices { Clock = clock, Dice = new SystemDice(seed) });
        ComponentType.Register(typeof(DataManager).Assembly);
        UPaymentConfigManager.Initialize();
        new SceneObject("UIHelp").Add<UIHelp>();
        levels = Content.Template("Objects/LevelGoals")!.Copy().Get<LevelGoalManager>()!;
        profile = Content.Template("Objects/Profile")!.Copy().Get<DataManager>()!;
        for (int i = 0; i < 40; i++) World.Step();
        profile.gameMode = GameMode.剧情;
        lines =
        [
            new(ChapterLevelType.斐恩篇, GameDiffculty.easy, levels.levelInfors), new(ChapterLevelType.斐恩篇, GameDiffculty.hard, levels.levelInforsHard),
            new(ChapterLevelType.罗克篇, GameDiffculty.easy, levels.levelInforsLuoke),
            new(ChapterLevelType.罗克篇, GameDiffculty.hard, levels.levelHardInforsLuoke),
        ];
    }

    public Player Play(int days)
    {
        for (; day <= days; day++)
        {
            (goldIn, goldOut) = (0, 0);
            profile.ResetMissionData();
            (taken, activity) = (0, 0);
            for (int session = 0; session < 3; session++)
            {
                stamina = Stamina + WhilePlaying + (session > 0 ? FreeStamina : 0);
                news = 2;
                do
                {
                    TakeDailyThings();
                    Shop();
                }
                while (PlayLevel());
                DoMissions();
                Equip();
                Shop();
                clock.Pass(5 * 3600);
            }
            var next = Open().MinBy(level => level.Needs);
            Evenings.Add(new Evening(
                PlayerLevel, lines.Sum(line => line.Passed), profile.GetPower(Hero), next.Needs, goldIn, goldOut, Rank, Point));
            if (seed == 1) Console.WriteLine($"{day,3} {Debug()}");
            clock.Pass(9 * 3600);
        }
        return this;
    }

    private bool PlayLevel()
    {
        int power = profile.GetPower(Hero);
        float dares = day - lastWin >= DaysUntilDaring ? Daring : 1;
        var next = Open().Where(level => news > 0 && power >= level.Needs * dares).OrderBy(level => level.Needs).FirstOrDefault();
        var (line, place) = next.Line != null ? (next.Line, next.Place) : BestWithPieces();
        int costs = line.Levels[place].chapterType == ChapterType.BossChapter ? levels.bossUseTiLi : levels.normalUseTiLi;
        if (stamina < costs) return false;
        stamina -= costs;

        bool isFirst = place == line.Passed;
        profile.chapterType = line.Type;
        profile.gameDiffculty = line.Difficulty;
        profile.selectChapterI = profile.selectLKChapterI = place;
        bool isFeyn = line.Type == ChapterLevelType.斐恩篇, isHard = line.Difficulty == GameDiffculty.hard;
        var produce = ConfigData.Instance.GetStageProductConfigByLevel(isFeyn ? "普通关卡" : "罗克关卡", place + 1)!;
        foreach (var drop in produce.GetDropResult(true)) Get(drop.itemId, drop.count);
        Learn(isHard ? isFirst ? produce.data.expAdd1Diff : produce.data.expAdd2Diff : isFirst ? produce.data.expAdd1 : produce.data.expAdd2);
        if (!isFirst) return true;

        news--;
        lastWin = day;
        line.Passed++;
        if (isFeyn && isHard) profile.savePassDiffChapterI = place;
        else if (isFeyn) profile.savePassChapterI = place;
        else if (isHard) profile.savePassDiffLKChapterI = place;
        else profile.savePassLKChapterI = place;
        if (line.Passed % 5 == 0 && isFeyn) OpenStarBoxes(place / 5, isHard);
        return true;
    }

    /// <summary>The next level of every line, with the power it asks for.</summary>
    private IEnumerable<(Line Line, int Place, int Needs)> Open()
    {
        for (int i = 0; i < lines.Length; i++)
        {
            var line = lines[i];
            if (line.Passed == line.Levels.Length || i == 2 && lines[0].Passed < lines[0].Levels.Length) continue;
            if (i == 1 && levels.levelItemInfor[line.Passed].unLockEasyLv_hardMode > lines[0].Passed) continue;
            if (i == 3 && levels.levelItemInforLuoke[line.Passed].unLockEasyLv_hardMode > lines[2].Passed) continue;
            yield return (line, line.Passed, line.Levels[line.Passed].RecommendPower);
        }
    }

    private (Line Line, int Place) BestWithPieces()
    {
        var found = from line in lines
                    from place in Enumerable.Range(0, line.Passed)
                    where levels.levelItemInfor[place % 5].rewardPieceName_easy == $"item_{Pieces}"
                    orderby line.Levels[place].RecommendPower descending
                    select (line, place);
        return found.FirstOrDefault((lines[0], 0));
    }

    private sealed record Line(ChapterLevelType Type, GameDiffculty Difficulty, LevelGoalManager.LevelInfor[] Levels)
    {
        public int Passed { get; set; }
    }
}
