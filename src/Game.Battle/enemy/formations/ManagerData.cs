namespace Game.Battle;

/// <summary>Movement values of a ring of flying monsters, in units, units per second and degrees per second.</summary>
public sealed class ManagerData
{
    /// <summary>Seconds of circling between two attacks.</summary>
    public float attackCD = 10;
    public float attackDis = 10;
    public float formationMaxR = 5;
    /// <summary>Height of the ring while it circles, and while it attacks.</summary>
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
