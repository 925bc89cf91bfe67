namespace Game.Battle;

/// <summary>The versions of one body mesh: normal, frozen, invincible.</summary>
public sealed class SkinAbout
{
    public Renderer? normal;
    public Renderer? ice;
    public Renderer? invincible;
}
