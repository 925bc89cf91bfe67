using System.Reflection;
using Engine;
using Engine.Desktop;
using Game.Data;
using Game.Framework;
using Game.Screens;

Terminal.AttachToConsole();
if (!DesktopDisplay.IsAvailable)
{
    Console.Error.WriteLine("Lumaron opens a window, but there is no desktop here. DISPLAY has to name one.");
    return 1;
}
var printsLog = args.Contains("--log");
args = Array.FindAll(args, static argument => argument != "--log");
// "--level E40" starts a level directly, for development.
if (args is ["--level", ..])
{
    var level = args.ElementAtOrDefault(1);
    if (level == null || !LevelShortcuts.IsLevelName(level))
    {
        Console.Error.WriteLine(
            "--level takes the name of a level: F0 to F24 and R0 to R19 of the story, F3-hard in its hard form, "
            + "E1 to E120 of the tower, B1, L4, T2, Z5, X0, G0, C0 of the other modes, P0, W0.");
        return 2;
    }
    LevelShortcuts.RequestedLevel = level;
}
// Two running games must not write to the same save folder.
var dataFolder = Folders.FindData("Lumaron");
using var folderLock = Folders.TryLock(dataFolder);
World.Reset(new WorldServices { DataFolder = folderLock == null ? null : dataFolder, Device = new DesktopDevice() });
Log.PrintsInfo = printsLog;
foreach (var assemblyName in (string[])["Game.Framework", "Game.Data", "Game.Battle", "Game.Screens"])
{
    ComponentType.Register(Assembly.Load(assemblyName));
}
DesktopSettings.Restore();
// Loading the tables takes as long as opening the window, so both run in parallel.
var loading = Task.WhenAll(
    Task.Run(() => ConfigData.Instance), Task.Run(UDataManager.Initialize), Task.Run(() => EffectLibrary.Current), Task.Run(LoadScene));
using var window = new GameWindow("Lumaron");
// Preload the pictures that nearly every screen uses, so that the first screen appears complete.
foreach (var spriteName in (string[])["panel", "num_0", "logo"]) Content.Sprite(spriteName)?.Picture.ReadAhead();
loading.Wait();
window.Run();
return 0;

void LoadScene()
{
    if (folderLock == null) Scenes.Load("StartupError");
    else if (IsContentComplete()) Scenes.Load("Start");
    else Scenes.Load("Damaged");
}

// Without these files every screen would fail.
static bool IsContentComplete()
    => RosterHero.All.Length > 0
       && Array.TrueForAll(["Objects/Profile", "Objects/LevelGoals"], Content.IsReadable)
       && Json.Read(Content.Text("CFG/UDataItem")) != null;
