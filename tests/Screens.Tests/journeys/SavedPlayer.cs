namespace Game.Tests;

/// <summary>
/// Saved games of a simulated player. They are stored, so that a change of rewards or prices doesn't change what these players own and the
/// lists of their buttons. To replace one, save it with tools/ModelPlayer and copy its file to players/DAYS-days.
/// </summary>
internal static class SavedPlayer
{
    public static void CopyTo(string folder, int days)
        => File.Copy(Path.Combine(AppContext.BaseDirectory, $"journeys/players/{days}-days"), Path.Combine(folder, "preferences-000001"));
}
