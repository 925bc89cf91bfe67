using System.Numerics;

namespace Game.Tests;

/// <summary>A monster that stays where it is put or pulled, and records hits.</summary>
public sealed class Dummy : PassiveEnemy
{
    public List<(int Frame, AttackParam Attack)> Hits { get; } = [];

    public override void ReceiveAttack(RoleBase? attacker, AttackParam? attackParam) => Hits.Add((Time.Frame, attackParam!));
    public override bool GetIsCanBeAdsorption() => true;

    public override void SetAttract(BlackHole? blackHole, bool attract, float holeR, float attractR, bool isUniformSpeed) { }
    public override void SetTriggerAdsorption(bool isStart, Vector3 force, int stateType) => Transform.SetParent(parentTF);

    public override void SetAdsorption(bool isStart, Vector3 target, bool isShowEffect)
    {
        if (isStart) Transform.Position = Transform.Position with { Z = target.Z };
    }
}
