namespace Engine;

/// <summary>The key-value store of settings and saves: memory first, one transaction per frame.</summary>
public static class Preferences
{
    internal static void Open(string? folder) { }
    public static string? Get(string key) => throw new NotImplementedException();
    public static void Set(string key, string value) => throw new NotImplementedException();
    public static bool Has(string key) => throw new NotImplementedException();
    public static void Delete(string key) => throw new NotImplementedException();
    /// <summary>Asks for all changes to be kept; joins the transaction of this frame and doesn't wait for the disk.</summary>
    public static void Save() { }
    internal static void CommitFrame() { }
    /// <summary>Writes everything and waits for it: at the end of the program.</summary>
    public static void Flush() { }
}
