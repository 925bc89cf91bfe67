namespace Game.Battle;

/// <summary>Makes an obstacle passable once this state plays.</summary>
public sealed class MakePassable : StateBehaviour
{
    protected override void OnEnter(Animator animator, StateInfo state, int layer)
    {
        if (animator.GetInParents<LevelPart>(true)?.Get<ContactBox>() is { } box) box.Enabled = false;
    }
}
