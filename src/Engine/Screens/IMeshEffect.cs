namespace Engine;

/// <summary>A component that modifies the triangles of the graphic on the same object, each time they are rebuilt.</summary>
public interface IMeshEffect
{
    void ModifyMesh(UIMesh mesh);
}
