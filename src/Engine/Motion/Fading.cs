namespace Engine;

/// <summary>Reads and sets the transparency and tint of components of any kind.</summary>
public static class Fading
{
    /// <summary>The component that fades an object: a group, a sprite in the world, a graphic or any other renderer, in this order.</summary>
    public static Component? PartOf(SceneObject obj)
        => obj.Get<IFadeable>() as Component ?? obj.Get<SpriteRenderer>() ?? (Component?)obj.Get<Graphic>() ?? obj.Get<Renderer>();

    public static float Alpha(Component part) => part is IFadeable group ? group.Alpha : Tint(part).A;

    public static void SetAlpha(Component part, float alpha)
    {
        if (part is IFadeable group) group.Alpha = alpha;
        else SetTint(part, Tint(part).WithAlpha(alpha));
    }

    public static Color Tint(Component part) => part switch
    {
        Graphic graphic => graphic.color,
        SpriteRenderer sprite => sprite.color,
        Renderer renderer => renderer.OwnMaterial.Color,
        _ => Color.White,
    };

    public static void SetTint(Component part, Color color)
    {
        switch (part)
        {
            case Graphic graphic: graphic.color = color; break;
            case SpriteRenderer sprite: sprite.color = color; break;
            case Renderer renderer: renderer.OwnMaterial.Color = color; break;
            default: Log.Error($"{part} has no colour"); break;
        }
    }
}
