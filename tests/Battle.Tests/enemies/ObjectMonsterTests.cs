namespace Game.Tests;

/// <summary>Monsters that are objects: the training dummy and the crystal.</summary>
public sealed class ObjectMonsterTests
{
    [Fact]
    public void The_training_dummy_adds_up_damage_by_kind_and_never_dies()
    {
        using var arena = new Arena(0.4f);
        var dummy = (WoodMan)arena.SpawnReady("WoodMan", 3);
        for (var i = 0; i < 3; i++) dummy.ReceiveAttack(null, new AttackParam { damage = 100, isCrit = true });
        dummy.ReceiveAttack(null, new AttackParam { damage = 50 });
        dummy.ReceiveAttack(null, new AttackParam
        {
            damage = 80, attrEnum = AttrEnum.火, isElement = true, additionalAttrList = [new(AttrEnum.水, 20)],
        });

        Assert.Equal((300, 50, 80, 20),
            (dummy.critDamage, dummy.normalVal, dummy.elementValDic[DamageType.Fire], dummy.additionalValDic[DamageType.Water]));
        arena.Run(2);
        Assert.Equal(3, dummy.Transform.Position.Z, 1);
        Assert.Empty(arena.Killed);
    }

    [Fact]
    public void A_crystal_drops_chips_with_every_hit()
    {
        using var arena = new Arena(0.4f);
        var crystal = arena.Spawn("CryStal", 3);
        var (life, chips) = (crystal.curHp, crystal.dropAmount);
        crystal.ReceiveAttack(null, new AttackParam { damage = 100 });
        crystal.ReceiveAttack(null, new AttackParam { damage = 100 });
        arena.Run(0.1f);

        Assert.Equal((life, "Broken", Enemy.StateType.None), (crystal.curHp, crystal.animator.State().Name, crystal.curStateType));
        var battle = LevelGoalManager.Instance!.gameResultData;
        Assert.Equal((2 * chips, 0), (battle.dir_enemyType_killCount.GetValueOrDefault(EnemyType.CryStal), battle.MonstersKilled));
        arena.Run(3);
        Assert.Equal("Idle", crystal.animator.State().Name);
    }

    [Fact]
    public void A_healing_burst_heals_monsters_within_its_range_once()
    {
        using var arena = new Arena(0.4f);
        var (healer, nearEnemy, farEnemy) = (arena.Spawn("Drevon", 10), arena.Spawn("Drevon", 5), arena.Spawn("Drevon", 15.1f));
        foreach (var enemy in (Enemy[])[healer, nearEnemy, farEnemy]) (enemy.HP, enemy.curHp) = (100, 50);
        var burst = new SceneObject("burst", healer.Transform);
        burst.Hide();
        burst.Add<EnemyRestoreHP>().addPercent = 0.2f;
        burst.Get<EnemyRestoreHP>()!.distance = 5;
        burst.Show();

        Assert.Equal((70, 70, 50, false), (healer.curHp, nearEnemy.curHp, farEnemy.curHp, burst.ActiveSelf));
    }

    [Fact]
    public void A_monster_hides_its_marked_parts_in_front_of_a_wall()
    {
        using var arena = new Arena(0.4f);
        var monster = arena.Spawn("WoodMan", 3);
        var part = new SceneObject("part", monster.Transform);
        part.Add<CheckDoorToHide>();
        arena.Run(0.5f);
        Assert.True(part.ActiveSelf);

        var wall = new SceneObject("wall") { Layer = ConstData.GroundLayer };
        wall.Transform.Position = monster.Transform.Position + 0.6f * monster.Transform.Forward + System.Numerics.Vector3.UnitY;
        wall.Add<ContactBox>().size = new System.Numerics.Vector3(4, 4, 0.2f);
        arena.Run(0.2f);
        Assert.False(part.ActiveSelf);
    }
}
