using System.Diagnostics;
using Engine;

// Starts the game as players do, with an observer inside, and tells how long they wait for the title and how much memory it took.
// Only the processor's work counts: the driver takes all calls and draws nothing. It ends with an error when a bar is missed.
var data = Directory.CreateTempSubdirectory("bench");
// The first time only builds what has changed.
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
