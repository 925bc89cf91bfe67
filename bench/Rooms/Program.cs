using System.Globalization;
using Bench;
using ModelPlayer;

// Opens the menu rooms for a player who has played for months, and fights between them, without a window. Measures how long each room takes to open
// first, how fast long lists respond, and whether memory use stays constant. Ends with an error if a limit is exceeded.
const double MaxFirstOpening = 50, MaxOpening = 30, MaxChange = 8;
const int VisitCount = 6, BattleCount = 50, SettlingBattles = 10;
const double MaxGrowth = 4, MaxGarbage = 1000;
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
var dataFolder = Directory.CreateTempSubdirectory("bench").FullName;
var player = new SimulatedPlayer(1, dataFolder).Play(30);
Collection.Give(DataManager.Instance);
player.Save();

// The first visit includes just-in-time compilation, which the published game doesn't need. Of the others the best counts, because disturbances only
// make a visit longer.
var openingTimes = new Dictionary<string, double>();
for (var round = 0; round < VisitCount; round++)
{
    using var visit = new Visit(dataFolder);
    foreach (var (room, milliseconds, _) in visit.OpenAll())
    {
        openingTimes[room] = Math.Min(openingTimes.GetValueOrDefault(room, double.MaxValue), milliseconds);
    }
}
foreach (var (room, milliseconds) in openingTimes.OrderByDescending(static openingTime => openingTime.Value))
{
    Measure.Report($"the first look at {room}, ms", milliseconds, MaxFirstOpening);
}

var lists = new Dictionary<string, (double Opening, double Change)>();
for (var round = 0; round < VisitCount; round++)
{
    using var game = new RunningGame(dataFolder);
    foreach (var (list, opening, change) in LongLists.MeasureAll(game))
    {
        var (bestOpening, bestChange) = lists.GetValueOrDefault(list, (double.MaxValue, double.MaxValue));
        lists[list] = (Math.Min(bestOpening, opening), Math.Min(bestChange, change));
    }
}
foreach (var (list, (opening, change)) in lists)
{
    Measure.Report($"opening {list}, ms", opening, MaxOpening);
    Measure.Report($"a change in {list}, ms", change, MaxChange);
}

using (var visit = new Visit(dataFolder))
{
    foreach (var (room, _, bytes) in visit.OpenAll(untilIdle: true).OrderByDescending(static room => room.Bytes).Take(5))
    {
        Measure.Report($"bytes that a step leaves in {room} at rest", bytes, MaxGarbage);
    }
    string[] levels = ["F3", "R5", "E12", "F20", "B1", "L1", "X0", "P0", "G0", "Z1"];
    var settledMegabytes = 0.0;
    for (var battle = 1; battle <= BattleCount; battle++)
    {
        visit.Fight(levels[battle % levels.Length]);
        visit.OpenAll();
        if (battle % SettlingBattles != 0) continue;
        var megabytes = GC.GetTotalMemory(forceFullCollection: true) / 1048576.0;
        if (battle == SettlingBattles) settledMegabytes = megabytes;
        Console.WriteLine($"       {megabytes:0.0} MB after {battle} battles, {World.All<Component>().Count} components at work");
        if (battle < BattleCount) continue;
        Measure.Report($"what {BattleCount - SettlingBattles} more battles leave, MB", megabytes - settledMegabytes, MaxGrowth);
    }
}
Directory.Delete(dataFolder, true);
return Measure.ExceededLimits;
