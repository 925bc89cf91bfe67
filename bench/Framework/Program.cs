// Measures the framework on one core, in milliseconds. Ends with an error if a limit is exceeded.
using Bench;
using Engine;

var dataFolder = Directory.CreateTempSubdirectory("bench").FullName;
World.Reset(new WorldServices { DataFolder = dataFolder });
ComponentType.Register(typeof(UPanelManager).Assembly);

Measure.Report("reading the tables and prices", Measure.Time(1, () =>
{
    World.Reset();
    UDataManager.GetValueById<UDataItem>(1);
    UPaymentConfigManager.Initialize();
}), 50);

World.Reset(new WorldServices { DataFolder = dataFolder });
var keys = Enumerable.Range(0, 126).Select(i => "value" + i).ToArray();
var round = 0;
Measure.Report("a frame that saves 126 values", Measure.Time(10, () =>
{
    round++;
    foreach (var key in keys) UPlayerUtils.Save(key, $"{round}_3,{round}_0;");
    World.Step();
}), 1);
Measure.Report("reading 126 values", Measure.Time(10, () =>
{
    foreach (var key in keys) UPlayerUtils.GetInt(key, 0);
}), 0.1);

UGameEventDispatcher.addListener("bench", static (_, _) => { });
var gameEvent = new UGameEvent("bench");
var bytesBefore = GC.GetAllocatedBytesForCurrentThread();
Measure.Report("an event", Measure.Time(1000, () => UGameEventDispatcher.dispatcherEvent(null, gameEvent)), 0.001);
Measure.Report("bytes that 20000 events leave", GC.GetAllocatedBytesForCurrentThread() - bytesBefore, 2000);

World.Reset();
Directory.Delete(dataFolder, true);
return Measure.ExceededLimits;
