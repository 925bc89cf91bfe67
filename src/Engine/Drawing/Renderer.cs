namespace Engine;

/// <summary>
/// Anything drawn in the world: meshes, figures, sprites, lines, trails, particles. Its order is the one scale that canvases
/// use too, so that models and effects stand between layers of a screen.
/// </summary>
public abstract class Renderer : Component
{
    public int order;

    protected internal override void Join() => DrawWorld.Add(this);
    protected internal override void Leave() => DrawWorld.Remove(this);
}
