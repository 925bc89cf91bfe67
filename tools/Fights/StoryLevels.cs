namespace Fights;

/// <summary>The levels of both story lines.</summary>
internal static class StoryLevels
{
    public const int FirstStoryCount = 25;
    public const int SecondStoryCount = 20;

    public static IEnumerable<string> All
        => Enumerable.Range(0, FirstStoryCount).Select(static index => $"F{index}")
            .Concat(Enumerable.Range(0, SecondStoryCount).Select(static index => $"R{index}"))
            .Where(static level => Content.Has("Segments/" + level));
}
