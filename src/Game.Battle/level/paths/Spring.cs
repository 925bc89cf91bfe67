namespace Game.Battle;

/// <summary>Throws the hero along the path above it, once.</summary>
public sealed class Spring : Component
{
    private SpringPath? springPath;
    private bool isTrigger;

    protected override void OnCreated() => springPath = GetInParents<SpringPath>(true);

    protected override void OnTriggerEnter(SceneObject other)
    {
        if (isTrigger || springPath == null || other.Layer != ConstData.PlayerLayer || GameControl.Instance is not { } battle) return;
        // An ally would use the spring up, and the player's hero would have to walk.
        if (other.Get<Player>() is not { IsUser: true } rider) return;
        isTrigger = true;
        if (rider.pathTF == springPath.Transform) return;
        battle.isSpringPath = true;
        rider.pathTF = springPath.Transform;
        rider.CtlPlayer = false;
        rider.IsGravity = false;
        rider.SetRollLoopState(springPath.rollLoopI);
        rider.moveTween?.Kill();
        rider.moveTween = springPath.SetPathMove(rider.Transform, springPath.notAlong).OnDone(() => Land(rider));
    }

    private static void Land(Player rider)
    {
        rider.pathTF = null;
        rider.moveTween = null;
        rider.IsGravity = true;
        // A hero who died on the way stays down.
        if (rider.curHp > 0)
        {
            rider.CtlPlayer = true;
            rider.ChangeRotation(isRight: true);
            rider.SetAnimation(PlayerStateType.Move);
        }
        if (GameControl.Instance is { } battle)
        {
            battle.isSpringPath = false;
            battle.InitLayerX(rider.Transform.Position.X);
        }
        CameraManager.Instance?.AdjustCameraPos();
    }
}
