using System.Numerics;

namespace Game.Tests;

/// <summary>A monster that stands where it is put or pulled, and notes when it is struck.</summary>
public sealed class Dummy : Enemy
{
    public List<(int Frame, AttackParam Blow)> Hits { get; } = [];

    protected override void OnCreated()
    {
        (curTransform, animator, characterControllerHeight, characterControllerRadius) = (Transform, Get<Animator>()!, 2, 0.4f);
        spawnParentTF = MakeSpawnParent(Transform);
        (roleBaseType, curHp, HP) = (RoleBaseType.Enemy, 1000, 1000);
    }

    protected override void OnEnabled() => GameControl.Instance!.AddEnemyInList(this);
    protected override void OnDisabled() => GameControl.Instance?.RemoveEnemyInList(this);
    protected override void Update() { }

    public override void ReceiveAttack(RoleBase? attacker, AttackParam? attackParam) => Hits.Add((Time.Frame, attackParam!));
    public override bool GetCanBeHurt(bool hurtFloating) => !hurtFloating;
    public override bool GetIsCanBeAdsorption() => true;

    public override void SetAttract(BlackHole? blackHole, bool attract, float holeR, float attractR, bool isUniformSpeed) { }
    public override void SetTriggerAdsorption(bool isStart, Vector3 force, int stateType) => Transform.SetParent(parentTF);

    public override void SetAdsorption(bool isStart, Vector3 target, bool isShowEffect)
    {
        if (isStart) Transform.Position = Transform.Position with { Z = target.Z };
    }
}
