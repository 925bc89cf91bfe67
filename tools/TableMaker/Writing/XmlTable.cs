using System.Text;

namespace TableMaker.Writing;

/// <summary>A table with one short line per row. Its key columns are always written, and must be unique.</summary>
public sealed class XmlTable(string name, params string[] keys)
{
    private readonly StringBuilder lines = new();
    private readonly HashSet<string> writtenKeys = [];

    public void Row(params (string Column, object? Value)[] cells)
    {
        var key = string.Join(' ', keys.Select(column => cells.Single(cell => cell.Column == column).Value));
        if (!writtenKeys.Add(key)) throw new InvalidOperationException($"{name}: the key {key} is there twice.");

        lines.Append("<r");
        foreach (var (column, value) in cells)
        {
            if (value is null || (Cells.IsDefault(value) && !keys.Contains(column))) continue;
            lines.Append(' ').Append(column).Append("=\"").Append(Escape(Cells.Text(value))).Append('"');
        }
        lines.Append("/>\n");
    }

    public TableFile File() => new($"ConfigData/{name}.xml", $"<{name}>\n{lines}</{name}>\n");

    private static string Escape(string text) =>
        text.Replace("&", "&amp;").Replace("<", "&lt;").Replace("\"", "&quot;");
}
