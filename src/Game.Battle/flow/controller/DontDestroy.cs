namespace Game.Battle;

/// <summary>Keeps its object through scene changes.</summary>
public sealed class DontDestroy : Component
{
    protected override void OnCreated() => Object.SurviveSceneLoads();
}
