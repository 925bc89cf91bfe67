using System.Numerics;
using System.Xml.Linq;

namespace Engine;

/// <summary>The attributes that describe the object itself: its place, size, layer and flags.</summary>
internal sealed partial class TemplateReader
{
    private static readonly HashSet<string> RectWords = ["width", "height", "anchor", "pivot", "margin"];
    private static readonly HashSet<string> ObjectWords =
        [.. RectWords, "x", "y", "z", "scale", "angles", "active", "enabled", "layer", "tag"];

    /// <summary>Actions that place texts without a fixed size. They wait for the main thread, which alone can measure text.</summary>
    private readonly List<Action> texts = [];

    /// <summary>
    /// Whether an element needs a rectangle: because of its attributes, its component, or a child that is part of the same screen. A canvas
    /// begins a screen of its own, so it doesn't count for the object above it.
    /// </summary>
    private static bool NeedsRect(XElement element, int depth)
    {
        var type = ComponentType.Find(element.Name.LocalName);
        if (NeedsRect(type) || element.Attributes().Any(a => IsRectWord(a.Name.LocalName, type))) return true;
        if (element.Attribute("template") is { } used && element.Name.LocalName == "Use" && depth < MaxUseDepth
            && Content.TemplateFile(used.Value) is { } file && NeedsRect(file.Root, depth + 1)) return true;
        foreach (var child in element.Elements())
        {
            if (child.Name.LocalName == "With" ? child.Elements().Any(c => NeedsRect(ComponentType.Find(c.Name.LocalName)))
                : child.Name.LocalName != nameof(Canvas) && NeedsRect(child, depth)) return true;
        }
        return false;
    }

    private static bool NeedsRect(Type? type) => type?.IsDefined(typeof(RequiresRectAttribute), true) == true;

    private static bool IsRectWord(string name, Type? type)
        => RectWords.Contains(name) && (type == null || FieldTable.Of(type).Find(name) == null);

    private void Describe(SceneObject obj, Component? main, Dictionary<string, SourceText> words)
    {
        if (words.TryGetValue("active", out var active) && Read<bool>(active) == false) obj.SetActive(false);
        if (words.TryGetValue("enabled", out var enabled) && main != null && Read<bool>(enabled) == false) main.Enabled = false;
        if (words.TryGetValue("tag", out var tag)) obj.Tag = tag.Text;
        if (words.TryGetValue("layer", out var layer)) obj.Layer = ReadLayer(layer) ?? obj.Layer;
        if (words.TryGetValue("scale", out var scale)) obj.Transform.LocalScale = ReadScale(scale);
        if (words.TryGetValue("angles", out var angles)) obj.Transform.LocalAngles = ReadAngles(angles);

        var place = new Vector3(Number(words, "x") ?? 0, Number(words, "y") ?? 0, Number(words, "z") ?? 0);
        var hasSize = words.ContainsKey("width") && words.ContainsKey("height");
        if (obj.Transform is not UIRect rect) obj.Transform.LocalPosition = place;
        else if (!hasSize && obj.Get<Text>() != null) texts.Add(() => PutRect(rect, place, words));
        else PutRect(rect, place, words);
    }

    /// <summary>
    /// x and y are the distance from the anchor in the parent to the same point of the rectangle. So neither the pivot nor a different size
    /// in the template moves the rectangle away from its edge.
    /// </summary>
    private static void PutRect(UIRect rect, Vector3 place, Dictionary<string, SourceText> words)
    {
        var (low, high) = (new Vector2(0.5f), new Vector2(0.5f));
        if (words.TryGetValue("anchor", out var anchor) && !TryReadAnchor(anchor.Text, out low, out high)) LogUnreadable(anchor, "an anchor");
        var pivot = new Vector2(0.5f);
        if (words.TryGetValue("pivot", out var turning) && !TryReadPoint(turning.Text, out pivot)) LogUnreadable(turning, "a pivot");
        var margin = words.TryGetValue("margin", out var around) ? ReadMargin(around) : default;

        var (isWide, isTall) = (low.X != high.X, low.Y != high.Y);
        var (wide, tall) = (Number(words, "width"), Number(words, "height"));
        var own = (isWide || wide != null) && (isTall || tall != null) ? default : NaturalSize(rect.Object);
        var size = new Vector2(wide ?? own.X, tall ?? own.Y);
        if (isWide && words.TryGetValue("width", out var width)) LogError(width, "the anchor gives the width; use margin");
        if (isTall && words.TryGetValue("height", out var height)) LogError(height, "the anchor gives the height; use margin");

        rect.Pivot = pivot;
        rect.AnchorMin = low;
        rect.AnchorMax = high;
        rect.SizeOffset = new Vector2(isWide ? -margin.X - margin.Z : size.X, isTall ? -margin.Y - margin.W : size.Y);
        rect.AnchoredPosition = new Vector2(place.X, place.Y) + new Vector2(
            isWide ? margin.X * (1 - pivot.X) - margin.Z * pivot.X : (pivot.X - low.X) * size.X,
            isTall ? margin.W * (1 - pivot.Y) - margin.Y * pivot.Y : (pivot.Y - low.Y) * size.Y);
        if (place.Z != 0) rect.LocalPosition = rect.LocalPosition with { Z = place.Z };
    }

