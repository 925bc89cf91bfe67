namespace Game;

/// <summary>The serpent that wraps the hero in its tail.</summary>
public sealed class ZorSylth : Boss
{
    public Transform? boxTF;
    public Animator? boxAnimator;

    public void SetEndStampede(int index)
    {
        endStampedeI = index;
        ChangeStateOut(StateType.EndStampede);
    }
}
