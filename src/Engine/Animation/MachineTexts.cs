using System.Xml.Linq;

namespace Engine;

/// <summary>
/// The elements that describe one state: in the machine's own file, then in its bases. For each setting, the first element that has it
/// counts.
/// </summary>
internal sealed class MachineTexts(XElement[] texts)
{
    /// <summary>The element that says what the state plays: one clip, or several to pick from.</summary>
    public XElement Motion => First(static text => text.Attribute("clip") != null || text.Attribute("by") != null || text.Element("Pick") != null);
    public XElement Calls => First(static text => text.Element("Call") != null);
    public XElement Behaviours => First(static text => text.Elements().Any(IsBehaviour));

    public bool Includes(XElement element) => Array.IndexOf(texts, element) >= 0;

    public XElement? WithAttribute(string attribute) => Array.Find(texts, text => text.Attribute(attribute) != null);

    /// <summary>Every element that isn't a keyword of machine files names a behaviour.</summary>
    public static bool IsBehaviour(XElement element)
        => element.Name.LocalName is not ("Int" or "Float" or "State" or "Group" or "Layer" or "Transition" or "Pick" or "Call" or "Clip" or "Instead");

    private XElement First(Predicate<XElement> says) => Array.Find(texts, says) ?? texts[^1];
}
