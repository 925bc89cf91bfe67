namespace Game.Battle;

/// <summary>Short walks between attacks, which make the rival look like a human player.</summary>
public sealed partial class PVPBrain
{
    private const float EdgeGap = 2;
    private const float ArrivalDistance = 0.3f;
    private const float changeDirCD = 0.3f;

    private int wanderType;
    private int changeDir = 1;
    private int remainingChanges;
    private float changeDirTm;
    private float goalZ;

    private static (float Low, float High) StageEnds
        => StageBounds.Current is { } stage ? (stage.Low.Z, stage.High.Z) : (float.MinValue, float.MaxValue);

    private void BeginWander()
    {
        var heroZ = roleSelf.Transform.Position.Z;
        var targetZ = target?.Transform.Position.Z ?? heroZ;
        var (low, high) = StageEnds;
        wanderType = Dice.Int(0, 3);
        switch (wanderType)
        {
            // Walk back and forth.
            case 0:
                changeDirTm = 0;
                remainingChanges = Dice.Int(3, 6);
                changeDir = roleSelf.IsLookRight ? 1 : -1;
                break;
            // Walk to one side of the opponent: away from a near end of the stage, else to a random one.
            case 1:
                bool isRightSide;
                if (targetZ <= low + EdgeGap) isRightSide = true;
                else if (targetZ >= high - EdgeGap) isRightSide = false;
                else isRightSide = Dice.Int(0, 2) == 0;
                goalZ = targetZ + (isRightSide ? EdgeGap : -EdgeGap);
                break;
            // Walk towards the farther end of the stage.
            case 2:
                goalZ = heroZ - low < high - heroZ ? high - EdgeGap : low + EdgeGap;
                break;
        }
    }

    /// <summary>Walks on. Returns true when the walk is over.</summary>
    public bool CheckWander()
    {
        var heroZ = roleSelf.Transform.Position.Z;
        if (wanderType == 0)
        {
            if (Time.Now >= changeDirTm)
            {
                changeDirTm = Time.Now + changeDirCD;
                changeDir = Dice.Int(0, 2) == 0 ? 1 : -1;
                remainingChanges--;
                if (remainingChanges < 0) return true;
            }
            roleSelf.SetMove(changeDir);
            return false;
        }
        var (low, high) = StageEnds;
        if (high - heroZ < EdgeGap || heroZ - low < EdgeGap || MathF.Abs(goalZ - heroZ) <= ArrivalDistance) return true;
        roleSelf.SetMove(goalZ > heroZ ? 1 : -1);
        return false;
    }
}
