using System.Diagnostics;
using Engine;

// Starts the game as players do, with an observer inside, and measures the time until the title appears and the memory used. Only the CPU's work
// counts: the graphics driver draws nothing. Ends with an error if a limit is exceeded.
var dataFolder = Directory.CreateTempSubdirectory("bench");
// The first run only builds the game if necessary.
RunGame("build");
var exitCode = RunGame("watch");
dataFolder.Delete(true);
return exitCode;

int RunGame(string task)
{
    var startInfo = new ProcessStartInfo(Path.Combine(Path.GetDirectoryName(Folders.FindContent())!, "play"))
    {
        Environment =
        {
            ["DOTNET_STARTUP_HOOKS"] = typeof(StartupHook).Assembly.Location,
            [StartupHook.TaskVariable] = task,
            ["GALLIUM_NOOP"] = "1",
            ["GAME_DATA"] = dataFolder.FullName,
        },
    };
    using var game = Process.Start(startInfo)!;
    game.WaitForExit();
    return game.ExitCode;
}
