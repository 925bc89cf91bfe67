using System.Collections;

namespace Game.Data;

/// <summary>
/// Gives a screen or a place music of its own while it is shown; afterwards that of a screen below goes on, or else the menus'. From one
/// that is shown to another with the same music it plays on.
/// </summary>
public sealed class OwnMusic : Component
{
    public SoundClip music;
    /// <summary>The level about to be played may bring its own.</summary>
    public bool ofLevel;

    private bool IsPlaying => SoundManager.self is { bgAS: { IsPlaying: true } playing } && playing.clip == music;

    protected override void OnEnabled()
    {
        if (ofLevel) music = LevelGoalManager.Instance?.FightMusic ?? music;
        StartRoutine(Begin());
    }

    protected override void OnDisabled()
    {
        if (!IsPlaying) return;
        var others = World.All<OwnMusic>().FindAll(other => other != this && other.Object.ActiveInTree);
        if (others.Exists(other => other.music == music)) return;
        // Screens come over a battle only once its music has ended.
        if (others.LastOrDefault() is { ofLevel: true }) SoundManager.self.SetPlayBgAC(false);
        else SoundManager.self.SetPlayBgAC(others.LastOrDefault()?.music ?? SoundManager.self.uiBg);
    }

    /// <summary>Whoever shows it may still start the menus' music in the same frame.</summary>
    private IEnumerator Begin()
    {
        yield return Wait.FrameEnd;
        if (SoundManager.self.Exists()) SoundManager.self.GoOnWithBgAC(music);
    }
}
