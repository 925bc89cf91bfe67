using System.Xml.Linq;

namespace TableMaker.Writing;

/// <summary>Writes a component's authored values as a template for a scene.</summary>
public static class ObjectFile
{
    /// <summary>An element with its attributes; default values are omitted.</summary>
    public static XElement Element(string name, params (string Field, object? Value)[] fields) => new(name, fields
        .Where(field => !Cells.IsDefault(field.Value)).Select(field => new XAttribute(field.Field, Cells.Text(field.Value!))));

    /// <summary>Adds child elements, and returns the element.</summary>
    public static XElement With(this XElement element, params IEnumerable<XElement> parts)
    {
        element.Add(parts);
        return element;
    }

    public static TableFile File(string path, XElement component)
        => new($"Objects/{path}.xml", $"<!-- Written by tools/TableMaker: change it there. -->\n{component}\n");
}
