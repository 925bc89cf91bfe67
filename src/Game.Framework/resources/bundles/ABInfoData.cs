using System.Globalization;

namespace Game.Framework;

/// <summary>A list of bundles: a version stamp, then one line "size,crc,name,dependencies" per bundle.</summary>
public sealed class ABInfoData
{
    /// <summary>Shorter lines are ignored.</summary>
    private const int MinLineLength = 8;

    private readonly List<ABInfoVO> infoList = [];
    private readonly Dictionary<string, ABInfoVO> infoDic = [];

    /// <summary>A higher number is newer; 0 for an empty list.</summary>
    public ulong Version { get; }
    public int Count => infoList.Count;
    public ABInfoVO this[int id] => infoList[id];
    public IReadOnlyList<ABInfoVO> All => infoList;

    public ABInfoData() { }

    /// <summary>Throws a <see cref="FormatException"/> if anything in the list is invalid.</summary>
    public ABInfoData(string text)
    {
        var lines = text.Split("\r\n", StringSplitOptions.RemoveEmptyEntries);
        if (lines.Length == 0) throw new FormatException("the list is empty");
        Version = ulong.Parse(lines[0], NumberStyles.None, CultureInfo.InvariantCulture);
        foreach (var line in lines.Skip(1))
        {
            if (line.Length >= MinLineLength) Add(line);
        }
        var listsAllDependencies = infoList.TrueForAll(info => Array.TrueForAll(info.dep, id => id >= 0 && id < Count));
        if (!listsAllDependencies) throw new FormatException("a bundle depends on one that isn't in the list");
    }

    public bool TryGetValue(string name, out ABInfoVO info) => infoDic.TryGetValue(name.ToLowerInvariant(), out info!);

    private void Add(string line)
    {
        if (line.Split(',') is not [var size, var crc, var name, var dependencies, ..]) throw new FormatException($"\"{line}\" lacks a field");
        var info = new ABInfoVO
        {
            id = Count,
            size = ParseNumber(size),
            crc = ParseNumber(crc),
            name = name.ToLowerInvariant(),
            dep = [.. dependencies.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(id => (int)ParseNumber(id))],
        };
        // The name from the server becomes a local file name, which must not lead to another folder.
        if (name is "" or "." || name.Contains("..") || name.AsSpan().ContainsAny("/\\:") || name.Any(char.IsControl))
        {
            throw new FormatException($"\"{name}\" isn't allowed as a file name");
        }
        if (!infoDic.TryAdd(info.name, info)) throw new FormatException($"{name} is listed twice");
        infoList.Add(info);
    }

    private static uint ParseNumber(string text) => uint.Parse(text, NumberStyles.None, CultureInfo.InvariantCulture);
}
