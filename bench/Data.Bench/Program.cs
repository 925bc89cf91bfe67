using System.Diagnostics;
using System.Xml;
using Engine;
using Game;
using Game.Tests;

// What the data layer may cost. Begin it with "taskset -c 0" to measure on one core.
const int Rounds = 15;

Log.Quiet = true;
var data = Directory.CreateTempSubdirectory("bench").FullName;
World.Reset(new WorldServices { DataFolder = data });
var cold = Time(() => _ = ConfigData.Instance);
Tell("all tables, cold", cold, 300);
Tell("all tables, warm", Best(ConfigData.Instance.loadConfigData), 2 * Best(ReadBare));

UDataSupport.Instance = new UDataSupportImpl();
ComponentType.Register(typeof(DataManager).Assembly);
var profile = Content.Template("Objects/Profile")!.Copy().Get<DataManager>()!;
World.Step();
var round = 0;
Tell("a save of the whole profile", Best(() =>
{
    round++;
    Array.Fill(profile.chapterStars, round % 4);
    Array.Fill(profile.LKchapterStarsDiff, round % 3);
    profile.savePassChapterI = round;
    profile.SetSaveData();
}), 1);

MaxedPlayer.Fill(profile);
// Each hero is computed once, in 50 microseconds at most.
Tell("24 heroes by power", Best(() => profile.GetHaveRoleId(), 1000), 24 * 0.05);
World.RunQuit();
Directory.Delete(data, true);

// The same files, looked at but not taken apart.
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

static double Best(Action action, int rounds = Rounds) => Enumerable.Range(0, rounds).Min(_ => Time(action));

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
