namespace Game.Data;

/// <summary>
/// A saved list of numbers or flags: "3_0_7_". If it is read with a length, missing entries are 0 and surplus ones are ignored.
/// </summary>
internal static class NumberList
{
    public static List<int> Read(string key) => SaveText.ParseList(UPlayerUtils.GetString(key, ""), 1, numbers => numbers[0], '_');

    public static int[] Read(string key, int length) => [.. Read(key).Concat(Enumerable.Repeat(0, length)).Take(length)];

    public static bool[] ReadFlags(string key, int length) => Array.ConvertAll(Read(key, length), number => number == 1);

    public static void Save(string key, IEnumerable<int> list) => UPlayerUtils.Save(key, SaveText.OfList(list, Texts.Of, '_'));
    public static void Save(string key, IEnumerable<bool> flags) => Save(key, flags.Select(flag => flag ? 1 : 0));
}
