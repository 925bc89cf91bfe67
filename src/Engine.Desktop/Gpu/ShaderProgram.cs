using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>A shader program whose uniforms are set by name. Matrices keep the row-vector convention of System.Numerics.</summary>
internal sealed unsafe class ShaderProgram
{
    /// <summary>The library's numbers for the types of uniforms.</summary>
    private const int Float = 0, Float2 = 1, Float3 = 2, Float4 = 3, Int = 4;
    private const string VersionLine = "#version 330\n";
    /// <summary>Without this extension the driver only warns, and shaders can detect that it is missing.</summary>
    private const string GatherExtension = "#extension GL_ARB_texture_gather : enable\n";

    private readonly Dictionary<string, int> locations = [];

    public uint Id { get; }
    // Locations of the uniforms that change with every mesh.
    public int ToWorldLocation { get; }
    public int JointsLocation { get; }
    public int HullLocation { get; }

    /// <summary>
    /// A pixel shader with several variants gets the chosen one as KIND at compile time: many drivers are slowed down even by branches that no
    /// pixel takes.
    /// </summary>
    public ShaderProgram(string vertexFile, string pixelFile, int variant = 0)
        : this($"{vertexFile}, {pixelFile}", Read(vertexFile),
            Read(pixelFile).Replace(VersionLine, $"{VersionLine}{GatherExtension}#define KIND {variant}\n"))
    { }

    private ShaderProgram(string name, string vertexSource, string pixelSource)
    {
        var vertexUtf8 = Marshal.StringToCoTaskMemUTF8(vertexSource);
        var pixelUtf8 = Marshal.StringToCoTaskMemUTF8(pixelSource);
        Id = Rlgl.LoadShaderCode((sbyte*)vertexUtf8, (sbyte*)pixelUtf8);
        Marshal.FreeCoTaskMem(vertexUtf8);
        Marshal.FreeCoTaskMem(pixelUtf8);
        if (Id == 0 || Id == Rlgl.GetShaderIdDefault()) Log.Error($"the shader {name} can't be used on this machine");
        ToWorldLocation = LocationOf("toWorld");
        JointsLocation = LocationOf("joints");
        HullLocation = LocationOf("hull");
    }

    public void Use() => Rlgl.EnableShader(Id);

    /// <summary>The location of a uniform; -1 when the shader has none of that name.</summary>
    public int LocationOf(string name)
    {
        if (locations.TryGetValue(name, out var location)) return location;
        var utf8Name = Marshal.StringToCoTaskMemUTF8(name);
        location = Rlgl.GetLocationUniform(Id, (sbyte*)utf8Name);
        Marshal.FreeCoTaskMem(utf8Name);
        locations[name] = location;
        return location;
    }

    // All setters need the shader to be in use.
    public static void Set(int location, float value) => Rlgl.SetUniform(location, &value, Float, 1);
    public static void Set(int location, in Vector4 value) => Rlgl.SetUniform(location, Unsafe.AsPointer(ref Unsafe.AsRef(in value)), Float4, 1);
    public static void Set(int location, in Matrix4x4 value) => Set(location, new ReadOnlySpan<Matrix4x4>(in value));

    /// <summary>Passes each matrix as its four rows; the driver would transpose a mat4 number by number.</summary>
    public static void Set(int location, ReadOnlySpan<Matrix4x4> values)
    {
        fixed (Matrix4x4* first = values) Rlgl.SetUniform(location, first, Float4, values.Length * 4);
    }

    public void Set(string name, float value) => Rlgl.SetUniform(LocationOf(name), &value, Float, 1);
    public void Set(string name, int value) => Rlgl.SetUniform(LocationOf(name), &value, Int, 1);
    public void Set(string name, Vector2 value) => Rlgl.SetUniform(LocationOf(name), &value, Float2, 1);
    public void Set(string name, Vector3 value) => Rlgl.SetUniform(LocationOf(name), &value, Float3, 1);
    public void Set(string name, Vector4 value) => Rlgl.SetUniform(LocationOf(name), &value, Float4, 1);
    public void Set(string name, in Matrix4x4 value) => Set(LocationOf(name), value);

    public void Set(string name, ReadOnlySpan<Vector3> values)
    {
        fixed (Vector3* first = values) Rlgl.SetUniform(LocationOf(name), first, Float3, values.Length);
    }

    public void Set(string name, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values) Rlgl.SetUniform(LocationOf(name), first, Float4, values.Length);
    }

    /// <summary>Binds a texture to a slot, and the shader's sampler to that slot.</summary>
    public void SetTexture(string name, int slot, uint texture)
    {
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
        Set(name, slot);
        Rlgl.ActiveTextureSlot(0);
    }

    public static bool Exists(string file) => typeof(ShaderProgram).Assembly.GetManifestResourceInfo(file) != null;

    private static string Read(string file)
    {
        using var stream = typeof(ShaderProgram).Assembly.GetManifestResourceStream(file)
            ?? throw new FileNotFoundException($"no shader is named {file}");
        var text = new StreamReader(stream).ReadToEnd();
        foreach (var include in new[] { "light", "grade", "matrix" })
        {
            var line = $"#include {include}\n";
            if (text.Contains(line)) text = text.Replace(line, Read(include + ".glsl"));
        }
        return text;
    }
}
