namespace Game.Data;

/// <summary>The last battles against other players.</summary>
public sealed partial class DataManager
{
    private List<PVPResultData>? leitaiResultData;

    /// <summary>Ranked battles, read anew each time.</summary>
    public List<PVPResultData> PVPResultData
    {
        get => ReadLog("pvpResultData", Game.Data.PVPResultData.ReadRanked);
        set => UPlayerUtils.Save("pvpResultData", string.Join(',', value));
    }

    /// <summary>Battles of the arena: one list for the whole run, which is saved when it is set.</summary>
    public List<PVPResultData> LeitaiResultData
    {
        get => leitaiResultData ??= ReadLog("leitaiResultData", Game.Data.PVPResultData.ReadArena);
        set
        {
            leitaiResultData = value;
            UPlayerUtils.Save("leitaiResultData", string.Join(',', value));
        }
    }

    private static List<PVPResultData> ReadLog(string key, Func<string, PVPResultData?> read)
        => UPlayerUtils.GetString(key, "").Split(',', StringSplitOptions.RemoveEmptyEntries).Select((record, i) =>
        {
            DravoLog.Log($"info {i}:{record}");
            return read(record);
        }).OfType<PVPResultData>().ToList();
}
