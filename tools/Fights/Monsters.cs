using System.Numerics;

namespace Fights;

/// <summary>Spawns monsters without a level.</summary>
public static class Monsters
{
    /// <summary>Spawns a monster at a position on the lane, without an entrance.</summary>
    public static Enemy Spawn(string template, Vector3 position, Player? hero, Action<EnemyConfig>? configure = null)
    {
        var enemy = Content.Template("Prefab/Enemies/" + template)!.Copy().Get<Enemy>()!;
        enemy.Transform.Position = position;
        enemy.Object.Show();
        var config = new SceneObject("entry").Add<EnemyConfig>();
        config.enemyType = enemy.enemyType;
        config.enemyLevel = 1;
        config.enemyBuffLevel = 1;
        config.dropID = -1;
        config.enemyCome = EnemyComeAnimation.Attack;
        configure?.Invoke(config);
        enemy.SpawnInit(config);
        enemy.target = hero;
        return enemy;
    }
}
