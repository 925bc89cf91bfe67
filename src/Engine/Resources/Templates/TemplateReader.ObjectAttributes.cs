using System.Numerics;
using System.Xml.Linq;

namespace Engine;

/// <summary>Reads the attributes that describe the object itself: its position, size, layer and flags.</summary>
internal sealed partial class TemplateReader
{
    private static readonly HashSet<string> RectAttributes = ["width", "height", "anchor", "pivot", "margin"];
    private static readonly HashSet<string> ObjectAttributes =
        [.. RectAttributes, "x", "y", "z", "scale", "angles", "active", "enabled", "layer", "tag"];

    /// <summary>Actions that place texts without a fixed size. They wait for the main thread, which alone can measure text.</summary>
    private readonly List<Action> textPlacements = [];

    /// <summary>
    /// Whether an element needs a rectangle: because of its attributes, its component, or a child that is part of the same screen. A canvas
    /// begins a screen of its own, so it doesn't count for the object above it.
    /// </summary>
    private static bool NeedsRect(XElement element, int depth)
    {
        var type = ComponentType.Find(element.Name.LocalName);
        if (NeedsRect(type) || element.Attributes().Any(a => IsRectAttribute(a.Name.LocalName, type))) return true;
        if (element.Name.LocalName == "Use" && element.Attribute("template") is { } templateName && depth < MaxUseDepth)
        {
            if (Content.TemplateFile(templateName.Value) is { } file && NeedsRect(file.Root, depth + 1)) return true;
        }
        foreach (var child in element.Elements())
        {
            var needsRect = child.Name.LocalName switch
            {
                "With" => child.Elements().Any(c => NeedsRect(ComponentType.Find(c.Name.LocalName))),
                nameof(Canvas) => false,
                _ => NeedsRect(child, depth),
            };
            if (needsRect) return true;
        }
        return false;
    }

    private static bool NeedsRect(Type? type) => type?.IsDefined(typeof(RequiresRectAttribute), inherit: true) == true;

    private static bool IsRectAttribute(string name, Type? type)
        => RectAttributes.Contains(name) && (type == null || FieldTable.Of(type).Find(name) == null);

    private void ApplyObjectAttributes(SceneObject obj, Component? mainComponent, Dictionary<string, SourceText> attributes)
    {
        if (attributes.TryGetValue("active", out var active) && Read<bool>(active) == false) obj.SetActive(false);
        if (mainComponent != null && attributes.TryGetValue("enabled", out var enabled) && Read<bool>(enabled) == false)
        {
            mainComponent.Enabled = false;
        }
        if (attributes.TryGetValue("tag", out var tag)) obj.Tag = tag.Text;
        if (attributes.TryGetValue("layer", out var layer)) obj.Layer = ReadLayer(layer) ?? obj.Layer;
        if (attributes.TryGetValue("scale", out var scale)) obj.Transform.LocalScale = ReadScale(scale);
        if (attributes.TryGetValue("angles", out var angles)) obj.Transform.LocalAngles = ReadAngles(angles);

        var position = new Vector3(ReadNumber(attributes, "x") ?? 0, ReadNumber(attributes, "y") ?? 0, ReadNumber(attributes, "z") ?? 0);
        var hasSize = attributes.ContainsKey("width") && attributes.ContainsKey("height");
        if (obj.Transform is not UIRect rect) obj.Transform.LocalPosition = position;
        else if (!hasSize && obj.Get<Text>() != null) textPlacements.Add(() => PlaceRect(rect, position, attributes));
        else PlaceRect(rect, position, attributes);
    }

    /// <summary>
    /// x and y are the distance from the anchor in the parent to the same point of the rectangle. So neither the pivot nor a different size
    /// in the template moves the rectangle away from its edge.
    /// </summary>
    private static void PlaceRect(UIRect rect, Vector3 position, Dictionary<string, SourceText> attributes)
    {
        var anchorMin = new Vector2(0.5f);
        var anchorMax = new Vector2(0.5f);
        if (attributes.TryGetValue("anchor", out var anchor) && !TryReadAnchor(anchor.Text, out anchorMin, out anchorMax))
        {
            LogUnreadable(anchor, "an anchor");
        }
        var pivot = new Vector2(0.5f);
        if (attributes.TryGetValue("pivot", out var pivotSource) && !TryReadPoint(pivotSource.Text, out pivot))
        {
            LogUnreadable(pivotSource, "a pivot");
        }
        var margin = attributes.TryGetValue("margin", out var marginSource) ? ReadMargin(marginSource) : default;

        var stretchesWidth = anchorMin.X != anchorMax.X;
        var stretchesHeight = anchorMin.Y != anchorMax.Y;
        var width = ReadNumber(attributes, "width");
        var height = ReadNumber(attributes, "height");
        var needsNaturalSize = (width == null && !stretchesWidth) || (height == null && !stretchesHeight);
        var naturalSize = needsNaturalSize ? NaturalSize(rect.Object) : default;
        var size = new Vector2(width ?? naturalSize.X, height ?? naturalSize.Y);
        if (stretchesWidth && attributes.TryGetValue("width", out var widthSource))
        {
            LogError(widthSource, "the anchor gives the width; use margin");
        }
        if (stretchesHeight && attributes.TryGetValue("height", out var heightSource))
        {
            LogError(heightSource, "the anchor gives the height; use margin");
        }

        rect.Pivot = pivot;
        rect.AnchorMin = anchorMin;
        rect.AnchorMax = anchorMax;
        rect.SizeOffset = new Vector2(stretchesWidth ? -margin.X - margin.Z : size.X, stretchesHeight ? -margin.Y - margin.W : size.Y);
        var pivotOffset = new Vector2(
            stretchesWidth ? margin.X * (1 - pivot.X) - margin.Z * pivot.X : (pivot.X - anchorMin.X) * size.X,
            stretchesHeight ? margin.W * (1 - pivot.Y) - margin.Y * pivot.Y : (pivot.Y - anchorMin.Y) * size.Y);
        rect.AnchoredPosition = new Vector2(position.X, position.Y) + pivotOffset;
        if (position.Z != 0) rect.LocalPosition = rect.LocalPosition with { Z = position.Z };
    }

