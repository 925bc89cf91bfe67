namespace Game;

/// <summary>One leg of the crab.</summary>
public sealed class Leg : RoleBase
{
    public bool isDead { get; set; }
}
