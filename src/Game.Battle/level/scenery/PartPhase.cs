namespace Game.Battle;

/// <summary>Moves a part of the level with the animation state that plays, such as opening or broken.</summary>
public sealed class PartPhase : StateBehaviour
{
    public float from;
    public float to = 1;

    private LevelPart? part;

    protected override void OnEnter(Animator animator, StateInfo state, int layer) => SetPhase(animator, from);

    protected override void OnUpdate(Animator animator, StateInfo state, int layer)
        => SetPhase(animator, float.Lerp(from, to, Math.Clamp(state.NormalisedTime, 0, 1)));

    private void SetPhase(Animator animator, float phase)
    {
        part ??= animator.GetInParents<LevelPart>(true);
        if (part != null) part.Phase = phase;
    }
}