    private static Vector2 NaturalSize(SceneObject obj)
    {
        foreach (var component in obj.Components)
        {
            if (component is INaturalSize { NaturalSize: { } size }) return size;
        }
        return new Vector2(100);
    }

    private static bool TryReadAnchor(string text, out Vector2 anchorMin, out Vector2 anchorMax)
    {
        anchorMin = new Vector2(0.5f);
        anchorMax = new Vector2(0.5f);
        Span<float> fractions = stackalloc float[4];
        if (FieldText.TryParseNumbers(text, fractions))
        {
            anchorMin = new Vector2(fractions[0], fractions[1]);
            anchorMax = new Vector2(fractions[2], fractions[3]);
            return true;
        }
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            switch (word)
            {
                case "left": anchorMin.X = anchorMax.X = 0; break;
                case "right": anchorMin.X = anchorMax.X = 1; break;
                case "bottom": anchorMin.Y = anchorMax.Y = 0; break;
                case "top": anchorMin.Y = anchorMax.Y = 1; break;
                case "center": break;
                case "wide": (anchorMin.X, anchorMax.X) = (0, 1); break;
                case "tall": (anchorMin.Y, anchorMax.Y) = (0, 1); break;
                case "stretch": (anchorMin, anchorMax) = (Vector2.Zero, Vector2.One); break;
                default: return false;
            }
        }
        return true;
    }

    private static bool TryReadPoint(string text, out Vector2 point)
    {
        Span<float> fractions = stackalloc float[2];
        if (FieldText.TryParseNumbers(text, fractions))
        {
            point = new Vector2(fractions);
            return true;
        }
        // The words of an anchor work too, unless they stretch it.
        return TryReadAnchor(text, out point, out var anchorMax) && point == anchorMax;
    }

    /// <summary>Four numbers are left, top, right and bottom; two are the sides, then top and bottom; one is for all sides.</summary>
    private static Vector4 ReadMargin(in SourceText source)
    {
        Span<float> one = stackalloc float[1], two = stackalloc float[2], four = stackalloc float[4];
        if (FieldText.TryParseNumbers(source.Text, one)) return new Vector4(one[0]);
        if (FieldText.TryParseNumbers(source.Text, two)) return new Vector4(two[0], two[1], two[0], two[1]);
        if (FieldText.TryParseNumbers(source.Text, four)) return new Vector4(four);
        LogUnreadable(source, "a margin");
        return default;
    }

    private static Vector3 ReadScale(in SourceText source)
        => FieldText.TryParseNumber(source.Text, out var uniformScale) ? new Vector3(uniformScale) : Read<Vector3>(source) ?? Vector3.One;

    private static Vector3 ReadAngles(in SourceText source)
        => FieldText.TryParseNumber(source.Text, out var degrees) ? new Vector3(0, 0, degrees) : Read<Vector3>(source) ?? Vector3.Zero;

    private static int? ReadLayer(in SourceText source)
    {
        var layer = int.TryParse(source.Text, out var number) ? number : Layers.Find(source.Text);
        if (layer is >= 0 and < Layers.Count) return layer;
        LogError(source, $"there is no layer {source.Text}");
        return null;
    }

    private static float? ReadNumber(Dictionary<string, SourceText> attributes, string name)
        => attributes.TryGetValue(name, out var source) ? Read<float>(source) : null;

    private static T? Read<T>(in SourceText source) where T : struct
    {
        if (FieldText.TryParse(typeof(T), source.Text, out var value)) return (T)value!;
        LogUnreadable(source, $"a {typeof(T).Name}");
        return null;
    }

    private static void LogUnreadable(in SourceText source, string expected) => LogError(source, $"\"{source.Text}\" is not {expected}");
}
