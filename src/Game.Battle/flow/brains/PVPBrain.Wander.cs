namespace Game.Battle;

/// <summary>Short walks between attacks, which make the rival look like a human player.</summary>
public sealed partial class PVPBrain
{
    private const float FromEdge = 2;
    private const float Arrived = 0.3f;
    private const float changeDirCD = 0.3f;

    private int wanderType;
    private int changeDir = 1;
    private int changesLeft;
    private float changeDirTm;
    private float goalZ;

    private static (float Low, float High) Edges => StageBounds.Now is { } stage ? (stage.Low.Z, stage.High.Z) : (float.MinValue, float.MaxValue);

    private void BeginWander()
    {
        var own = roleSelf.Transform.Position.Z;
        var other = target?.Transform.Position.Z ?? own;
        var (low, high) = Edges;
        wanderType = Dice.Int(0, 3);
        switch (wanderType)
        {
            // Walk back and forth.
            case 0: (changeDirTm, changesLeft, changeDir) = (0, Dice.Int(3, 6), roleSelf.IsLookRight ? 1 : -1); break;
            // Walk past the opponent.
            case 1:
                goalZ = other + (other <= low + FromEdge ? FromEdge : other >= high - FromEdge ? -FromEdge : Dice.Int(0, 2) == 0 ? FromEdge : -FromEdge);
                break;
            // Walk towards the farther end of the stage.
            case 2: goalZ = own - low < high - own ? high - FromEdge : low + FromEdge; break;
        }
    }

    /// <summary>Walks on. Returns true when the walk is over.</summary>
    public bool CheckWander()
    {
        var own = roleSelf.Transform.Position.Z;
        if (wanderType == 0)
        {
            if (Time.Now >= changeDirTm)
            {
                changeDirTm = Time.Now + changeDirCD;
                changeDir = Dice.Int(0, 2) == 0 ? 1 : -1;
                if (--changesLeft < 0) return true;
            }
            roleSelf.SetMove(changeDir);
            return false;
        }
        var (low, high) = Edges;
        if (high - own < FromEdge || own - low < FromEdge || MathF.Abs(goalZ - own) <= Arrived) return true;
        roleSelf.SetMove(goalZ > own ? 1 : -1);
        return false;
    }
}
