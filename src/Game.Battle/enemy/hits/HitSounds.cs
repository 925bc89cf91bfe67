namespace Game.Battle;

/// <summary>Chooses the sound of a hit by its target. Heroes' hits sound like flesh unless the monster has another material.</summary>
internal static class HitSounds
{
    private const string FleshPrefix = "hit.flesh.";

    private static readonly Dictionary<(SoundClip, string), SoundClip?> CachedClips = [];

    static HitSounds() => World.AfterReset += CachedClips.Clear;

    public static SoundClip? ForTarget(RoleBase? victim, SoundClip? clip)
    {
        if (clip == null || victim is not Enemy { material: { Length: > 0 } material }) return clip;
        if (!clip.Name.StartsWith(FleshPrefix, StringComparison.Ordinal)) return clip;
        var key = (clip, material);
        if (!CachedClips.TryGetValue(key, out var materialClip))
        {
            materialClip = Sounds.Clip($"hit.{material}.{clip.Name[FleshPrefix.Length..]}");
            CachedClips[key] = materialClip;
        }
        return materialClip ?? clip;
    }

    /// <summary>The sound of a blocked hit, which is heavier if the hit would throw the target.</summary>
    public static void PlayBlock(AttackParam hit)
    {
        var isHeavy = hit.hurtType is HurtType.Hurt2 or HurtType.Hurt3;
        SoundManager.Play(isHeavy ? "block.heavy" : "block");
    }
}
