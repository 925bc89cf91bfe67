using System.Numerics;

namespace Engine;

/// <summary>
/// How a surface looks: the name of a shader and its values by name. Renderers share materials; what one renderer changes on its own
/// copy (<see cref="Renderer.OwnMaterial"/>) stays there.
/// </summary>
public sealed class Material
{
    public const int DefaultQueue = 3000;

    public string Name { get; init; } = "";
    public string Shader { get; set; } = "Plain";
    /// <summary>The main color, which everything is multiplied with.</summary>
    public Color Color { get; set; } = Color.White;
    /// <summary>The main picture; null is plain white.</summary>
    public Picture? Picture { get; set; }
    /// <summary>Moves the main picture over the surface, in widths and heights of the picture.</summary>
    public Vector2 Offset { get; set; }
    public Vector2 Scale { get; set; } = Vector2.One;

    /// <summary>
    /// Sorts renderers of the same order: those with a lower queue than usual are drawn first, those with a higher one last, whatever their
    /// distance.
    /// </summary>
    public int Queue { get; set; } = DefaultQueue;

    /// <summary>All values besides the main ones.</summary>
    public Dictionary<string, float> Numbers { get; } = [];
    public Dictionary<string, Vector4> Vectors { get; } = [];
    public Dictionary<string, Picture?> Pictures { get; } = [];

    public bool Has(string name) => IsMain(name) || Numbers.ContainsKey(name) || Vectors.ContainsKey(name) || Pictures.ContainsKey(name);

    public float GetNumber(string name) => Numbers.GetValueOrDefault(name);
    public void SetNumber(string name, float value) => Numbers[name] = value;

    public Vector4 GetVector(string name) => Vectors.GetValueOrDefault(name);
    public void SetVector(string name, Vector4 value) => Vectors[name] = value;

    /// <summary>A named color. "_Color", "_TintColor" and an empty name mean the main one.</summary>
    public Color GetColor(string name)
    {
        if (IsMain(name)) return Color;
        return Vectors.TryGetValue(name, out var v) ? new Color(v.X, v.Y, v.Z, v.W) : Color.White;
    }

    public void SetColor(string name, Color value)
    {
        if (IsMain(name)) Color = value;
        else Vectors[name] = new Vector4(value.R, value.G, value.B, value.A);
    }

    public void SetPicture(string name, Picture? value)
    {
        if (name == "") Picture = value;
        else Pictures[name] = value;
    }

    private static bool IsMain(string name) => name is "" or "_Color" or "_TintColor";

    public Material Copy()
    {
        var copy = new Material
        {
            Name = Name, Shader = Shader, Color = Color, Picture = Picture, Offset = Offset, Scale = Scale, Queue = Queue,
        };
        foreach (var (name, value) in Numbers) copy.Numbers[name] = value;
        foreach (var (name, value) in Vectors) copy.Vectors[name] = value;
        foreach (var (name, picture) in Pictures) copy.Pictures[name] = picture;
        return copy;
    }

    public override string ToString() => Name == "" ? Shader : Name;
}
