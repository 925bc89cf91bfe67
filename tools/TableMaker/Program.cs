using TableMaker;

string root = Texts.RepositoryRoot();
foreach (var file in Content.Files(root))
{
    string path = Path.Combine(root, "content", file.Path);
    Directory.CreateDirectory(Path.GetDirectoryName(path)!);
    File.WriteAllText(path, file.Text);
}
GrowthReport.Print(Console.Out);
