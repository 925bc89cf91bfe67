namespace Game.Data;

/// <summary>Extra enemy levels for single stages, set by remote parameters. They are read once in a run of the game.</summary>
public sealed partial class DataManager
{
    private Dictionary<int, int>? levelOfEasy;
    private Dictionary<int, int>? levelOfHard;
    private Dictionary<int, int>? levelOfBoss;

    /// <summary>Added enemy levels by stage index.</summary>
    public Dictionary<int, int> LevelOfEasy => levelOfEasy ??= ReadRemoteLevels("LevelOfEasy");
    public Dictionary<int, int> LevelOfHard => levelOfHard ??= ReadRemoteLevels("LevelOfHard");
    public Dictionary<int, int> LevelOfBoss => levelOfBoss ??= ReadRemoteLevels("LevelOfBoss");

    /// <summary>Records of numbers: "0_3_2,0_5_4".</summary>
    public int[][] Str2ArrayWithComma(string text) => text.Length == 0 ? [] : text.Split(',').Select(Str2ArrayWithLine).ToArray();

    /// <summary>The numbers of one record; none when a part is no number.</summary>
    public int[] Str2ArrayWithLine(string text)
    {
        var parts = text.Split('_');
        var numbers = new int[parts.Length];
        for (var i = 0; i < parts.Length; i++)
        {
            if (!int.TryParse(parts[i], out numbers[i])) return [];
        }
        return numbers;
    }

    private Dictionary<int, int> ReadRemoteLevels(string parameter)
    {
        var levels = new Dictionary<int, int>();
        var text = USDKUtils.UServerData.GetServerParamS(parameter, "");
        foreach (var record in Str2ArrayWithComma(text))
        {
            if (record.Length >= 3) levels[record[1]] = record[2];
            else DravoLog.Error($"{parameter}: \"{text}\" isn't made of records like 0_3_2");
        }
        return levels;
    }
}
