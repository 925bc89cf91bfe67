namespace Game.Battle;

/// <summary>How a ring of flyers moves. Units, units a second, degrees a second.</summary>
public sealed class ManagerData
{
    /// <summary>Seconds of circling between two attacks.</summary>
    public float attackCD = 10;
    public float attackDis = 10;
    public float formationMaxR = 5;
    /// <summary>Its height while it circles, and when it strikes.</summary>
    public float formationMaxH = 1;
    public float formationMinH = 0.5f;
    public float rSpeedAround = 40;
    public float rSpeedMax = 60;
    public float rSpeedMin = 5;
    public float speedReduce = 0.5f;
    public float moveSpeed = 5;
    public float formationMoveTm = 1;
    public float formationMoveSpeed = 3;
}
