namespace Game.Battle;

/// <summary>Chooses the strongest enemy as the hero's target, and turns the hero to it.</summary>
public sealed class TurnToEnemy : Component
{
    protected override void OnEnabled()
    {
        if (GetInParents<Player>(true) is not { } player) return;
        player.roleFind = FindTarget(player);
        if (player.roleFind is { } target) player.ChangeRotation(target.Transform.Position.Z > player.Transform.Position.Z);
    }

    /// <summary>Returns the enemy with the most life: among bosses if there is one, else among elites, else among all.</summary>
    public static RoleBase? FindTarget(Player player)
    {
        if (GameControl.Instance is not { } battle) return null;
        if (DataManager.Instance.GetIsPVP) return SkillTargets.RivalOf(player);
        var candidates = battle.LevelEnemys.FindAll(static enemy => enemy.curHp > 0 && !enemy.isComeIdle && enemy.GetIsCanBeAdsorption());
        if (battle.curAttackBossEnemyNum >= 1) return Strongest(candidates, static enemy => enemy.category == EnemyCategory.Boss);
        return Strongest(candidates, static enemy => enemy.category is EnemyCategory.Elite or EnemyCategory.SuperElite)
            ?? Strongest(candidates, static _ => true);
    }

    private static Enemy? Strongest(List<Enemy> candidates, Func<Enemy, bool> isMatch)
        => candidates.Where(isMatch).MaxBy(static enemy => enemy.curHp);
}
