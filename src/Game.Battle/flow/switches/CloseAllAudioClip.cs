namespace Game.Battle;

/// <summary>Turns sounds of the scene on or off with the player's sound setting.</summary>
public sealed class CloseAllAudioClip : Component
{
    public SoundSource[] SceneAudioSources = [];

    protected override void OnEnabled()
        => Array.ForEach(SceneAudioSources, static source => source.Object.SetActive(SoundManager.self?.beAllSoundPlay ?? true));
}
