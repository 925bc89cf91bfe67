using System.Xml.Linq;

namespace Engine;

/// <summary>
/// The elements that describe one state: in the machine's own file, then in its bases. For each setting, the first element that has it
/// counts.
/// </summary>
internal sealed class StateElements(XElement[] elements)
{
    /// <summary>The element that says what the state plays: one clip, or several to pick from.</summary>
    public XElement Motion => First(static e => e.Attribute("clip") != null || e.Attribute("by") != null || e.Element("Pick") != null);
    public XElement Calls => First(static e => e.Element("Call") != null);
    public XElement Behaviours => First(static e => e.Elements().Any(IsBehaviour));

    public bool Includes(XElement element) => Array.IndexOf(elements, element) >= 0;

    public XElement? WithAttribute(string attribute) => Array.Find(elements, e => e.Attribute(attribute) != null);

    /// <summary>Every element that isn't a keyword of machine files names a behaviour.</summary>
    public static bool IsBehaviour(XElement element) => element.Name.LocalName
        is not ("Int" or "Float" or "State" or "Group" or "Layer" or "Transition" or "Pick" or "Call" or "Clip" or "Instead");

    private XElement First(Predicate<XElement> hasSetting) => Array.Find(elements, hasSetting) ?? elements[^1];
}
