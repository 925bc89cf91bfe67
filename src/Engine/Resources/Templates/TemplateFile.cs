using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>A template or scene as text, not yet made into objects.</summary>
internal sealed class TemplateFile
{
    /// <summary>The file below the content folder, for messages.</summary>
    public string Name { get; }
    public XElement Root { get; }
    /// <summary>The names of the placeholders in the template, for which a use of it can pass values.</summary>
    public HashSet<string> Parameters { get; } = [];

    private TemplateFile(string name, XElement root)
    {
        Name = name;
        Root = root;
        foreach (var element in root.DescendantsAndSelf())
        {
            foreach (var attribute in element.Attributes()) Placeholder.CollectNames(attribute.Value, Parameters);
            if (!element.HasElements) Placeholder.CollectNames(element.Value, Parameters);
        }
    }

    /// <summary>Returns null when there is no such file, or when its XML is broken, which is logged.</summary>
    public static TemplateFile? Read(string path)
    {
        if (Content.FindFile(path, ".xml") is not { } file) return null;
        try
        {
            using var reader = XmlReader.Create(file, new XmlReaderSettings { DtdProcessing = DtdProcessing.Prohibit });
            return new TemplateFile(path + ".xml", XDocument.Load(reader, LoadOptions.SetLineInfo).Root!);
        }
        catch (Exception error) when (error is XmlException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path}.xml: {error.Message}");
            return null;
        }
    }
}
