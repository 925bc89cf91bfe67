using System.Xml;
using Bench;
using Engine;
using Game.Tests;

// Measures the data layer on one core, in milliseconds. Ends with an error if a limit is exceeded.

Log.IsQuiet = true;
var dataFolder = Directory.CreateTempSubdirectory("bench").FullName;
World.Reset(new WorldServices { DataFolder = dataFolder });
Measure.Report("reading all tables for the first time", Measure.Once(() => _ = ConfigData.Instance), 300);
var (tableMilliseconds, plainMilliseconds) = MeasureAlternating(ConfigData.Instance.loadConfigData, ReadPlainFiles);
Measure.Report("reading all tables again", tableMilliseconds, 2 * plainMilliseconds);

UDataSupport.Instance = new UDataSupportImpl();
ComponentType.Register(typeof(DataManager).Assembly);
var profile = Content.Template("Objects/Profile")!.Copy().Get<DataManager>()!;
World.Step();
var round = 0;
Measure.Report("a save of the whole profile", Measure.Time(1, () =>
{
    round++;
    Array.Fill(profile.chapterStars, round % 4);
    Array.Fill(profile.LKchapterStarsDiff, round % 3);
    profile.savePassChapterI = round;
    profile.SetSaveData();
}), 1);

MaxedPlayer.Fill(profile);
// Each hero is computed only once, in at most 50 microseconds.
Measure.Report("24 heroes by power", Measure.Time(100, () => profile.GetHaveRoleId()), 24 * 0.05);
var pvp = profile.pvpHelper;
Measure.Report("meeting other players", Measure.Time(5, () =>
{
    foreach (var mode in Enum.GetValues<SendMode>()) _ = Json.Write(new JsonSend().Serialize(mode));
    for (var match = 0; match < 10; match++) pvp.GetRandomPlayer();
    profile.pvpType = PVPType.擂台赛;
    for (var rival = 0; rival < 4; rival++) pvp.GenerateLocalUser(rival, false);
    profile.pvpType = PVPType.角斗场;
    pvp.GenerateJuedouUser(3);
    profile.pvpType = PVPType.普通;
}), 20);
World.RunQuit();
Directory.Delete(dataFolder, true);
return Measure.ExceededLimits;

// Reads the table files without interpreting them, for comparison.
static void ReadPlainFiles()
{
    foreach (var file in Directory.GetFiles(Path.Combine(Content.Folder, "ConfigData")))
    {
        using var xml = XmlReader.Create(file);
        while (xml.Read())
        {
            while (xml.MoveToNextAttribute()) _ = xml.Value;
        }
    }
}

// Alternates both actions, so that they run under the same conditions, each without the other's garbage.
static (double First, double Second) MeasureAlternating(Action first, Action second)
{
    double bestFirst = double.MaxValue, bestSecond = double.MaxValue;
    for (var round = 0; round < 25; round++)
    {
        bestFirst = Math.Min(bestFirst, MeasureAlone(first));
        bestSecond = Math.Min(bestSecond, MeasureAlone(second));
    }
    return (bestFirst, bestSecond);
}

static double MeasureAlone(Action action)
{
    GC.Collect();
    return Measure.Once(action);
}
