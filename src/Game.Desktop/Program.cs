using System.Reflection;
using Engine;
using Engine.Desktop;
using Game.Data;
using Game.Framework;
using Game.Screens;

Terminal.Join();
if (!DesktopDisplay.IsThere)
{
    Console.Error.WriteLine("Lumaron opens a window, but there is no desktop here. DISPLAY has to name one.");
    return 1;
}
var showsLog = args.Contains("--log");
args = Array.FindAll(args, static argument => argument != "--log");
// "--level E40" goes straight into a fight, for whoever works on it.
if (args is ["--level", ..])
{
    if (args.ElementAtOrDefault(1) is not { } level || !LevelChoice.IsName(level))
    {
        Console.Error.WriteLine("--level takes the name of a level: F0 to F24 and R0 to R19 of the story, F3-hard in its hard form, E1 to E120 of the tower, "
            + "B1, L4, T2, Z5, X0, G0, C0 of the other modes, P0, W0.");
        return 2;
    }
    LevelChoice.Asked = level;
}
// Two games on one folder would write over each other's player.
var folder = Folders.FindData("Lumaron");
using var holder = Folders.Hold(folder);
World.Reset(new WorldServices { DataFolder = holder == null ? null : folder, Device = new DesktopDevice() });
Log.PrintsInfo = showsLog;
foreach (var part in (string[])["Game.Framework", "Game.Data", "Game.Battle", "Game.Screens"]) ComponentType.Register(Assembly.Load(part));
DesktopSettings.Restore();
// Opening the window takes as long as reading what the first steps need, so both go on at once.
var tables = Task.WhenAll(Task.Run(() => ConfigData.Instance), Task.Run(UDataManager.Initialize), Task.Run(() => EffectBook.Current), Task.Run(Begin));
using var window = new GameWindow("Lumaron");
// The pictures of nearly every screen, so that the first one stands there whole.
foreach (var sprite in (string[])["panel", "num_0", "logo"]) Content.Sprite(sprite)?.Picture.ReadAhead();
tables.Wait();
window.Run();
return 0;

void Begin() => Scenes.Load(holder == null ? "AlreadyOpen" : IsWhole() ? "Start" : "Damaged");

// Without these every screen would fail.
static bool IsWhole() => RosterHero.All.Length > 0 && Array.TrueForAll(["Objects/Profile", "Objects/LevelGoals"], Content.IsReadable);
