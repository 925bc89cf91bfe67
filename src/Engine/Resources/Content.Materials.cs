using System.Numerics;
using System.Xml.Linq;

namespace Engine;

public static partial class Content
{
    private static readonly Cache<Material> Materials = new();

    /// <summary>A picture file by path. Its width and height stay 0, because only the window reads the file.</summary>
    public static Picture? Picture(string path)
    {
        if (FindFile(path, ".png", ".jpg") is not { } file)
        {
            LogMissing("picture", path);
            return null;
        }
        return Pictures.TryGet(file, out var cachedPicture) ? cachedPicture : Pictures.Set(file, new Picture(file, 0, 0));
    }

    /// <summary>
    /// A shared material by path: one element with shader, color, picture, offset and scale. Every other attribute is a value of
    /// that name: a number, four numbers or a color, or else the path of a picture.
    /// </summary>
    public static Material? Material(string path)
    {
        if (Materials.TryGet(path, out var cachedMaterial)) return cachedMaterial;
        if (TemplateFile(path) is not { } file)
        {
            LogMissing("material", path);
            return Materials.Set(path, null);
        }
        var material = new Material { Name = path };
        foreach (var attribute in file.Root.Attributes())
        {
            if (!TrySet(material, attribute)) Log.Error($"{path}.xml: {attribute} is not a value of a material");
        }
        return Materials.Set(path, material);
    }

    private static bool TrySet(Material material, XAttribute attribute)
    {
        var name = attribute.Name.LocalName;
        var text = attribute.Value;
        var isColor = Color.TryParse(text, out var color);
        Span<float> numbers = stackalloc float[4];
        switch (name)
        {
            case "shader":
                material.Shader = text;
                return true;
            case "color":
                material.Color = color;
                return isColor;
            case "offset" or "scale":
                if (!FieldText.TryParseNumbers(text, numbers[..2])) return false;
                if (name == "offset") material.Offset = new Vector2(numbers);
                else material.Scale = new Vector2(numbers);
                return true;
        }
        if (FieldText.TryParseNumber(text, out var number)) material.SetNumber(name, number);
        else if (FieldText.TryParseNumbers(text, numbers)) material.SetVector(name, new Vector4(numbers));
        else if (isColor) material.SetColor(name, color);
        else if (Picture(text) is { } picture) material.SetPicture(name == "picture" ? "" : name, picture);
        else return false;
        return true;
    }
}
