using System.Numerics;

namespace Fights;

/// <summary>Spawns monsters without a level.</summary>
public static class Monsters
{
    /// <summary>Spawns a monster at a position on the lane, without an entrance.</summary>
    public static Enemy Send(string template, Vector3 place, Player? hero, Action<EnemyConfig>? plan = null)
    {
        var enemy = Content.Template("Prefab/Enemies/" + template)!.Copy().Get<Enemy>()!;
        enemy.Transform.Position = place;
        enemy.Object.Show();
        var entry = new SceneObject("entry").Add<EnemyConfig>();
        entry.enemyType = enemy.enemyType;
        entry.enemyLevel = 1;
        entry.enemyBuffLevel = 1;
        entry.dropID = -1;
        entry.enemyCome = EnemyComeAnimation.Attack;
        plan?.Invoke(entry);
        enemy.SpawnInit(entry);
        enemy.target = hero;
        return enemy;
    }
}
