using System.Globalization;

namespace Game.Framework;

/// <summary>A list of bundles: its stamp, and a line "size,crc,name,dependencies" for each.</summary>
public sealed class ABInfoData
{
    /// <summary>Shorter lines say nothing.</summary>
    private const int LeastLine = 8;

    private readonly List<ABInfoVO> infoList = [];
    private readonly Dictionary<string, ABInfoVO> infoDic = [];

    /// <summary>The larger one is the newer one; 0 for an empty list.</summary>
    public ulong Version { get; }
    public int Count => infoList.Count;
    public ABInfoVO this[int id] => infoList[id];
    public IReadOnlyList<ABInfoVO> All => infoList;

    public ABInfoData() { }

    /// <summary>A list in which anything is wrong is refused as a whole with a <see cref="FormatException"/>.</summary>
    public ABInfoData(string text)
    {
        var lines = text.Split("\r\n", StringSplitOptions.RemoveEmptyEntries);
        if (lines.Length == 0) throw new FormatException("the list is empty");
        Version = ulong.Parse(lines[0], NumberStyles.None, CultureInfo.InvariantCulture);
        foreach (var line in lines.Skip(1))
        {
            if (line.Length >= LeastLine) Add(line);
        }
        if (infoList.Any(info => info.dep.Any(id => (uint)id >= Count))) throw new FormatException("a bundle needs one that isn't in the list");
    }

    public bool TryGetValue(string name, out ABInfoVO info) => infoDic.TryGetValue(name.ToLowerInvariant(), out info!);

    private void Add(string line)
    {
        if (line.Split(',') is not [var size, var crc, var name, var needed, ..]) throw new FormatException($"\"{line}\" lacks a field");
        var info = new ABInfoVO
        {
            id = Count,
            size = Number(size),
            crc = Number(crc),
            name = name.ToLowerInvariant(),
            dep = [.. needed.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(id => (int)Number(id))],
        };
        // The server's name becomes that of a file here, which must not lie anywhere else.
        if (name is "" or "." || name.Contains("..") || name.AsSpan().ContainsAny("/\\:") || name.Any(char.IsControl))
        {
            throw new FormatException($"\"{name}\" can't name a file");
        }
        if (!infoDic.TryAdd(info.name, info)) throw new FormatException($"{name} stands there twice");
        infoList.Add(info);
    }

    private static uint Number(string text) => uint.Parse(text, NumberStyles.None, CultureInfo.InvariantCulture);
}
