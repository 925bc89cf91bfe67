namespace Game.Battle;

/// <summary>Shows an object once a boss has lost enough life.</summary>
public sealed class BossHealthTrigger : Component
{
    /// <summary>Share of the boss's life that is left then.</summary>
    public float life = 0.5f;
    public SceneObject then;

    protected override void Update()
    {
        if (then.ActiveSelf || GameControl.Instance is not { } battle) return;
        foreach (var enemy in battle.LevelEnemys)
        {
            if (enemy is Boss && enemy.curHp <= enemy.HP * life) then.Show();
        }
    }
}
