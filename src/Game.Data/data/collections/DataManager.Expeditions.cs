namespace Game;

/// <summary>
/// The three entrances of the expeditions. Each draws one of two areas, and perhaps a box; idle ones draw anew every day.
/// </summary>
public sealed partial class DataManager
{
    private const string ExpeditionsKey = "expeditionData";

    private static readonly int[][] AreasOfEntrance = [[0, 1], [1, 2], [3, 4]];

    public ExpeditionArea[] expeditionArea = [];

    /// <summary>Always a copy, without an entry where nothing was drawn yet: what is changed must be set.</summary>
    public ExpeditionData?[] expeditionData
    {
        get
        {
            CheckTime();
            var entrances = new ExpeditionData?[expeditionDataNum];
            var pieces = UPlayerUtils.GetString(ExpeditionsKey, "").Split('_', StringSplitOptions.RemoveEmptyEntries);
            for (var i = 0; i < Math.Min(pieces.Length, entrances.Length); i++) entrances[i] = ReadEntrance(pieces[i]);
            return entrances;
        }
        set => UPlayerUtils.Save(
            ExpeditionsKey, string.Concat(value.Select((entrance, i) => Write(entrance ?? Idle(AreasOfEntrance[i][0])))));
    }

    /// <summary>Draws anew what no expedition uses.</summary>
    public void RefreshAllExpeditionData()
    {
        var entrances = expeditionData;
        for (var i = 0; i < entrances.Length; i++)
        {
            if (entrances[i] is { isExpediting: true }) continue;
            // The first expedition of all is always the same.
            if (i == 0 && guideExpedition == 0)
            {
                entrances[i] = Idle(0);
                continue;
            }
            var free = FreeAreas(entrances, i);
            entrances[i] = Draw(i, free[Dice.Int(0, free.Count)]);
        }
        expeditionData = entrances;
    }

    /// <summary>Draws anew for one entrance, whatever the others hold.</summary>
    public void RefreshExpeditionData(int index)
    {
        var entrances = expeditionData;
        entrances[index] = Draw(index, AreasOfEntrance[index][Dice.Int(0, 2)]);
        expeditionData = entrances;
    }

    internal ExpeditionAttr? ExpeditionAt(int area, int entrance)
        => expeditionArea.ElementAtOrDefault(area)?.expeditionAttrs.ElementAtOrDefault(entrance);

    /// <summary>The areas that no other entrance shows; one that is on its way gives its own free after the time of this one.</summary>
    private List<int> FreeAreas(ExpeditionData?[] entrances, int entrance)
    {
        var free = AreasOfEntrance[entrance].ToList();
        var hours = entrances[entrance] is { } before ? ExpeditionAt(before.expeditionAreaIndex, entrance)?.expeditionTime ?? 0 : 0;
        for (var i = 0; i < entrances.Length; i++)
        {
            if (entrances[i] is not { } other) continue;
            var isTaken = other.isExpediting ? (Time.Clock.Now - other.expeditionTime).TotalHours < hours : i < entrance;
            if (isTaken) free.Remove(other.expeditionAreaIndex);
        }
        return free;
    }

    private ExpeditionData Draw(int entrance, int area) => new(area, false, default, DrawBox(ExpeditionAt(area, entrance)?.box ?? []));

    private static int DrawBox(ExpeditionBox[] boxes)
    {
        if (boxes.Length == 0) return -1;
        var draw = Dice.Unit() + UDataSupport.Instance.ExpeditionBoxAddPercent();
        var found = Array.FindIndex(boxes, box => draw < box.boxRate);
        return found >= 0 ? found : boxes.Length - 1;
    }

    private static ExpeditionData Idle(int area) => new(area, false, default, -1);

    private static string Write(ExpeditionData entrance) => $"{entrance.expeditionAreaIndex}*{(entrance.isExpediting ? 1 : 0)}"
        + $"*{Texts.Of(entrance.expeditionTime)}*{entrance.boxRewardIndex}_";

    private static ExpeditionData? ReadEntrance(string text)
    {
        if (text.Split('*') is [var area, var isExpediting, var start, var box, ..])
        {
            return new ExpeditionData(Texts.ToInt(area), isExpediting == "1", Texts.ToDate(start), Texts.ToInt(box, -1));
        }
        DravoLog.Error($"unreadable in a save: {text}");
        return null;
    }
}
