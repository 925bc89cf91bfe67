using System.Numerics;

namespace Game.Battle;

/// <summary>Whirls the beaten monster about and throws it.</summary>
public sealed class BoxCatch : Component
{
    private const string Rotate = "Rotate";

    public Vector3 force;
    public float freeTm = 1;

    private Transform catchParent = null!;
    private Animator? animator;
    private (Vector3 Place, Quaternion Turn, Vector3 Scale) start;

    protected override void OnCreated()
    {
        catchParent = Transform.Child(0);
        start = (catchParent.LocalPosition, catchParent.LocalRotation, catchParent.LocalScale);
        animator = Get<Animator>();
    }

    protected override void OnEnabled()
    {
        (catchParent.LocalPosition, catchParent.LocalRotation, catchParent.LocalScale) = start;
        if (GameControl.Instance is { KOEnemy: { } beaten, curPlayer: { } hero })
        {
            beaten.Rotate(new Vector3(0, 0, hero.Transform.Position.Z - beaten.Transform.Position.Z));
            beaten.SetTriggerAdsorption(true, default, (int)PlayerStateType.BoxCatch);
            beaten.Transform.SetParent(catchParent);
            beaten.Transform.LocalPosition = Vector3.Zero;
        }
        animator?.Play(Rotate);
    }

    protected override void Update()
    {
        if (animator?.State() is { } state && (!state.IsName(Rotate) || state.NormalisedTime < freeTm)) return;
        Object.Hide();
    }

    /// <summary>However it ends, the monster comes free.</summary>
    protected override void OnDisabled()
    {
        if (GameControl.Instance is not { KOEnemy: { } beaten, curPlayer: { } hero } || !beaten.Transform.IsBelow(Transform)) return;
        beaten.SetTriggerAdsorption(false, hero.Transform.TransformDirection(force), (int)PlayerStateType.BoxCatch);
    }
}
