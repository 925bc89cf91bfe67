using System.Collections.Concurrent;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>GPU resources that nothing refers to any more. They are freed between frames, on the thread that owns the graphics context.</summary>
internal static class DiscardedGpuResources
{
    private static readonly ConcurrentQueue<uint> Textures = new();
    private static readonly ConcurrentQueue<(uint Array, uint Points, uint Index)> Meshes = new();

    public static void AddTexture(uint texture) => Textures.Enqueue(texture);
    public static void AddMesh(uint array, uint points, uint index) => Meshes.Enqueue((array, points, index));

    public static void Free()
    {
        while (Textures.TryDequeue(out var texture)) Rlgl.UnloadTexture(texture);
        while (Meshes.TryDequeue(out var mesh))
        {
            Rlgl.UnloadVertexArray(mesh.Array);
            Rlgl.UnloadVertexBuffer(mesh.Points);
            Rlgl.UnloadVertexBuffer(mesh.Index);
        }
    }
}
