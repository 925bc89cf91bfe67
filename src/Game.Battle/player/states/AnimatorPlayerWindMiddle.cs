namespace Game.Battle;

public sealed class AnimatorPlayerWindMiddle : PlayerBehaviour
{
    protected override PlayerStateType Own => PlayerStateType.WindMiddle;

    protected override void Run(Animator animator, in StateInfo state)
    {
        if (!target.blackHole.Exists()) return;
        var middle = target.blackHole!.MiddleCenterTF;
        (target.Transform.Position, target.Transform.Rotation) = (middle.Position, middle.Rotation);
    }

    /// <summary>The black hole has turned the hero: he must face exactly forward or back again.</summary>
    protected override void Exit(Animator animator, in StateInfo state)
    {
        target.RestorePositionX();
        target.ChangeRotation(target.Transform.Forward.Z > 0);
    }
}
