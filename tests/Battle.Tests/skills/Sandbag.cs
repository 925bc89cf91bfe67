namespace Game.Tests;

/// <summary>A monster that records what is done to it.</summary>
public sealed class Sandbag : PassiveEnemy
{
    public List<(float Time, float Damage)> Hits { get; } = [];
    public bool IsHeld { get; private set; }

    public override void ReceiveAttack(RoleBase? attacker, AttackParam? attackParam) => Hits.Add((Time.Now, attackParam!.damage));
    public override bool GetIsCanBeAdsorption() => !IsHeld;

    public override void SetTriggerAdsorption(bool isStart, System.Numerics.Vector3 force, int stateType)
    {
        IsHeld = isStart;
        if (!isStart) Transform.SetParent(null);
    }
}
