using System.Numerics;
using Raylib_cs;
using Part = Engine.Desktop.VertexLayout.Part;

namespace Engine.Desktop;

/// <summary>Draws the quads of running effects, additive and alpha-blended ones together, in the order in which they were added.</summary>
internal sealed unsafe class EffectBatch
{
    /// <summary>The most quads in one draw call: indices have 16 bits.</summary>
    private const int MaxQuadsPerDraw = 16000;

    private readonly ShaderProgram shader = new("effect.vs", "effect.fs");
    private readonly uint array;
    private readonly uint buffer;
    private int drawn;

    public EffectQuads Quads { get; } = new();

    public EffectBatch()
    {
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        buffer = Rlgl.LoadVertexBuffer(null, MaxQuadsPerDraw * 4 * sizeof(EffectVertex), true);
        VertexLayout.Set(Part.Float3, Part.Float2, Part.UNorm4, Part.UNorm4, Part.UNorm4);
        var index = new ushort[MaxQuadsPerDraw * 6];
        ReadOnlySpan<byte> corners = [0, 2, 1, 0, 3, 2];
        for (var i = 0; i < index.Length; i++) index[i] = (ushort)(i / 6 * 4 + corners[i % 6]);
        fixed (ushort* first = index) Rlgl.LoadVertexBufferElement(first, index.Length * 2, false);
        Rlgl.DisableVertexArray();
    }

    /// <summary>Whether any quads are waiting to be drawn.</summary>
    public bool HasMore => Quads.Count > drawn;

    public void Begin(Vector3 eye, Vector3 forward, Vector3 up)
    {
        Quads.Begin(eye, forward, up);
        drawn = 0;
    }

    /// <summary>Draws everything added since the last call. <paramref name="air"/> is the light on everything that doesn't glow.</summary>
    public void Draw(in Matrix4x4 toPicture, Vector3 air, uint shapes)
    {
        if (shapes == 0)
        {
            drawn = Quads.Count;
            return;
        }
        shader.Use();
        shader.Set("toPicture", toPicture);
        shader.Set("air", air);
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(shapes);
        Rlgl.EnableVertexArray(array);
        while (drawn < Quads.Count)
        {
            var at = drawn % MaxQuadsPerDraw;
            var count = Math.Min(Quads.Count - drawn, MaxQuadsPerDraw - at);
            fixed (EffectVertex* first = &Quads.Corners[drawn * 4])
            {
                Rlgl.UpdateVertexBuffer(buffer, first, count * 4 * sizeof(EffectVertex), at * 4 * sizeof(EffectVertex));
            }
            Rlgl.DrawVertexArrayElements(at * 6, count * 6, null);
            drawn += count;
        }
        Rlgl.DisableVertexArray();
    }
}
