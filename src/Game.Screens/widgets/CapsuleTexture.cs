namespace Game;

/// <summary>The two capsules of a link skill.</summary>
public sealed class CapsuleTexture
{
    public int LinkSkillId;
    public Picture[] Textures = [];
}
