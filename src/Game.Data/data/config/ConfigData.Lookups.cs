using System.Globalization;

namespace Game.Data;

/// <summary>
/// Lookups that do more than index a table. All other code indexes the tables directly, as they hold every key that the game can build.
/// </summary>
public sealed partial class ConfigData
{
    /// <summary>The hero's attribute points; with <paramref name="isShow"/> those of a fully grown hero.</summary>
    public Hero_PointData GetRolePointData(int roleId, bool isShow = false)
    {
        if (isShow) return rolePointLevelData[(int)PlayerQuality.SSS][DataManager.LastPointLevel];
        var profile = DataManager.Instance;
        var rank = UDataSupport.Instance.GetItemLevel(profile.GetPlayerQualityId(roleId));
        var point = UDataSupport.Instance.GetItemLevel(profile.GetPlayerPointId(roleId));
        return rolePointLevelData[rank][Math.Clamp(point, profile.GetMinPointLevel(roleId), profile.GetMaxPointLevel(roleId))];
    }

    /// <summary>The drops of a level in a mode, as a new object for each call; null if the table has no such row.</summary>
    public StageProduceItem? GetStageProductConfigByLevel(string levelModel, int level)
    {
        foreach (var row in levelProduceConfigList)
        {
            if (row.level == level && row.stageMode == levelModel) return new StageProduceItem(row);
        }
        Log.Info($"model:{levelModel}  level:{level} => empty");
        return null;
    }

    public static Rune_Data GetRuneData(int id, int index) => Instance.runeConfigData[id][index];

    /// <summary>Parses "id,name,min,max,chance;...".</summary>
    public List<ItemList> GetItemList(string s)
    {
        var culture = CultureInfo.InvariantCulture;
        return s.Split(';').Select(entry => entry.Split(',')).Select(fields => new ItemList(
            id: int.Parse(fields[0], culture),
            name: fields[1],
            minNum: int.Parse(fields[2], culture),
            maxNum: int.Parse(fields[3], culture),
            achiveRate: float.Parse(fields[4], culture))).ToList();
    }

    /// <summary>
    /// Reads a comma-separated text whose lines end with carriage returns. The first line holds the column names; the rows are keyed by their
    /// first value.
    /// </summary>
    public Dictionary<string, Dictionary<string, string>> ReadTxt(string path)
    {
        var text = Content.Text(path) ?? throw new InvalidDataException($"{path}: there is no such text");
        var lines = text.Split('\r').Select(line => line.Replace("\n", "").Replace(" ", "").Split(',')).ToArray();
        var columnNames = lines[0];
        return lines.Skip(1).ToDictionary(
            line => line[0], line => Enumerable.Range(1, columnNames.Length - 1).ToDictionary(column => columnNames[column], column => line[column]));
    }
}
