using System.Collections;

namespace Game.Data;

/// <summary>
/// Plays a screen's or a scene's own music while it is shown. Afterwards the music of another shown screen continues, or else that of the
/// menus. Between two with the same music it plays on.
/// </summary>
public sealed class OwnMusic : Component
{
    public SoundClip music;
    /// <summary>Whether the music of the selected level replaces this one, if it has any.</summary>
    public bool playsLevelMusic;

    private bool IsPlaying => SoundManager.self is { bgAS: { IsPlaying: true } source } && source.clip == music;

    protected override void OnEnabled()
    {
        if (playsLevelMusic) music = LevelGoalManager.Instance?.FightMusic ?? music;
        StartRoutine(StartMusic());
    }

    protected override void OnDisabled()
    {
        if (!IsPlaying) return;
        var others = World.All<OwnMusic>().FindAll(other => other != this && other.Object.ActiveInTree);
        if (others.Exists(other => other.music == music)) return;
        // Screens open over a battle only after its music has ended, so don't start that again.
        if (others.LastOrDefault() is { playsLevelMusic: true }) SoundManager.self.SetPlayBgAC(false);
        else SoundManager.self.SetPlayBgAC(others.LastOrDefault()?.music ?? SoundManager.self.uiBg);
    }

    /// <summary>Waits for the end of the frame, because the code that shows the screen may still start the menu music.</summary>
    private IEnumerator StartMusic()
    {
        yield return Wait.FrameEnd;
        if (SoundManager.self.Exists()) SoundManager.self.ContinueMusic(music);
    }
}
