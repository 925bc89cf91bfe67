using System.Numerics;

namespace Game.Battle;

/// <summary>Turns the fighter in a given direction.</summary>
public sealed class SetRotation : Component
{
    public enum LookDir
    {
        Right = 0, Left = 1, Forward = 2, Backward = 3, LookPlayer = 4,
    }

    public LookDir lookDir;
    /// <summary>For LookPlayer: the point to look at, relative to the player's hero.</summary>
    public Vector3 offset;

    protected override void OnEnabled() => SetLookDir();

    public void SetLookDir()
    {
        if (GetInParents<RoleBase>(true) is not { } fighter) return;
        Vector3? direction = lookDir switch
        {
            LookDir.Right => Vector3.UnitX,
            LookDir.Left => -Vector3.UnitX,
            LookDir.Forward => Vector3.UnitZ,
            LookDir.Backward => -Vector3.UnitZ,
            LookDir.LookPlayer => GameControl.Instance?.curPlayer?.Transform.TransformPoint(offset) - fighter.Transform.Position,
            _ => null,
        };
        if (direction is not { } lookDirection || lookDirection == Vector3.Zero) return;
        fighter.Transform.Rotation = EulerAngles.RotationToward(lookDirection, Vector3.UnitY);
    }
}
