namespace Engine;

/// <summary>A component that rewrites the triangles of the graphic on its object, each time that they were built.</summary>
public interface IMeshEffect
{
    void ModifyMesh(UIMesh mesh);
}
