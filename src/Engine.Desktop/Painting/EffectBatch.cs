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
    private readonly uint vertexArray;
    private readonly uint vertexBuffer;
    private int drawnQuads;

    public EffectQuads Quads { get; } = new();

    public EffectBatch()
    {
        vertexArray = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(vertexArray);
        vertexBuffer = Rlgl.LoadVertexBuffer(null, MaxQuadsPerDraw * 4 * sizeof(EffectVertex), true);
        VertexLayout.Set(Part.Float3, Part.Float2, Part.UNorm4, Part.UNorm4, Part.UNorm4);
        // Two triangles for each quad.
        var indices = new ushort[MaxQuadsPerDraw * 6];
        ReadOnlySpan<byte> corners = [0, 2, 1, 0, 3, 2];
        for (var i = 0; i < indices.Length; i++) indices[i] = (ushort)(i / 6 * 4 + corners[i % 6]);
        fixed (ushort* first = indices) Rlgl.LoadVertexBufferElement(first, indices.Length * 2, false);
        Rlgl.DisableVertexArray();
    }

    /// <summary>Whether any quads are waiting to be drawn.</summary>
    public bool HasUndrawnQuads => Quads.Count > drawnQuads;

    public void Begin(Vector3 eye, Vector3 forward, Vector3 up)
    {
        Quads.Begin(eye, forward, up);
        drawnQuads = 0;
    }

    /// <summary>Draws everything added since the last call. <paramref name="airLight"/> is the light on everything that doesn't glow.</summary>
    public void Draw(in Matrix4x4 toClip, Vector3 airLight, uint shapesTexture)
    {
        if (shapesTexture == 0)
        {
            drawnQuads = Quads.Count;
            return;
        }
        shader.Use();
        shader.Set("toClip", toClip);
        shader.Set("air", airLight);
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(shapesTexture);
        Rlgl.EnableVertexArray(vertexArray);
        while (drawnQuads < Quads.Count)
        {
            var quadIndex = drawnQuads % MaxQuadsPerDraw;
            var count = Math.Min(Quads.Count - drawnQuads, MaxQuadsPerDraw - quadIndex);
            fixed (EffectVertex* first = &Quads.Corners[drawnQuads * 4])
            {
                Rlgl.UpdateVertexBuffer(vertexBuffer, first, count * 4 * sizeof(EffectVertex), quadIndex * 4 * sizeof(EffectVertex));
            }
            Rlgl.DrawVertexArrayElements(quadIndex * 6, count * 6, null);
            drawnQuads += count;
        }
        Rlgl.DisableVertexArray();
    }
}
