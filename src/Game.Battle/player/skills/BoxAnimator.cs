using System.Numerics;

namespace Game.Battle;

/// <summary>Lets an animated child begin from the same pose each time.</summary>
public sealed class BoxAnimator : Component
{
    private Transform childTF = null!;
    private Vector3 initPos;
    private Quaternion initQua;

    protected override void OnCreated()
    {
        childTF = Transform.Child(0);
        (initPos, initQua) = (childTF.LocalPosition, childTF.LocalRotation);
    }

    protected override void OnDisabled() => (childTF.LocalPosition, childTF.LocalRotation) = (initPos, initQua);
}
