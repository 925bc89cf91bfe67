namespace Game.Battle;

/// <summary>A blow sounds like what it meets: heroes strike flesh unless the monster is made of something else.</summary>
internal static class HitSounds
{
    private const string Flesh = "hit.flesh.";

    private static readonly Dictionary<(SoundClip, string), SoundClip?> Known = [];

    static HitSounds() => World.Emptied += Known.Clear;

    public static SoundClip? On(RoleBase? victim, SoundClip? clip)
    {
        if (clip == null || victim is not Enemy { material: { Length: > 0 } material } || !clip.Name.StartsWith(Flesh, StringComparison.Ordinal)) return clip;
        if (!Known.TryGetValue(((SoundClip, string))(clip, material), out var own))
        {
            Known[(clip, material)] = own = Sounds.Clip($"hit.{material}.{clip.Name[Flesh.Length..]}");
        }
        return own ?? clip;
    }

    /// <summary>A guard holds; under a blow that throws, the feet slide.</summary>
    public static void Block(AttackParam hit) => SoundManager.Play(hit.hurtType is HurtType.Hurt2 or HurtType.Hurt3 ? "block.heavy" : "block");
}
