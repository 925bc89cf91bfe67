namespace Game.Battle;

/// <summary>Plays a sound when an animation state begins.</summary>
public sealed class StateSound : StateBehaviour
{
    public SoundClip? ac;

    protected override void OnEnter(Animator animator, StateInfo state, int layer) => SoundManager.self?.SetEffectAC(ac);
}
