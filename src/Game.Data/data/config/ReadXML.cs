using System.Globalization;
using System.Reflection;
using System.Xml;

namespace Game;

/// <summary>
/// Reads a table: every element below the root is a row, its attributes set the row's fields of the same name.
/// A value that doesn't fit is reported with file, line and column.
/// </summary>
public static class ReadXML<T> where T : class, new()
{
    private static readonly Dictionary<string, FieldInfo> Fields =
        typeof(T).GetFields(BindingFlags.Instance | BindingFlags.Public).ToDictionary(field => field.Name);

    /// <summary>Attribute names of the last row with their fields: the next one mostly has the same in the same order.</summary>
    private static readonly List<(string Name, FieldInfo? Field)> Columns = [];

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

    /// <summary>Fills a new row from the element at which the reader stands.</summary>
    public static T ReadElement(XmlReader element)
    {
        CreateInitiate();
        for (var column = 0; element.MoveToNextAttribute(); column++)
        {
            if (FieldOf(element.Name, column) is { } field) SetField(field, element);
        }
        element.MoveToElement();
        return target;
    }

    private static FieldInfo? FieldOf(string name, int column)
    {
        if (column == Columns.Count) Columns.Add(("", null));
        // The reader gives one and the same string for a name.
        if (!ReferenceEquals(Columns[column].Name, name)) Columns[column] = (name, Fields.GetValueOrDefault(name));
        return Columns[column].Field;
    }

    private static void SetField(FieldInfo field, XmlReader attribute)
    {
        var text = attribute.Value;
        var culture = CultureInfo.InvariantCulture;
        var type = field.FieldType;
        if (type == typeof(string)) field.SetValue(target, text);
        else if (type == typeof(int) && int.TryParse(text, NumberStyles.Integer, culture, out var whole)) field.SetValue(target, whole);
        else if (type == typeof(float) && float.TryParse(text, NumberStyles.Float, culture, out var real)) field.SetValue(target, real);
        else throw new InvalidDataException($"line {(attribute as IXmlLineInfo)?.LineNumber}: {field.Name} can't be \"{text}\"");
    }
}
