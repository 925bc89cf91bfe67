using System.Collections;

namespace Game;

/// <summary>Gives a screen or a place music of its own while it is shown; afterwards the menus' music goes on.</summary>
public sealed class OwnMusic : Component
{
    public SoundClip music;

    protected override void OnEnabled() => StartRoutine(Begin());

    protected override void OnDisabled()
    {
        if (SoundManager.self is not { bgAS: { IsPlaying: true } playing } manager || playing.clip != music) return;
        manager.SetPlayBgAC(manager.uiBg);
    }

    /// <summary>Whoever shows it may still start the menus' music in the same frame.</summary>
    private IEnumerator Begin()
    {
        yield return Wait.FrameEnd;
        if (SoundManager.self.Exists()) SoundManager.self.SetPlayBgAC(music);
    }
}
