using System.Globalization;
using Bench;

// Opens the menu rooms for a player who has played for months, and fights between them, without a window. Measures how long each room takes to open
// first, how fast long lists respond, and whether memory use stays constant. Ends with an error if a limit is exceeded.
const double FirstLook = 50, Opening = 30, Change = 8;
const int Visits = 6, Battles = 50, Settled = 10;
const double Growth = 4, Rubbish = 1000;
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
var data = Directory.CreateTempSubdirectory("bench").FullName;
var owner = new ModelPlayer.Player(1, data).Play(30);
Collection.Give(DataManager.Instance);
owner.Save();

// The first visit includes just-in-time compilation, which the published game doesn't need. Of the others the best counts, because disturbances only
// make a visit longer.
var looks = new Dictionary<string, double>();
for (var round = 0; round < Visits; round++)
{
    using var visit = new Visit(data);
    foreach (var (room, milliseconds, _) in visit.OpenAll()) looks[room] = Math.Min(looks.GetValueOrDefault(room, double.MaxValue), milliseconds);
}
foreach (var (room, milliseconds) in looks.OrderByDescending(static look => look.Value)) Measure.Report($"the first look at {room}, ms",
    milliseconds, FirstLook);

var lists = new Dictionary<string, (double Opening, double Change)>();
for (var round = 0; round < Visits; round++)
{
    using var game = new RunningGame(data);
    foreach (var (list, opening, change) in LongLists.Look(game))
    {
        var (bestOpening, bestChange) = lists.GetValueOrDefault(list, (double.MaxValue, double.MaxValue));
        lists[list] = (Math.Min(bestOpening, opening), Math.Min(bestChange, change));
    }
}
foreach (var (list, (opening, change)) in lists)
{
    Measure.Report($"opening {list}, ms", opening, Opening);
    Measure.Report($"a change in {list}, ms", change, Change);
}

using (var visit = new Visit(data))
{
    foreach (var (room, _, bytes) in visit.OpenAll(untilRest: true).OrderByDescending(static room => room.Bytes).Take(5))
    {
        Measure.Report($"bytes that a step leaves in {room} at rest", bytes, Rubbish);
    }
    string[] levels = ["F3", "R5", "E12", "F20", "B1", "L1", "X0", "P0", "G0", "Z1"];
    var settled = 0.0;
    for (var battle = 1; battle <= Battles; battle++)
    {
        visit.Fight(levels[battle % levels.Length]);
        visit.OpenAll();
        if (battle % Settled != 0) continue;
        var megabytes = GC.GetTotalMemory(true) / 1048576.0;
        if (battle == Settled) settled = megabytes;
        Console.WriteLine($"       {megabytes:0.0} MB after {battle} battles, {World.All<Component>().Count} components at work");
        if (battle == Battles) Measure.Report($"what {Battles - Settled} more battles leave, MB", megabytes - settled, Growth);
    }
}
Directory.Delete(data, true);
return Measure.Missed;
