namespace Game.Battle;

/// <summary>Once this state plays, what stood in the way lets everybody pass.</summary>
public sealed class LetPass : StateBehaviour
{
    protected override void OnEnter(Animator animator, StateInfo state, int layer)
    {
        if (animator.GetInParents<LevelPart>(true)?.Get<ContactBox>() is { } box) box.Enabled = false;
    }
}