    private static Vector2 NaturalSize(SceneObject obj)
    {
        foreach (var component in obj.Components)
        {
            if (component is INaturalSize { NaturalSize: { } size }) return size;
        }
        return new Vector2(100);
    }

    private static bool TryReadAnchor(string text, out Vector2 low, out Vector2 high)
    {
        low = new Vector2(0.5f);
        high = new Vector2(0.5f);
        Span<float> shares = stackalloc float[4];
        if (FieldText.TryParseNumbers(text, shares))
        {
            low = new Vector2(shares[0], shares[1]);
            high = new Vector2(shares[2], shares[3]);
            return true;
        }
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            switch (word)
            {
                case "left": low.X = high.X = 0; break;
                case "right": low.X = high.X = 1; break;
                case "bottom": low.Y = high.Y = 0; break;
                case "top": low.Y = high.Y = 1; break;
                case "center": break;
                case "wide": (low.X, high.X) = (0, 1); break;
                case "tall": (low.Y, high.Y) = (0, 1); break;
                case "stretch": (low, high) = (Vector2.Zero, Vector2.One); break;
                default: return false;
            }
        }
        return true;
    }

    private static bool TryReadPoint(string text, out Vector2 point)
    {
        Span<float> shares = stackalloc float[2];
        if (!FieldText.TryParseNumbers(text, shares)) return TryReadAnchor(text, out point, out var high) && point == high;
        point = new Vector2(shares);
        return true;
    }

    /// <summary>Four numbers are left, top, right and bottom; two are the sides, then top and bottom; one is for all sides.</summary>
    private static Vector4 ReadMargin(in SourceText given)
    {
        Span<float> one = stackalloc float[1], two = stackalloc float[2], four = stackalloc float[4];
        if (FieldText.TryParseNumbers(given.Text, one)) return new Vector4(one[0]);
        if (FieldText.TryParseNumbers(given.Text, two)) return new Vector4(two[0], two[1], two[0], two[1]);
        if (FieldText.TryParseNumbers(given.Text, four)) return new Vector4(four);
        LogUnreadable(given, "a margin");
        return default;
    }

    private static Vector3 ReadScale(in SourceText given)
        => FieldText.TryParseNumber(given.Text, out var all) ? new Vector3(all) : Read<Vector3>(given) ?? Vector3.One;

    private static Vector3 ReadAngles(in SourceText given)
        => FieldText.TryParseNumber(given.Text, out var turn) ? new Vector3(0, 0, turn) : Read<Vector3>(given) ?? Vector3.Zero;

    private static int? ReadLayer(in SourceText given)
    {
        var layer = int.TryParse(given.Text, out var number) ? number : Layers.Find(given.Text);
        if (layer is >= 0 and < Layers.Count) return layer;
        LogError(given, $"there is no layer {given.Text}");
        return null;
    }

    private static float? Number(Dictionary<string, SourceText> words, string name)
        => words.TryGetValue(name, out var given) ? Read<float>(given) : null;

    private static T? Read<T>(in SourceText given) where T : struct
    {
        if (FieldText.TryParse(typeof(T), given.Text, out var value)) return (T)value!;
        LogUnreadable(given, $"a {typeof(T).Name}");
        return null;
    }

    private static void LogUnreadable(in SourceText given, string wanted) => LogError(given, $"\"{given.Text}\" is not {wanted}");
}
