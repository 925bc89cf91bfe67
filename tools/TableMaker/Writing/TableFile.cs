namespace TableMaker.Writing;

/// <summary>A finished file: its path below the content folder, and its text.</summary>
public sealed record TableFile(string Path, string Text)
{
    /// <summary>Line endings are the same on all systems.</summary>
    public string Text { get; } = Text.Replace("\r\n", "\n");
}
