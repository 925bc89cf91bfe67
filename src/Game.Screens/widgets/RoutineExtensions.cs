namespace Game.Screens;

public static class RoutineExtensions
{
    /// <summary>Starts the routine method of that name, and ends the copy that may still be running.</summary>
    public static void RestartRoutine(this Component host, string method, object? argument = null)
    {
        host.StopRoutine(method);
        host.StartRoutine(method, argument);
    }
}
