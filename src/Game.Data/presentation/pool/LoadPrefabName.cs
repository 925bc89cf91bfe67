namespace Game.Data;

/// <summary>The list of all templates that a pool can copy: a path below "Prefab/" on each line.</summary>
public static class LoadPrefabName
{
    public static List<string> GetListFile()
    {
        var paths = new List<string>();
        using var lines = new StringReader(Content.Text("PrefabName") ?? "");
        while (lines.ReadLine() is { } path) paths.Add(path);
        return paths;
    }
}
