namespace Game.Battle;

public sealed class AnimatorPlayerWindMiddle : PlayerBehaviour
{
    protected override PlayerStateType OwnState => PlayerStateType.WindMiddle;

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        if (!target.blackHole.Exists()) return;
        var center = target.blackHole!.MiddleCenterTF;
        target.Transform.Position = center.Position;
        target.Transform.Rotation = center.Rotation;
    }

    /// <summary>The black hole has turned the hero: he must face exactly forward or back again.</summary>
    protected override void Exit(Animator animator, in StateInfo state)
    {
        target.RestorePositionX();
        target.ChangeRotation(target.Transform.Forward.Z > 0);
    }
}
