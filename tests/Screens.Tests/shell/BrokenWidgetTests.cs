namespace Game.Tests;

/// <summary>A widget file was broken by editing.</summary>
public sealed class BrokenWidgetTests
{
    [Theory]
    [InlineData("Widgets/MenuButton")]
    [InlineData("Widgets/GoldButton")]
    [InlineData("Widgets/LinkButton")]
    public void An_unreadable_widget_does_not_prevent_the_title_from_opening(string widget)
    {
        using var content = ContentWithBroken(widget);
        using var game = new ScreensWorld(contentFolder: content.Path);

        Assert.Contains(game.Errors, error => error.StartsWith(widget + ".xml: ") && error.Contains("Line 3"));
        Assert.Contains(game.Errors, error => error.StartsWith("UIPrefabs/MainPanel.xml("));
        game.Errors.Clear();
    }

    internal static ContentFolder ContentWithBroken(string template)
    {
        var content = new ContentFolder();
        var (sourceFolder, folder) = (Folders.FindContent(), Path.GetDirectoryName(template)!);
        foreach (var entry in Directory.GetFileSystemEntries(sourceFolder))
        {
            if (Path.GetFileName(entry) != folder) File.CreateSymbolicLink(Path.Combine(content.Path, Path.GetFileName(entry)), entry);
        }
        foreach (var file in Directory.GetFiles(Path.Combine(sourceFolder, folder), "*.xml"))
        {
            content.Add($"{folder}/{Path.GetFileName(file)}", File.ReadAllText(file));
        }
        content.Add(template + ".xml", "<Object>\n  <Image sprite=\n</Object>");
        return content;
    }
}
