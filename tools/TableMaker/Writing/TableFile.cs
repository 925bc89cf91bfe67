namespace TableMaker.Writing;

/// <summary>One finished file: its path below the content folder and its text.</summary>
public sealed record TableFile(string Path, string Text)
{
    /// <summary>Lines end alike, on Windows too.</summary>
    public string Text { get; } = Text.Replace("\r\n", "\n");
}
