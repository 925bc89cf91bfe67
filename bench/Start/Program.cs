using System.Diagnostics;
using Engine;

// Starts the game as players do, with an observer inside, and measures the time until the title appears and the memory used. Only the CPU's work
// counts: the graphics driver draws nothing. Ends with an error if a limit is exceeded.
var data = Directory.CreateTempSubdirectory("bench");
// The first run only builds the game if necessary.
Play("build");
var missed = Play("watch");
data.Delete(true);
return missed;

int Play(string task)
{
    var start = new ProcessStartInfo(Path.Combine(Path.GetDirectoryName(Folders.FindContent())!, "play"))
    {
        Environment =
        {
            ["DOTNET_STARTUP_HOOKS"] = typeof(StartupHook).Assembly.Location,
            [StartupHook.Task] = task,
            ["GALLIUM_NOOP"] = "1",
            ["GAME_DATA"] = data.FullName,
        },
    };
    using var game = Process.Start(start)!;
    game.WaitForExit();
    return game.ExitCode;
}
