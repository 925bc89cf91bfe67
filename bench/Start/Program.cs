using System.Diagnostics;

// Starts the game itself, with an observer inside, and tells how long the player waits for the title and how much memory it took.
// Only the processor's work counts: the driver takes all calls and draws nothing. It ends with an error when a bar is missed.
var data = Directory.CreateTempSubdirectory("bench");
var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Game.Desktop"))
{
    Environment =
    {
        ["DOTNET_STARTUP_HOOKS"] = typeof(StartupHook).Assembly.Location,
        ["GALLIUM_NOOP"] = "1",
        ["GALLIUM_THREAD"] = "0",
        ["GAME_DATA"] = data.FullName,
    },
};
using var game = Process.Start(start)!;
game.WaitForExit();
data.Delete(true);
return game.ExitCode;
