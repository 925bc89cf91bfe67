using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;
using Part = Engine.Desktop.VertexLayout.Part;

namespace Engine.Desktop;

/// <summary>Collects flat triangles and draws them in as few calls as their textures allow.</summary>
internal sealed unsafe class TriangleBatch
{
    private const int BufferCount = 3;

    [StructLayout(LayoutKind.Sequential)]
    public struct Corner
    {
        public Vector3 Position;
        public Vector2 Uv;
        /// <summary>Premultiplied RGBA. A color without alpha adds light.</summary>
        public uint Tint;
    }

    /// <summary>Triangles that are drawn in one call. They end where the next run begins.</summary>
    private readonly record struct Run(int FirstCorner, uint Texture, bool IsMask, PixelRect Clip)
    {
        public bool LooksLike(uint texture, bool isMask, PixelRect clip) => Texture == texture && IsMask == isMask && Clip == clip;
    }

    private readonly ShaderProgram shader = new("triangles.vs", "triangles.fs");
    private readonly uint whiteTexture = Rlgl.GetTextureIdDefault();
    private readonly uint[] vertexArrays = new uint[BufferCount];
    private readonly uint[] buffers = new uint[BufferCount];
    private readonly int[] bufferSizes = new int[BufferCount];
    private readonly List<Run> runs = [];
    private Corner[] corners = new Corner[8192];
    private int count;
    private int drawnCount;
    private int bufferIndex;

    /// <summary>Begins a new frame.</summary>
    public void Begin()
    {
        count = 0;
        drawnCount = 0;
        runs.Clear();
        // The graphics card may still be reading the previous frame's buffer.
        bufferIndex = (bufferIndex + 1) % BufferCount;
    }

    /// <summary>Reserves space for this many corners, three per triangle, with one texture (0 is plain white).</summary>
    public Span<Corner> Add(int cornerCount, uint texture = 0, bool isMask = false, PixelRect clip = default)
    {
        if (texture == 0) texture = whiteTexture;
        if (runs.Count == 0 || !runs[^1].LooksLike(texture, isMask, clip)) runs.Add(new Run(count, texture, isMask, clip));
        if (count + cornerCount > corners.Length) Array.Resize(ref corners, Math.Max(count + cornerCount, corners.Length * 2));
        count += cornerCount;
        return corners.AsSpan(count - cornerCount, cornerCount);
    }

    /// <summary>Draws everything added since the last call. The caller sets the blending.</summary>
    public void Draw(in Matrix4x4 toClip)
    {
        if (count == drawnCount) return;
        Upload();
        shader.Use();
        shader.Set("toClip", toClip);
        var isMask = shader.LocationOf("isMask");
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableVertexArray(vertexArrays[bufferIndex]);
        for (var i = 0; i < runs.Count; i++)
        {
            var run = runs[i];
            var end = i + 1 < runs.Count ? runs[i + 1].FirstCorner : count;
            if (end == run.FirstCorner) continue;
            if (run.Clip.Width > 0)
            {
                Rlgl.EnableScissorTest();
                Rlgl.Scissor(run.Clip.X, run.Clip.Y, run.Clip.Width, run.Clip.Height);
            }
            Rlgl.EnableTexture(run.Texture);
            ShaderProgram.Set(isMask, run.IsMask ? 1f : 0f);
            Rlgl.DrawVertexArray(run.FirstCorner, end - run.FirstCorner);
            if (run.Clip.Width > 0) Rlgl.DisableScissorTest();
        }
        Rlgl.DisableVertexArray();
        runs.Clear();
        drawnCount = count;
    }

    public static uint Pack(Color color, float alpha = 1)
    {
        var a = Math.Clamp(color.A * alpha, 0, 1);
        return ToByte(color.R * a) | (ToByte(color.G * a) << 8) | (ToByte(color.B * a) << 16) | (ToByte(a) << 24);

        static uint ToByte(float value) => (uint)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
    }

    private void Upload()
    {
        fixed (Corner* first = corners)
        {
            if (count <= bufferSizes[bufferIndex])
            {
                Rlgl.UpdateVertexBuffer(buffers[bufferIndex], first + drawnCount, (count - drawnCount) * sizeof(Corner), drawnCount * sizeof(Corner));
                return;
            }
            if (vertexArrays[bufferIndex] != 0)
            {
                Rlgl.UnloadVertexArray(vertexArrays[bufferIndex]);
                Rlgl.UnloadVertexBuffer(buffers[bufferIndex]);
            }
            bufferSizes[bufferIndex] = corners.Length;
            vertexArrays[bufferIndex] = Rlgl.LoadVertexArray();
            Rlgl.EnableVertexArray(vertexArrays[bufferIndex]);
            buffers[bufferIndex] = Rlgl.LoadVertexBuffer(first, corners.Length * sizeof(Corner), true);
            VertexLayout.Set(Part.Float3, Part.Float2, Part.UNorm4);
        }
    }
}
