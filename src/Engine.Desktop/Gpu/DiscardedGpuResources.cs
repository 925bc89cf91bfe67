using System.Collections.Concurrent;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>GPU resources that nothing refers to any more. They are freed between frames, on the thread that owns the graphics context.</summary>
internal static class DiscardedGpuResources
{
    private static readonly ConcurrentQueue<uint> Textures = new();
    private static readonly ConcurrentQueue<(uint VertexArray, uint VertexBuffer, uint IndexBuffer)> Meshes = new();

    public static void AddTexture(uint texture) => Textures.Enqueue(texture);
    public static void AddMesh(uint vertexArray, uint vertexBuffer, uint indexBuffer) => Meshes.Enqueue((vertexArray, vertexBuffer, indexBuffer));

    public static void Free()
    {
        while (Textures.TryDequeue(out var texture)) Rlgl.UnloadTexture(texture);
        while (Meshes.TryDequeue(out var mesh))
        {
            Rlgl.UnloadVertexArray(mesh.VertexArray);
            Rlgl.UnloadVertexBuffer(mesh.VertexBuffer);
            Rlgl.UnloadVertexBuffer(mesh.IndexBuffer);
        }
    }
}
