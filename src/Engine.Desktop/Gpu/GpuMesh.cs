using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;
using Part = Engine.Desktop.VertexLayout.Part;

namespace Engine.Desktop;

/// <summary>The graphics card's copy of a mesh.</summary>
internal sealed unsafe class GpuMesh
{
    [StructLayout(LayoutKind.Sequential)]
    private struct Point
    {
        public Vector3 Position;
        public Vector2 Uv;
        public Vector2 Uv2;
        public uint Colour;
        public uint Normal;
        public uint Outline;
        public uint Joints;
        public uint Weights;
    }

    /// <summary>The number of the fire surface in "stage.fs".</summary>
    private const float FireKind = 6;

    private readonly uint array;
    private readonly uint buffer;
    private readonly uint index;
    private readonly int count;

    /// <summary>Whether any part of the mesh shows fire through its surface.</summary>
    public bool HasFire { get; }

    private GpuMesh(Mesh mesh)
    {
        var length = mesh.Positions.Length;
        // Some models are first loaded during a battle: native memory avoids garbage.
        var points = (Point*)NativeMemory.AllocZeroed((nuint)length, (nuint)sizeof(Point));
        for (var i = 0; i < length; i++)
        {
            ref var point = ref points[i];
            point.Position = mesh.Positions[i];
            if (mesh.UVs != null) point.Uv = mesh.UVs[i];
            if (mesh.UVs2 != null) point.Uv2 = mesh.UVs2[i];
            point.Colour = mesh.Colors == null ? uint.MaxValue : BitConverter.ToUInt32(mesh.Colors, i * 4);
            if (mesh.Normals != null) point.Normal = BitConverter.ToUInt32(mesh.Normals, i * 4);
            if (mesh.Outlines != null) point.Outline = BitConverter.ToUInt32(mesh.Outlines, i * 4);
            if (mesh.Joints != null) point.Joints = BitConverter.ToUInt32(mesh.Joints, i * 4);
            if (mesh.Weights != null) point.Weights = BitConverter.ToUInt32(mesh.Weights, i * 4);
        }
        HasFire = mesh.UVs != null && Array.Exists(mesh.UVs, static uv => MathF.Abs(uv.X - FireKind) < 0.5f);
        count = mesh.Indices.Length;
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        buffer = Rlgl.LoadVertexBuffer(points, length * sizeof(Point), false);
        NativeMemory.Free(points);
        VertexLayout.Set(Part.Float3, Part.Float2, Part.Float2, Part.UNorm4,
            Part.SNorm4, Part.SNorm4, Part.UByte4, Part.UNorm4);
        fixed (ushort* first = mesh.Indices) index = Rlgl.LoadVertexBufferElement(first, mesh.Indices.Length * 2, false);
        Rlgl.DisableVertexArray();
    }

    ~GpuMesh() => DiscardedGpuResources.AddMesh(array, buffer, index);

    public static GpuMesh Of(Mesh mesh)
    {
        if (mesh.Device is GpuMesh known) return known;
        var made = new GpuMesh(mesh);
        mesh.Device = made;
        return made;
    }

    public void Bind() => Rlgl.EnableVertexArray(array);
    /// <summary>Draws several copies at once; the shader tells them apart by instance.</summary>
    public void Draw(int copies) => Rlgl.DrawVertexArrayElementsInstanced(0, count, null, copies);
    public void Draw() => Rlgl.DrawVertexArrayElements(0, count, null);
}
