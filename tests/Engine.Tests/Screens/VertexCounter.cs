namespace Engine.Tests;

internal sealed class VertexCounter : Component, IMeshEffect
{
    public int Count { get; private set; }

    public void ModifyMesh(UIMesh mesh) => Count = mesh.Vertices.Count;
}
