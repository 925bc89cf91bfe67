using TableMaker;

var root = Texts.RepositoryRoot();
foreach (var file in Content.Files(root))
{
    var path = Path.Combine(root, "content", file.Path);
    Directory.CreateDirectory(Path.GetDirectoryName(path)!);
    if (!File.Exists(path) || File.ReadAllText(path) != file.Text) File.WriteAllText(path, file.Text);
}
GrowthReport.Print(Console.Out);
