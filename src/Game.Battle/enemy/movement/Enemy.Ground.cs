using System.Numerics;

namespace Game.Battle;

/// <summary>The ground and walls that the monster touches, and its way from one board to the next.</summary>
public abstract partial class Enemy
{
    private const float LaneTolerance = 0.05f;

    public bool isCollideWall { get; set; }
    /// <summary>The wall in front of the monster or behind it.</summary>
    public Transform? colliderTF { get; set; }
    /// <summary>Whether there is a breakable wall directly ahead.</summary>
    public bool isColliderBlockBuild { get; set; }
    /// <summary>The next board on its way to the hero, and the spring that leads there.</summary>
    public GroundBoard? targetBoard { get; set; }
    public EnemySpringPath? targetPath { get; set; }
    /// <summary>Path of the spring that carries the monster.</summary>
    public Transform? pathTF { get; set; }
    public Tween? moveTween { get; set; }
    public bool isGuiding { get; set; }
    /// <summary>Whether the monster must return to its lane.</summary>
    public bool isMoveToTrack { get; set; }

    public bool GetIsOnTrack() => MathF.Abs(Transform.Position.X - trackX) <= LaneTolerance;

    public bool IsOnSameBoard(GroundBoard? board) => curGroundBoard == null || board == null || curGroundBoard.index == board.index;

    public void FindNextBoard(GroundBoard? board)
    {
        if (IsOnSameBoard(board)) return;
        var isAhead = board!.index > curGroundBoard!.index;
        var nextIndex = curGroundBoard.index + (isAhead ? 1 : -1);
        if (GameControl.Instance?.groundBoards.ElementAtOrDefault(nextIndex) is not { } nextBoard) return;
        targetBoard = nextBoard;
        targetPath = isAhead ? nextBoard.leftSpring : nextBoard.rightSpring;
    }

    /// <summary>Sends the monster to the spring that leads to the hero. Returns false if there is none.</summary>
    public bool SetFindSpring()
    {
        FindNextBoard(GameControl.Instance?.curPlayer?.curGroundBoard);
        if (targetPath == null) return false;
        ChangeState(StateType.MoveToSpring);
        return true;
    }

    /// <summary>Updates whether the monster stands on the ground.</summary>
    public void IsOnGround()
    {
        if (!isGravity)
        {
            isGround = false;
            return;
        }
        var wasInAir = !isGround;
        // The ray starts above the feet, which may be slightly below the ground.
        var rayLength = FeetRayHeight + (moveControl?.skinWidth ?? 0) + 0.02f;
        isGround = moveControl is { IsGrounded: true } || RayFromFeet(-Vector3.UnitY, rayLength, out _);
        // A monster that was shot down inside a board is lifted onto it.
        if (isGround && wasInAir && curSpeedY <= 0 && RayFromFeet(-Vector3.UnitY, FeetRayHeight, out var hit))
        {
            Transform.Position += new Vector3(0, FeetRayHeight - hit.Distance, 0);
        }
    }

    /// <summary>Updates the board on which the monster stands, or over which it flies.</summary>
    public void CheckBoard()
    {
        var rayLength = FeetRayHeight + (isGravity ? 0.5f : 10);
        if (!RayFromFeet(-Vector3.UnitY, rayLength, out var hit) || hit.Object == curGroundBoard?.Object) return;
        curGroundBoard = hit.Object.Get<GroundBoard>() ?? curGroundBoard;
    }

    /// <summary>Updates which wall the monster touches. One that jumps or falls touches none, unless it was thrown.</summary>
    public virtual void IsColliderWall()
    {
        var isThrown = curStateType is StateType.Hurt or StateType.Floating or StateType.SkyHurt;
        var isFalling = isGravity && !isGround && !isThrown;
        if (isGuiding || isFalling)
        {
            isCollideWall = false;
            colliderTF = null;
            return;
        }
        DetectWalls(Transform.Forward);
        if (GameControl.Instance is { blockBuilds.Count: > 0 }) isColliderBlockBuild = BlockBuild.IsInFrontOf(this, groundPoint);
    }

    /// <summary>Looks for walls in a direction and in the opposite one.</summary>
    protected void DetectWalls(Vector3 direction)
    {
        var rayLength = characterControllerRadius + 0.2f;
        isCollideWall = RayFromFeet(direction, rayLength, out var hit) || RayFromFeet(-direction, rayLength, out hit);
        colliderTF = isCollideWall ? hit.Object.Transform : null;
    }

    /// <summary>Whether the wall that the monster touches lies further ahead on the lane.</summary>
    internal bool IsWallAhead => colliderTF is { } wall && Transform.Position.Z < wall.Position.Z;

    internal bool RayFromFeet(Vector3 direction, float length, out RayHit hit)
        => Contacts.Ray(groundPoint.Position + new Vector3(0, FeetRayHeight, 0), direction, out hit, length, ConstData.GroundLayerMask);
}
