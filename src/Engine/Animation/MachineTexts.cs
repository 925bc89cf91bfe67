using System.Xml.Linq;

namespace Engine;

/// <summary>The places that speak of one state: in a machine's own text, then in those that it builds on. The first that says a thing counts.</summary>
internal sealed class MachineTexts(XElement[] texts)
{
    /// <summary>Where it is told what the state shows: one clip, or several to pick from.</summary>
    public XElement Motion => First(static text => text.Attribute("clip") != null || text.Attribute("by") != null || text.Element("Pick") != null);
    public XElement Calls => First(static text => text.Element("Call") != null);
    public XElement Behaviours => First(static text => text.Elements().Any(IsBehaviour));

    public bool Includes(XElement element) => Array.IndexOf(texts, element) >= 0;

    public XElement? Saying(string attribute) => Array.Find(texts, text => text.Attribute(attribute) != null);

    /// <summary>Whatever is no word of the machine itself names a behaviour.</summary>
    public static bool IsBehaviour(XElement element)
        => element.Name.LocalName is not ("Int" or "Float" or "State" or "Group" or "Layer" or "Transition" or "Pick" or "Call" or "Clip" or "Instead");

    private XElement First(Predicate<XElement> says) => Array.Find(texts, says) ?? texts[^1];
}
