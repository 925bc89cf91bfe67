using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Unicode;

namespace TableMaker.Writing;

/// <summary>Writes rows as a JSON array, one row per line.</summary>
public static class JsonTable
{
    private static readonly JsonSerializerOptions Readable = new() { Encoder = JavaScriptEncoder.Create(UnicodeRanges.All) };

    public static string Array(IEnumerable<(string Column, object? Value)[]> rows) =>
        $"[\n{string.Join(",\n", rows.Select(Row))}\n]";

    private static string Row((string Column, object? Value)[] cells) =>
        $"{{{string.Join(",", cells.Where(cell => !Cells.IsDefault(cell.Value)).Select(Cell))}}}";

    private static string Cell((string Column, object? Value) cell) => cell.Value is string text
        ? $"\"{cell.Column}\":{JsonSerializer.Serialize(text, Readable)}"
        : $"\"{cell.Column}\":{Cells.Text(cell.Value!)}";
}
