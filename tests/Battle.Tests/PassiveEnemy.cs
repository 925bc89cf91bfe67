using System.Numerics;

namespace Game.Tests;

/// <summary>A monster that does nothing by itself.</summary>
public abstract class PassiveEnemy : Enemy
{
    public static T Create<T>(float z, float y) where T : PassiveEnemy, new()
    {
        var obj = new SceneObject(typeof(T).Name) { Layer = ConstData.EnemyLayer };
        obj.Hide();
        obj.Transform.Position = new Vector3(0, y, z);
        obj.Add<WalkController>().center = new Vector3(0, 1, 0);
        obj.Add<Animator>();
        var enemy = obj.Add<T>();
        obj.Show();
        return enemy;
    }

    protected override void OnCreated()
    {
        curTransform = Transform;
        animator = Get<Animator>()!;
        characterControllerHeight = 2;
        characterControllerRadius = 0.4f;
        spawnParentTF = CreateEffectParent(Transform);
        roleBaseType = RoleBaseType.Enemy;
        curHp = 1000;
        HP = 1000;
    }

    protected override void OnEnabled() => GameControl.Instance!.AddEnemyInList(this);
    protected override void OnDisabled() => GameControl.Instance?.RemoveEnemyInList(this);
    protected override void Update() { }

    public override bool GetCanBeHurt(bool hurtFloating) => !hurtFloating;
}
