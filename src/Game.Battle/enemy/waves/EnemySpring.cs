using System.Numerics;

namespace Game.Battle;

/// <summary>Throws a monster that was on its way to this spring.</summary>
public sealed class EnemySpring : Component
{
    private EnemySpringPath? springPath;
    private Vector3 initScale;

    public void Init()
    {
        initScale = Transform.LocalScale;
        springPath ??= GetInParents<EnemySpringPath>(true);
    }

    protected override void OnTriggerEnter(SceneObject other)
    {
        if (other.Layer != ConstData.EnemyLayer || springPath is not { } path) return;
        if (other.GetInParents<Enemy>() is not { IsGravity: true } enemy || enemy.targetPath != path) return;
        Tween.Scale(Transform, initScale * 1.2f, 0.1f).OnDone(() => Tween.Scale(Transform, initScale, 0.5f));
        if (enemy.pathTF == path.thisTF) return;
        enemy.pathTF = path.thisTF;
        enemy.IsGravity = false;
        enemy.isGuiding = true;
        enemy.ChangeState(Enemy.StateType.Guide);
        enemy.Rotate(new Vector3(0, 0, path.Landing.Z - enemy.Transform.Position.Z));
        enemy.SetCharacterController(false);
        enemy.moveTween?.Kill();
        enemy.moveTween = path.SetPathMove(enemy.Transform).OnDone(() => Land(enemy));
    }

    private static void Land(Enemy enemy)
    {
        enemy.pathTF = null;
        enemy.moveTween = null;
        enemy.IsGravity = true;
        enemy.isGuiding = false;
        enemy.SetCharacterController(true);
        enemy.LookTarget();
    }
}
