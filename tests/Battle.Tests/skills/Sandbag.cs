namespace Game.Tests;

/// <summary>A monster that stands and remembers what is done to it.</summary>
public sealed class Sandbag : Enemy
{
    public List<(float At, float Damage)> Hits { get; } = [];
    public bool IsHeld { get; private set; }

    protected override void OnCreated()
    {
        (curTransform, animator, characterControllerHeight, characterControllerRadius) = (Transform, Get<Animator>()!, 2, 0.4f);
        spawnParentTF = MakeSpawnParent(Transform);
        (roleBaseType, curHp, HP) = (RoleBaseType.Enemy, 100, 100);
    }

    protected override void OnEnabled() => GameControl.Instance!.AddEnemyInList(this);
    protected override void OnDisabled() => GameControl.Instance?.RemoveEnemyInList(this);
    protected override void Update() { }

    public override void ReceiveAttack(RoleBase? attacker, AttackParam? attackParam) => Hits.Add((Time.Now, attackParam!.damage));
    public override bool GetCanBeHurt(bool hurtFloating) => !hurtFloating;
    public override bool GetIsCanBeAdsorption() => !IsHeld;

    public override void SetTriggerAdsorption(bool isStart, System.Numerics.Vector3 force, int stateType)
    {
        IsHeld = isStart;
        if (!isStart) Transform.SetParent(null);
    }
}
