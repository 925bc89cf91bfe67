using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>The graphics card's copy of a mesh.</summary>
internal sealed unsafe class DeviceMesh
{
    private const int Float = 0x1406, Byte = 0x1400, UnsignedByte = 0x1401;

    [StructLayout(LayoutKind.Sequential)]
    private struct Point
    {
        public Vector3 Place;
        public Vector2 Uv;
        public Vector2 Uv2;
        public uint Colour;
        public uint Normal;
        public uint Outline;
        public uint Joints;
        public uint Weights;
    }

    private readonly uint array;
    private readonly uint buffer;
    private readonly uint index;
    private readonly int count;

    private DeviceMesh(Mesh mesh)
    {
        var points = new Point[mesh.Positions.Length];
        for (var i = 0; i < points.Length; i++)
        {
            ref var point = ref points[i];
            point.Place = mesh.Positions[i];
            if (mesh.UVs != null) point.Uv = mesh.UVs[i];
            if (mesh.UVs2 != null) point.Uv2 = mesh.UVs2[i];
            point.Colour = mesh.Colors == null ? uint.MaxValue : BitConverter.ToUInt32(mesh.Colors, i * 4);
            if (mesh.Normals != null) point.Normal = BitConverter.ToUInt32(mesh.Normals, i * 4);
            if (mesh.Outlines != null) point.Outline = BitConverter.ToUInt32(mesh.Outlines, i * 4);
            if (mesh.Joints != null) point.Joints = BitConverter.ToUInt32(mesh.Joints, i * 4);
            if (mesh.Weights != null) point.Weights = BitConverter.ToUInt32(mesh.Weights, i * 4);
        }
        count = mesh.Indices.Length;
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        fixed (Point* first = points) buffer = Rlgl.LoadVertexBuffer(first, points.Length * sizeof(Point), false);
        Attribute(0, 3, Float, 0);
        Attribute(1, 2, Float, 12);
        Attribute(2, 2, Float, 20);
        Attribute(3, 4, UnsignedByte, 28);
        Attribute(4, 4, Byte, 32);
        Attribute(5, 4, Byte, 36);
        Attribute(6, 4, UnsignedByte, 40, false);
        Attribute(7, 4, UnsignedByte, 44);
        fixed (ushort* first = mesh.Indices) index = Rlgl.LoadVertexBufferElement(first, mesh.Indices.Length * 2, false);
        Rlgl.DisableVertexArray();
    }

    ~DeviceMesh() => Leftovers.Mesh(array, buffer, index);

    public static DeviceMesh Of(Mesh mesh)
    {
        if (mesh.Device is DeviceMesh known) return known;
        var made = new DeviceMesh(mesh);
        mesh.Device = made;
        return made;
    }

    public void Bind() => Rlgl.EnableVertexArray(array);
    public void Draw() => Rlgl.DrawVertexArrayElements(0, count, null);

    private static void Attribute(uint place, int parts, int type, int at, bool isShare = true)
    {
        Rlgl.SetVertexAttribute(place, parts, type, type != Float && isShare, sizeof(Point), at);
        Rlgl.EnableVertexAttribute(place);
    }
}
