using System.Text;
using System.Text.RegularExpressions;

namespace Game.Screens;

/// <summary>Reads the file "CREDITS" of the content, without its Markdown formatting.</summary>
public static partial class Credits
{
    public static string Read()
    {
        var markdown = Encoding.UTF8.GetString(Content.Bytes("CREDITS") ?? []);
        var lines = MarkdownMarks().Replace(markdown, "$1$2$3").Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        // The first line is the file's heading.
        return string.Join("\n\n", lines.Skip(1));
    }

    [GeneratedRegex(@"^- |\*\*(.+?)\*\*|\[(.+?)\]\(.+?\)|`(.+?)`", RegexOptions.Multiline)]
    private static partial Regex MarkdownMarks();
}
