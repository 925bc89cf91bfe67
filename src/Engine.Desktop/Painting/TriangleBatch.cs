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
        /// <summary>Premultiplied RGBA. Colour without alpha adds light.</summary>
        public uint Tint;
    }

    private readonly record struct Run(int First, uint Texture, bool IsMask, PixelRect Clip);

    private readonly ShaderProgram shader = new("triangles.vs", "triangles.fs");
    private readonly uint white = Rlgl.GetTextureIdDefault();
    private readonly uint[] arrays = new uint[BufferCount];
    private readonly uint[] buffers = new uint[BufferCount];
    private readonly int[] sizes = new int[BufferCount];
    private readonly List<Run> runs = [];
    private Corner[] corners = new Corner[8192];
    private int count;
    private int drawn;
    private int bufferIndex;

    /// <summary>Begins a new frame.</summary>
    public void Begin()
    {
        count = drawn = 0;
        runs.Clear();
        // The graphics card may still be reading the previous frame's buffer.
        bufferIndex = (bufferIndex + 1) % BufferCount;
    }

    /// <summary>Reserves space for this many corners, three per triangle, with one texture (0 is plain white).</summary>
    public Span<Corner> Add(int corners, uint texture = 0, bool isMask = false, PixelRect clip = default)
    {
        if (texture == 0) texture = white;
        if (runs.Count == 0 || runs[^1] is var last && (last.Texture != texture || last.IsMask != isMask || last.Clip != clip))
        {
            runs.Add(new Run(count, texture, isMask, clip));
        }
        if (count + corners > this.corners.Length) Array.Resize(ref this.corners, Math.Max(count + corners, this.corners.Length * 2));
        count += corners;
        return this.corners.AsSpan(count - corners, corners);
    }

    /// <summary>Draws everything added since the last call. The caller sets the blending.</summary>
    public void Draw(in Matrix4x4 toPicture)
    {
        if (count == drawn) return;
        Upload();
        shader.Use();
        shader.Set("toPicture", toPicture);
        var isMask = shader.LocationOf("isMask");
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableVertexArray(arrays[bufferIndex]);
        for (var i = 0; i < runs.Count; i++)
        {
            var run = runs[i];
            var end = i + 1 < runs.Count ? runs[i + 1].First : count;
            if (end == run.First) continue;
            if (run.Clip.Width > 0)
            {
                Rlgl.EnableScissorTest();
                Rlgl.Scissor(run.Clip.X, run.Clip.Y, run.Clip.Width, run.Clip.Height);
            }
            Rlgl.EnableTexture(run.Texture);
            ShaderProgram.Set(isMask, run.IsMask ? 1f : 0f);
            Rlgl.DrawVertexArray(run.First, end - run.First);
            if (run.Clip.Width > 0) Rlgl.DisableScissorTest();
        }
        Rlgl.DisableVertexArray();
        runs.Clear();
        drawn = count;
    }

    public static uint Pack(Color colour, float alpha = 1)
    {
        var a = Math.Clamp(colour.A * alpha, 0, 1);
        return Byte(colour.R * a) | Byte(colour.G * a) << 8 | Byte(colour.B * a) << 16 | Byte(a) << 24;

        static uint Byte(float share) => (uint)(Math.Clamp(share, 0, 1) * 255 + 0.5f);
    }

    private void Upload()
    {
        fixed (Corner* first = corners)
        {
            if (count <= sizes[bufferIndex])
            {
                Rlgl.UpdateVertexBuffer(buffers[bufferIndex], first + drawn, (count - drawn) * sizeof(Corner), drawn * sizeof(Corner));
                return;
            }
            if (arrays[bufferIndex] != 0)
            {
                Rlgl.UnloadVertexArray(arrays[bufferIndex]);
                Rlgl.UnloadVertexBuffer(buffers[bufferIndex]);
            }
            sizes[bufferIndex] = corners.Length;
            arrays[bufferIndex] = Rlgl.LoadVertexArray();
            Rlgl.EnableVertexArray(arrays[bufferIndex]);
            buffers[bufferIndex] = Rlgl.LoadVertexBuffer(first, corners.Length * sizeof(Corner), true);
            VertexLayout.Set(Part.Float3, Part.Float2, Part.UNorm4);
        }
    }
}
