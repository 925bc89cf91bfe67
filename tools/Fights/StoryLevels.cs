namespace Fights;

/// <summary>The levels of both story lines.</summary>
internal static class StoryLevels
{
    public const int First = 25;
    public const int Second = 20;

    public static IEnumerable<string> All
        => Enumerable.Range(0, First).Select(static place => $"F{place}").Concat(Enumerable.Range(0, Second).Select(static place => $"R{place}"))
        .Where(static level => Content.Has("Segments/" + level));
}
