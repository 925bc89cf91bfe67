using System.Numerics;

namespace Game.Battle;

/// <summary>A monster's shield. It pushes the hero back once if he stands in it.</summary>
public sealed class Shield : Component
{
    private const float PushUpForce = 3;

    public Vector3 lookRRotation;
    public Vector3 lookLRotation;
    public SceneObject dun;
    public SceneObject? hurtEffect;
    public Transform[] hurtPoints = [];
    /// <summary>A pooled template.</summary>
    public string destoryEffect = "";

    private ContactBox? myBoxCollider;
    private int hurtI;
    private bool isSetForceToPlayer;

    protected override void OnEnabled()
    {
        myBoxCollider ??= GetInChildren<ContactBox>(true);
        hurtI = 0;
        isSetForceToPlayer = false;
        hurtEffect?.Hide();
        dun.Show();
        dun.Transform.LocalAngles = Transform.Forward.Z > 0 ? lookRRotation : lookLRotation;
    }

    protected override void OnDisabled() => dun.Hide();

    protected override void Update()
    {
        if (!isSetForceToPlayer) SetPlayerForce();
    }

    public void SetPlayerForce()
    {
        if (myBoxCollider is not { } box || GameControl.Instance?.curPlayer is not { } hero) return;
        var direction = Transform.Angles == Vector3.Zero ? 1 : -1;
        var scale = Transform.WorldScale;
        var offset = Vector3.Abs(hero.Transform.Position - Transform.Position - new Vector3(0, box.center.Y, direction * box.center.Z));
        if (offset.Z > scale.Z * box.size.Z * 0.5f + hero.characterControllerRadius * 0.5f) return;
        if (offset.Y > scale.Y * box.size.Y * 0.5f + hero.characterControllerHeight) return;
        isSetForceToPlayer = true;
        hero.ReceiveAttack(null, new AttackParam { hurtType = HurtType.Hurt1, force = new Vector3(0, PushUpForce, direction) });
    }

    public void SetHurtEffect()
    {
        if (hurtEffect == null || hurtPoints.Length == 0) return;
        hurtEffect.Show();
        hurtEffect.Transform.Position = hurtPoints[hurtI % hurtPoints.Length].Position;
        hurtI++;
    }

    public void ShowDestory()
    {
        DataManager.Instance.fightPool.Spawn(destoryEffect, Transform.Position);
    }
}
