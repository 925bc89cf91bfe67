using System.Xml.Linq;

namespace TableMaker.Writing;

/// <summary>A component's authored values, written as a template that a scene uses.</summary>
public static class ObjectFile
{
    /// <summary>An element with its attributes; what a template needn't say is left out.</summary>
    public static XElement Element(string name, params (string Field, object? Value)[] fields) => new(name, fields
        .Where(field => !Cells.IsDefault(field.Value)).Select(field => new XAttribute(field.Field, Cells.Text(field.Value!))));

    /// <summary>Puts elements below another one.</summary>
    public static XElement With(this XElement element, params IEnumerable<XElement> parts)
    {
        element.Add(parts);
        return element;
    }

    public static TableFile File(string path, XElement component) => new($"Objects/{path}.xml", $"<!-- Written by tools/TableMaker: change it there. -->\n{component}\n");
}
