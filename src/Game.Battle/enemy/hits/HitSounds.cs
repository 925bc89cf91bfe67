namespace Game.Battle;

/// <summary>Chooses the sound of a hit by its target. Heroes' hits sound like flesh unless the monster has another material.</summary>
internal static class HitSounds
{
    private const string Flesh = "hit.flesh.";

    private static readonly Dictionary<(SoundClip, string), SoundClip?> Known = [];

    static HitSounds() => World.AfterReset += Known.Clear;

    public static SoundClip? On(RoleBase? victim, SoundClip? clip)
    {
        if (clip == null || victim is not Enemy { material: { Length: > 0 } material } || !clip.Name.StartsWith(Flesh, StringComparison.Ordinal)) return clip;
        if (!Known.TryGetValue(((SoundClip, string))(clip, material), out var own))
        {
            Known[(clip, material)] = own = Sounds.Clip($"hit.{material}.{clip.Name[Flesh.Length..]}");
        }
        return own ?? clip;
    }

    /// <summary>The sound of a blocked hit, which is heavier if the hit would throw the target.</summary>
    public static void Block(AttackParam hit) => SoundManager.Play(hit.hurtType is HurtType.Hurt2 or HurtType.Hurt3 ? "block.heavy" : "block");
}
