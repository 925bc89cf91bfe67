using System.Numerics;

namespace Game.Battle;

/// <summary>Whirls a caught fighter around and throws him.</summary>
public abstract class WhirlBox : Component
{
    private const string RotateState = "Rotate";

    /// <summary>Force of the throw, relative to the hero whose skill it is.</summary>
    public Vector3 force;
    public float freeTm = 1;

    private Transform catchParent = null!;
    private Animator? animator;
    private (Vector3 Position, Quaternion Rotation, Vector3 Scale) startPose;

    protected bool IsWhirling => animator?.State() is { } state && (!state.IsName(RotateState) || state.NormalisedTime < freeTm);

    protected override void OnCreated()
    {
        catchParent = Transform.Child(0);
        startPose = (catchParent.LocalPosition, catchParent.LocalRotation, catchParent.LocalScale);
        animator = Get<Animator>();
    }

    protected void Whirl(RoleBase fighter, Player hero)
    {
        (catchParent.LocalPosition, catchParent.LocalRotation, catchParent.LocalScale) = startPose;
        fighter.Rotate(new Vector3(0, 0, hero.Transform.Position.Z - fighter.Transform.Position.Z));
        fighter.SetTriggerAdsorption(isStart: true, default, (int)PlayerStateType.BoxCatch);
        fighter.Transform.SetParent(catchParent);
        fighter.Transform.LocalPosition = Vector3.Zero;
        animator?.Play(RotateState);
    }

    protected void Throw(RoleBase fighter, Player hero)
        => fighter.SetTriggerAdsorption(isStart: false, hero.Transform.TransformDirection(force), (int)PlayerStateType.BoxCatch);
}
