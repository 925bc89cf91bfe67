namespace Game.Battle;

/// <summary>Heals the monsters around its owner, once, when it is shown.</summary>
public sealed class EnemyRestoreHP : Component
{
    /// <summary>Share of each monster's maximum life.</summary>
    public float addPercent;
    public float distance;

    private Enemy? self;

    protected override void OnCreated() => self = GetInParents<Enemy>(true);

    protected override void OnEnabled()
    {
        if (self != null && GameControl.Instance is { } battle)
        {
            foreach (var enemy in battle.LevelEnemys)
            {
                var isNear = MathF.Abs(enemy.Transform.Position.Z - self.Transform.Position.Z) <= distance;
                if (isNear && enemy.curHp > 0) enemy.ChangeCurHp(addPercent * enemy.HP, isAssign: false);
            }
        }
        Object.Hide();
    }
}
