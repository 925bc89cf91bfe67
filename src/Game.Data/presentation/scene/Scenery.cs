namespace Game.Data;

/// <summary>Parts of a scene that are tinted together, with their original colors.</summary>
internal sealed class Scenery
{
    /// <summary>The colors of a material that are tinted: the main one (""), and those of the others that the material has.</summary>
    private static readonly string[] shaderProperty = ["", "_MainColor", "_Color", "_Color1", "_Color2"];

    private readonly List<Renderer> terrainmesh = [];
    private readonly Dictionary<Material, Dictionary<string, Color>> records = [];

    public bool IsEmpty => terrainmesh.Count == 0;

    public void Clear() => terrainmesh.Clear();

    /// <summary>
    /// Adds everything that is visible below a root. If <paramref name="isTinted"/> is true, known materials keep their recorded colors,
    /// because they show the tint now.
    /// </summary>
    public void Collect(Transform root, bool isTinted = false)
    {
        var firstNew = terrainmesh.Count;
        root.Object.GetAllInChildren(terrainmesh);
        foreach (var material in terrainmesh.Skip(firstNew).Select(renderer => renderer.OwnMaterial))
        {
            if (isTinted && records.ContainsKey(material)) continue;
            records[material] = ColorNamesOf(material).ToDictionary(name => name, material.GetColor);
        }
    }

    public void Tint(Color color, float seconds)
    {
        foreach (var material in Materials())
        {
            foreach (var name in ColorNamesOf(material)) Tween.Tint(material, name, color, seconds);
        }
    }

    public void Rest(float seconds)
    {
        foreach (var material in Materials())
        {
            foreach (var (name, color) in records.GetValueOrDefault(material) ?? []) Tween.Tint(material, name, color, seconds);
        }
    }

    private IEnumerable<Material> Materials()
        => terrainmesh.Where(renderer => renderer.Exists()).Select(renderer => renderer.OwnMaterial).Distinct();

    private static IEnumerable<string> ColorNamesOf(Material material)
        => shaderProperty.Where(name => name == "" || material.Vectors.ContainsKey(name));
}
