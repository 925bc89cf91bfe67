namespace Game;

/// <summary>A door that opens.</summary>
public sealed class OrganDoAnimator : Component, IOrganCtl
{
    public void Solve() => GetInChildren<Animator>()?.Play("Open");
}
