namespace Game.Battle;

/// <summary>Shows something once a boss has lost so much of his life.</summary>
public sealed class BossTurn : Component
{
    /// <summary>What is left of it.</summary>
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
