namespace Game.Battle;

/// <summary>Sounds of the scene that follow the player's sound switch.</summary>
public sealed class CloseAllAudioClip : Component
{
    public SoundSource[] SceneAudioSources = [];

    protected override void OnEnabled()
        => Array.ForEach(SceneAudioSources, static source => source.Object.SetActive(SoundManager.self?.beAllSoundPlay ?? true));
}
