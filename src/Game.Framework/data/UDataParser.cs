using System.Text.Json;

namespace Game.Framework;

/// <summary>Parses a table into rows of its class.</summary>
public sealed class UDataParser : IUDataParser
{
    private readonly List<UDataBase> datas = [];

    public override List<UDataBase> Data => datas;

    protected override UDataBase Parse(JsonElement row)
    {
        var parsedRow = (UDataBase)Activator.CreateInstance(type)!;
        foreach (var cell in row.EnumerateObject())
        {
            try
            {
                SetCell(parsedRow, cell);
            }
            catch (Exception error) when (error is FormatException or OverflowException)
            {
                LogError(row, $"{cell.Name} can't be {cell.Value.GetRawText()}");
            }
        }
        parsedRow.InitValues();
        return parsedRow;
    }

    private void SetCell(UDataBase row, JsonProperty cell)
    {
        var text = cell.Value.ValueKind switch
        {
            JsonValueKind.String => cell.Value.GetString()!,
            JsonValueKind.Null => throw new FormatException("there is nothing in it"),
            _ => cell.Value.GetRawText(),
        };
        if (SetFieldValue(row, cell.Name, text)) return;
        var values = text.Split('&');
        if (values.Length > 1) SetPropertyValue(row, cell.Name + "Inc", values[1]);
        SetPropertyValue(row, cell.Name, values[0]);
    }

    protected override void Add(UDataBase row) => datas.Add(row);
}
