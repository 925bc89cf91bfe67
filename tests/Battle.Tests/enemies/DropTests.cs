namespace Game.Tests;

/// <summary>The drops of defeated monsters.</summary>
public sealed class DropTests
{
    /// <summary>A place so far away that no coin reaches the hero while they are counted.</summary>
    private const float FarAwayZ = 95;

    [Fact]
    public void Coins_of_a_defeated_monster_drop_and_then_fly_to_the_hero()
    {
        using var arena = new Arena(0.4f, 0.7f).WithHero();
        new SceneObject("drops").Add<EnemyDropManager>();
        var enemy = arena.SpawnReady("Drevon", 4);
        enemy.ReceiveAttack(null, new AttackParam { damage = enemy.HP, hurtType = HurtType.Hurt1 });

        arena.RunUntil(() => DropShowItem.ActiveCount > 0, 8);
        Assert.Equal(enemy.monsterData!.dropAmount, DropShowItem.ActiveCount);
        arena.Run(1);
        Assert.Equal(enemy.monsterData.dropAmount, DropShowItem.ActiveCount);
        arena.RunUntil(() => DropShowItem.ActiveCount == 0, 3);
    }

    [Fact]
    public void The_loot_of_a_carrier_reports_its_start_and_its_end()
    {
        using var arena = new Arena(0.4f, 0.7f).WithHero();
        var drops = new SceneObject("drops").Add<EnemyDropManager>();
        var reportedStates = new List<DropState>();
        UGameEventDispatcher.addListener(DropItemRegisterEvent.EVENT_TAG, (_, evt) => reportedStates.Add(((DropItemRegisterEvent)evt).dropState));
        var (carrier, otherEnemy) = (arena.Spawn("Drevon", FarAwayZ, config => config.dropID = 0), arena.Spawn("Drevon", FarAwayZ + 3));
        arena.RunUntil(() => carrier.IsBorned && otherEnemy.IsBorned);
        Assert.True(drops.NeedWaitDropOver());
        var coins = carrier.dropAmount + otherEnemy.dropAmount;

        UGameEventDispatcher.dispatcherEvent(this, new DropItemRegisterEvent(DropState.缓速));
        arena.Run(0.1f);
        Assert.Equal(coins, DropShowItem.ActiveCount);
        Assert.False(otherEnemy.Object.ActiveSelf);
        // After a victory the hero can't be hurt.
        Assert.False(arena.Hero.GetIsCanReceive(new AttackParam { damage = 1 }));
        arena.Run(4.5f);
        Assert.Equal(coins + 20, DropShowItem.ActiveCount);
        arena.RunUntil(() => !carrier.Object.ActiveSelf, 6);

        Assert.Equal([DropState.注册, DropState.缓速, DropState.结束], reportedStates);
        Assert.False(drops.NeedWaitDropOver());
        drops.ClearDropItemOnScene();
        Assert.Equal(0, DropShowItem.ActiveCount);
    }

    [Theory]
    [InlineData("Drevon", EnemyComeAnimation.Attack, Enemy.StateType.Move)]
    [InlineData("ZorKelb", EnemyComeAnimation.ComeAnimation, Enemy.StateType.Fly)]
    public void A_carrier_that_dies_in_a_throw_drops_its_loot_once(string kind, EnemyComeAnimation entrance, Enemy.StateType freeState)
    {
        using var arena = new Arena(0.4f, 0.7f).WithHero();
        new SceneObject("drops").Add<EnemyDropManager>();
        var carrier = arena.Spawn(kind, FarAwayZ, config => (config.dropID, config.enemyCome) = (0, entrance));
        arena.RunUntil(() => carrier.curStateType == freeState);
        carrier.SetTyrantsState(TyrantsState.无霸体);
        carrier.ReceiveAttack(null, new AttackParam { damage = 2 * carrier.HP, hurtType = HurtType.Hurt3 });
        arena.RunUntil(() => !carrier.Object.ActiveSelf, 15);
        Assert.Equal(carrier.dropAmount + 20, DropShowItem.ActiveCount);
    }

    /// <summary>While the drops fly, nothing of the boss remains visible.</summary>
    [Fact]
    public void A_defeated_boss_hides_all_of_its_parts()
    {
        using var arena = new Arena(0.4f, 0.7f).WithHero();
        new SceneObject("drops").Add<EnemyDropManager>();
        var boss = (HyperDrevonBoss)arena.Spawn("HyperDrevonBoss", FarAwayZ, config => config.dropID = 0);
        arena.RunUntil(() => boss.curStateType == Enemy.StateType.Move);
        boss.ChangeCurHp(boss.HP * 0.1f, isAssign: true);
        arena.RunUntil(() => boss.lowHpEffect!.ActiveSelf);
        boss.SetDebuff(new AttackParam { attackbuff = AttackBuff.中毒, attackVal = 1 });
        Assert.True(boss.HasDebuff(AttackBuff.中毒));
        boss.ChangeCurHp(0, isAssign: true);
        boss.SetDeadEffect();

        Assert.True(boss.Object.ActiveSelf);
        Assert.DoesNotContain(boss.Object.GetAllInChildren<Renderer>(false), static part => part.Object.ActiveInTree);
    }
}
