using System.Globalization;
using System.Reflection;
using System.Xml;

namespace Game.Data;

/// <summary>
/// Reads a table: every element below the root is a row, its attributes set the row's fields of the same name.
/// A value that doesn't fit is reported with file, line and column.
/// </summary>
public static class ReadXML<T> where T : class, new()
{
    private static readonly Dictionary<string, FieldInfo> Fields =
        typeof(T).GetFields(BindingFlags.Instance | BindingFlags.Public).ToDictionary(field => field.Name);

    /// <summary>
    /// A cache of the last row's attributes: the next row mostly has the same ones in the same order, often with the same values.
    /// </summary>
    private static readonly List<Column> Columns = [];

    private static string path = "";
    private static T target = new();

    public static List<T> ReadElements(string path)
    {
        SetXmlPath(path);
        var rows = new List<T>();
        using var xml = LoadXML() ?? throw new InvalidDataException("there is no such table");
        var depth = xml.Depth + 1;
        while (xml.Read())
        {
            if (xml.NodeType == XmlNodeType.Element && xml.Depth == depth) rows.Add(ReadElement(xml));
        }
        return rows;
    }

    public static void SetXmlPath(string p) => path = p;

    /// <summary>The table, read up to its root element; null without a path or a table.</summary>
    public static XmlReader? LoadXML()
    {
        if (path.Length == 0 || Content.Open(path) is not { } file) return null;
        var xml = XmlReader.Create(file, new XmlReaderSettings { CloseInput = true, IgnoreWhitespace = true, CheckCharacters = false });
        xml.MoveToContent();
        return xml;
    }

    public static void CreateInitiate() => target = new T();

    /// <summary>Fills a new row from the reader's current element.</summary>
    public static T ReadElement(XmlReader element)
    {
        CreateInitiate();
        for (var i = 0; element.MoveToNextAttribute(); i++)
        {
            if (i == Columns.Count) Columns.Add(new Column());
            SetField(Columns[i], element);
        }
        element.MoveToElement();
        return target;
    }

    private static void SetField(Column column, XmlReader attribute)
    {
        // The reader returns the same string object for the same name, so comparing references is enough.
        var name = attribute.Name;
        if (!ReferenceEquals(column.Name, name))
        {
            column.Name = name;
            column.Field = Fields.GetValueOrDefault(name);
            column.Text = null;
        }
        if (column.Field is not { } field) return;
        var text = attribute.Value;
        if (text != column.Text)
        {
            column.Text = text;
            column.Value = ParseValue(field.FieldType, text);
        }
        if (column.Value == null)
        {
            throw new InvalidDataException($"line {(attribute as IXmlLineInfo)?.LineNumber}: {field.Name} can't be \"{text}\"");
        }
        field.SetValue(target, column.Value);
    }

    /// <summary>Null when the text doesn't fit.</summary>
    private static object? ParseValue(Type type, string text)
    {
        if (type == typeof(string)) return text;
        // Try a whole number first: most values are whole, and parsing them is much faster.
        var isWhole = int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var integer);
        if (type == typeof(int)) return isWhole ? SmallNumbers.BoxInt(integer) : null;
        if (isWhole) return SmallNumbers.BoxFloat(integer);
        return float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : null;
    }

    private sealed class Column
    {
        public string Name = "";
        public FieldInfo? Field;
        public string? Text;
        public object? Value;
    }
}
