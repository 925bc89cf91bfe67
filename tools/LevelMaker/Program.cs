using LevelMaker;

// Without arguments, writes all levels. "read NAME" prints the contents of a level file, "check" verifies all files.
var content = Content.Folder = Folders.FindContent();
World.Reset();
if (args is ["read", var name])
{
    var root = DataObject.FromBytes(File.ReadAllBytes(Path.Combine(content, "Segments", name + ".bytes")));
    if (root != null) LevelPrinter.Print(root, Console.Out);
    return 0;
}
if (args is ["check"])
{
    var damagedLevels = LevelFiles.FindDamaged(content).ToArray();
    foreach (var level in damagedLevels) Console.Error.WriteLine($"{level} doesn't come back as it was written");
    return damagedLevels.Length == 0 ? 0 : 1;
}
try
{
    foreach (var (level, bytes) in LevelFiles.All(content))
    {
        var path = Path.Combine(content, "Segments", level + ".bytes");
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        if (!File.Exists(path) || !File.ReadAllBytes(path).SequenceEqual(bytes)) File.WriteAllBytes(path, bytes);
    }
    return 0;
}
catch (FormatException error)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}
