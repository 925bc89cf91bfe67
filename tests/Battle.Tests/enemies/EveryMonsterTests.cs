using System.Numerics;

namespace Game.Tests;

/// <summary>All kinds of monsters, one after the other: each comes, strikes, is hurt, dies and counts.</summary>
public sealed class EveryMonsterTests
{
    private static readonly EnemyType[] Harmless = [EnemyType.WoodMan, EnemyType.CryStal, EnemyType.ThessikCoin];

    public static TheoryData<EnemyType> Fighters => [.. Enum.GetValues<EnemyType>().Where(static type => type is >= 0 and not EnemyType.PVP).Except(Harmless)];

    [Theory]
    [MemberData(nameof(Fighters))]
    public void Comes_strikes_is_hurt_dies_and_counts(EnemyType type)
    {
        using var arena = new Arena(0.4f, 0.1f, 0.7f).WithHero();
        var enemy = arena.Send(EnemyConfig.GetPrefabName(type), 4, entry => entry.enemyCome = EnemyComeAnimation.ComeAnimation);
        Assert.Equal(type, enemy.enemyType);
        arena.RunUntil(() => enemy.IsBorned, 30);
        arena.RunUntil(() => enemy.curStateType is Enemy.StateType.Attack or Enemy.StateType.Skill, 30);

        for (var left = 400; enemy.Object.ActiveSelf && left > 0; left--)
        {
            var before = enemy.curHp;
            enemy.ReceiveAttack(null, new AttackParam { damage = enemy.HP / 20, hurtType = HurtType.Hurt1, force = new Vector3(0, 0, 2) });
            if (enemy is Zorcrennith crab) HitLegs(crab);
            arena.Run(before > 0 ? 0.25f : 1);
        }

        Assert.False(enemy.Object.ActiveSelf);
        Assert.Equal([type], arena.Killed);
        Assert.Empty(arena.Battle.LevelEnemys);
        Assert.True(arena.Errors.Count == 0, string.Join("\n", arena.Errors.Distinct()));
    }

    private static void HitLegs(Zorcrennith crab)
    {
        if (Array.Find(crab.legs, static leg => !leg.isDead) is { } leg) leg.ReceiveAttack(null, new AttackParam { damage = crab.HP / 40 });
    }
}
