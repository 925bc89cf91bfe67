using System.Numerics;

namespace Game.Battle;

/// <summary>Resets an animated child to its initial pose when hidden.</summary>
public sealed class BoxAnimator : Component
{
    private Transform childTF = null!;
    private Vector3 initPos;
    private Quaternion initQua;

    protected override void OnCreated()
    {
        childTF = Transform.Child(0);
        initPos = childTF.LocalPosition;
        initQua = childTF.LocalRotation;
    }

    protected override void OnDisabled()
    {
        childTF.LocalPosition = initPos;
        childTF.LocalRotation = initQua;
    }
}
