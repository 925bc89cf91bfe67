using System.Text.Json;

namespace Game;

/// <summary>Turns a table into rows of its class.</summary>
public sealed class UDataParser : IUDataParser
{
    private readonly List<UDataBase> datas = [];

    public override List<UDataBase> Data => datas;

    protected override UDataBase Parse(JsonElement row)
    {
        var made = (UDataBase)Activator.CreateInstance(type)!;
        foreach (var cell in row.EnumerateObject())
        {
            var text = cell.Value.ValueKind switch
            {
                JsonValueKind.String => cell.Value.GetString()!,
                JsonValueKind.Null => throw new FormatException($"{cell.Name} is null"),
                _ => cell.Value.GetRawText(),
            };
            if (SetFieldValue(made, cell.Name, text)) continue;
            var values = text.Split('&');
            if (values.Length > 1) SetPropertyValue(made, cell.Name + "Inc", values[1]);
            SetPropertyValue(made, cell.Name, values[0]);
        }
        made.InitValues();
        return made;
    }

    protected override void Add(UDataBase row) => datas.Add(row);
}
