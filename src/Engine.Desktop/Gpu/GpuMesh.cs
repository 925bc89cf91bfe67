using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;
using Part = Engine.Desktop.VertexLayout.Part;

namespace Engine.Desktop;

/// <summary>The graphics card's copy of a mesh.</summary>
internal sealed unsafe class GpuMesh
{
    [StructLayout(LayoutKind.Sequential)]
    private struct Vertex
    {
        public Vector3 Position;
        public Vector2 Uv;
        public Vector2 Uv2;
        public uint Color;
        public uint Normal;
        public uint Outline;
        public uint Joints;
        public uint Weights;
    }

    /// <summary>The number of the fire surface in "stage.fs".</summary>
    private const float FireKind = 6;

    private readonly uint vertexArray;
    private readonly uint vertexBuffer;
    private readonly uint indexBuffer;
    private readonly int indexCount;

    /// <summary>Whether any part of the mesh shows fire through its surface.</summary>
    public bool HasFire { get; }

    private GpuMesh(Mesh mesh)
    {
        var vertexCount = mesh.Positions.Length;
        // Some models are first loaded during a battle: native memory avoids garbage.
        var vertices = (Vertex*)NativeMemory.AllocZeroed((nuint)vertexCount, (nuint)sizeof(Vertex));
        for (var i = 0; i < vertexCount; i++)
        {
            ref var vertex = ref vertices[i];
            vertex.Position = mesh.Positions[i];
            if (mesh.UVs != null) vertex.Uv = mesh.UVs[i];
            if (mesh.UVs2 != null) vertex.Uv2 = mesh.UVs2[i];
            vertex.Color = mesh.Colors == null ? uint.MaxValue : BitConverter.ToUInt32(mesh.Colors, i * 4);
            if (mesh.Normals != null) vertex.Normal = BitConverter.ToUInt32(mesh.Normals, i * 4);
            if (mesh.Outlines != null) vertex.Outline = BitConverter.ToUInt32(mesh.Outlines, i * 4);
            if (mesh.Joints != null) vertex.Joints = BitConverter.ToUInt32(mesh.Joints, i * 4);
            if (mesh.Weights != null) vertex.Weights = BitConverter.ToUInt32(mesh.Weights, i * 4);
        }
        HasFire = mesh.UVs != null && Array.Exists(mesh.UVs, static uv => MathF.Abs(uv.X - FireKind) < 0.5f);
        indexCount = mesh.Indices.Length;
        vertexArray = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(vertexArray);
        vertexBuffer = Rlgl.LoadVertexBuffer(vertices, vertexCount * sizeof(Vertex), false);
        NativeMemory.Free(vertices);
        VertexLayout.Set(Part.Float3, Part.Float2, Part.Float2, Part.UNorm4,
            Part.SNorm4, Part.SNorm4, Part.UByte4, Part.UNorm4);
        fixed (ushort* firstIndex = mesh.Indices) indexBuffer = Rlgl.LoadVertexBufferElement(firstIndex, mesh.Indices.Length * 2, false);
        Rlgl.DisableVertexArray();
    }

    ~GpuMesh() => DiscardedGpuResources.AddMesh(vertexArray, vertexBuffer, indexBuffer);

    public static GpuMesh Of(Mesh mesh)
    {
        if (mesh.Device is GpuMesh existingMesh) return existingMesh;
        var newMesh = new GpuMesh(mesh);
        mesh.Device = newMesh;
        return newMesh;
    }

    public void Bind() => Rlgl.EnableVertexArray(vertexArray);
    /// <summary>Draws several copies at once; the shader tells them apart by instance.</summary>
    public void Draw(int instanceCount) => Rlgl.DrawVertexArrayElementsInstanced(0, indexCount, null, instanceCount);
    public void Draw() => Rlgl.DrawVertexArrayElements(0, indexCount, null);
}
