using System.Numerics;

namespace Game.Battle;

/// <summary>Whirls a caught fighter around and throws him.</summary>
public abstract class WhirlBox : Component
{
    private const string Rotate = "Rotate";

    /// <summary>Force of the throw, relative to the hero whose skill it is.</summary>
    public Vector3 force;
    public float freeTm = 1;

    private Transform catchParent = null!;
    private Animator? animator;
    private (Vector3 Place, Quaternion Turn, Vector3 Scale) start;

    protected bool IsWhirling => animator?.State() is { } state && (!state.IsName(Rotate) || state.NormalisedTime < freeTm);

    protected override void OnCreated()
    {
        catchParent = Transform.Child(0);
        start = (catchParent.LocalPosition, catchParent.LocalRotation, catchParent.LocalScale);
        animator = Get<Animator>();
    }

    protected void Whirl(RoleBase who, Player hero)
    {
        (catchParent.LocalPosition, catchParent.LocalRotation, catchParent.LocalScale) = start;
        who.Rotate(new Vector3(0, 0, hero.Transform.Position.Z - who.Transform.Position.Z));
        who.SetTriggerAdsorption(true, default, (int)PlayerStateType.BoxCatch);
        who.Transform.SetParent(catchParent);
        who.Transform.LocalPosition = Vector3.Zero;
        animator?.Play(Rotate);
    }

    protected void Throw(RoleBase who, Player hero)
        => who.SetTriggerAdsorption(false, hero.Transform.TransformDirection(force), (int)PlayerStateType.BoxCatch);
}
