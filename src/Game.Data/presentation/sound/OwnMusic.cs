using System.Collections;

namespace Game;

/// <summary>
/// Gives a screen or a place music of its own while it is shown; afterwards the menus' music goes on. From one that is shown to another
/// with the same music it plays on.
/// </summary>
public sealed class OwnMusic : Component
{
    public SoundClip music;

    protected override void OnEnabled() => StartRoutine(Begin());

    protected override void OnDisabled()
    {
        if (!IsPlaying || World.All<OwnMusic>().Any(other => other != this && other.music == music && other.Object.ActiveInTree)) return;
        SoundManager.self.SetPlayBgAC(SoundManager.self.uiBg);
    }

    /// <summary>Whoever shows it may still start the menus' music in the same frame.</summary>
    private IEnumerator Begin()
    {
        yield return Wait.FrameEnd;
        if (SoundManager.self.Exists() && !IsPlaying) SoundManager.self.SetPlayBgAC(music);
    }

    private bool IsPlaying => SoundManager.self is { bgAS: { IsPlaying: true } playing } && playing.clip == music;
}
