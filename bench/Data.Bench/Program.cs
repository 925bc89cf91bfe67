using System.Diagnostics;
using System.Xml;
using Engine;
using Game.Tests;

// The cost of the data layer. The results are too high on a busy machine.

Log.Quiet = true;
var data = Directory.CreateTempSubdirectory("bench").FullName;
World.Reset(new WorldServices { DataFolder = data });
var cold = Time(() => _ = ConfigData.Instance);
Tell("all tables, cold", cold, 300);
var (warm, bare) = BestOfBoth(ConfigData.Instance.loadConfigData, ReadBare);
Tell("all tables, warm", warm, 2 * bare);

UDataSupport.Instance = new UDataSupportImpl();
ComponentType.Register(typeof(DataManager).Assembly);
var profile = Content.Template("Objects/Profile")!.Copy().Get<DataManager>()!;
World.Step();
var round = 0;
Tell("a save of the whole profile", Best(15, () =>
{
    round++;
    Array.Fill(profile.chapterStars, round % 4);
    Array.Fill(profile.LKchapterStarsDiff, round % 3);
    profile.savePassChapterI = round;
    profile.SetSaveData();
}), 1);

MaxedPlayer.Fill(profile);
// Each hero is computed only once, in at most 50 microseconds.
Tell("24 heroes by power", Best(3000, () => profile.GetHaveRoleId()), 24 * 0.05);
var pvp = profile.pvpHelper;
Tell("meeting other players", Best(100, () =>
{
    foreach (var board in Enum.GetValues<SendMode>()) _ = Json.Write(new JsonSend().Serialize(board));
    for (var match = 0; match < 10; match++) pvp.GetRandomPlayer();
    profile.pvpType = PVPType.擂台赛;
    for (var rival = 0; rival < 4; rival++) pvp.GenerateLocalUser(rival, false);
    profile.pvpType = PVPType.角斗场;
    pvp.GenerateJuedouUser(3);
    profile.pvpType = PVPType.普通;
}), 20);
World.RunQuit();
Directory.Delete(data, true);

// Reads the table files without interpreting them, for comparison.
static void ReadBare()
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

static double Best(int rounds, Action action) => Enumerable.Range(0, rounds).Min(_ => Time(action));

// Alternates both actions, so that they run under the same conditions, each without the other's garbage.
static (double One, double Other) BestOfBoth(Action one, Action other)
{
    var rounds = Enumerable.Range(0, 25).Select(_ => (One: TimeAlone(one), Other: TimeAlone(other))).ToList();
    return (rounds.Min(round => round.One), rounds.Min(round => round.Other));
}

static double TimeAlone(Action action)
{
    GC.Collect();
    return Time(action);
}

static double Time(Action action)
{
    var start = Stopwatch.GetTimestamp();
    action();
    return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
}

static void Tell(string what, double took, double limit)
{
    Console.WriteLine(FormattableString.Invariant($"{what,-30}{took,8:0.00} ms of {limit:0.00}{(took > limit ? "  TOO SLOW" : "")}"));
    if (took > limit) Environment.ExitCode = 1;
}
