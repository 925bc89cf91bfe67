using System.Numerics;

namespace Game.Tests;

/// <summary>Monsters that fight as a group.</summary>
public sealed class FormationTests
{
    private static AttackParam Hit(float damage) => new() { damage = damage, hurtType = HurtType.Hurt1 };

    private static FlyEnemy[] SpawnRing(Arena arena, int count)
        => [.. Enumerable.Range(0, count).Select(i => (FlyEnemy)arena.Spawn("Ombrel", 6 + i, config => config.isStartTeam = true))];

    [Fact]
    public void Flyers_attack_in_a_ring_that_breaks_up_after_two_losses()
    {
        using var arena = new Arena(0.4f).WithHero();
        var ring = SpawnRing(arena, 4);
        arena.RunUntil(() =>
        {
            Assert.All(ring, static member => Assert.True(member.Transform.Position.Y > -0.1f, "fell off the road"));
            return Array.TrueForAll(ring, static member => member.isFormation);
        }, 30);
        var manager = FlyEnemyManager.mInstance!;
        arena.RunUntil(() => ring.Any(static member => member.curStateType == Enemy.StateType.Skill), 60);
        arena.RunUntil(() => manager.curStateType == FlyEnemyManager.StateType.AroundRotate, 30);

        ring[2].ReceiveAttack(null, Hit(2 * ring[2].HP));
        arena.RunUntil(() => manager.curStateType == FlyEnemyManager.StateType.ChangeFormation, 10);
        arena.RunUntil(() => manager.curStateType == FlyEnemyManager.StateType.AroundRotate, 10);
        var (a, b, c) = (ring[0].Transform.Position, ring[1].Transform.Position, ring[3].Transform.Position);
        Assert.Equal(Vector3.Distance(a, b), Vector3.Distance(b, c), 0.2f);
        Assert.Equal(Vector3.Distance(a, b), Vector3.Distance(a, c), 0.2f);

        ring[0].ReceiveAttack(null, Hit(2 * ring[0].HP));
        Assert.Null(FlyEnemyManager.mInstance);
        arena.RunUntil(() => ring[1].IsGround && ring[3].IsGround, 5);
        arena.RunUntil(() => ring[1].curStateType == Enemy.StateType.Fly, 20);
        Assert.Equal(2, arena.Killed.Count);
    }

    [Fact]
    public void A_hero_attacking_below_a_ring_of_flyers_stays_on_the_road()
    {
        using var stage = new HeroStage("dawn");
        stage.Hero.isInvincibleInQTE = true;
        for (var z = 3; z < 7; z++) stage.Spawn("Ombrel", z, static config => (config.isStartTeam, config.hpAdd) = (true, 1000));
        stage.RunUntil(static () => FlyEnemyManager.mInstance!.curStateType == FlyEnemyManager.StateType.AttackPre, 1200);
        for (var steps = 0; steps < 300; steps++)
        {
            stage.Hero.SetAttack();
            stage.Run();
            Assert.Equal(0, stage.Hero.Transform.Position.X, 0.01f);
        }
    }

    [Fact]
    public void A_flyer_without_a_place_in_a_ring_fights_alone()
    {
        using var arena = new Arena(0.4f).WithHero();
        var ring = SpawnRing(arena, 5);
        Assert.False(ring[4].isToFormation);
        arena.RunUntil(() => ring[4].curStateType == Enemy.StateType.Fly);
        foreach (var member in ring) member.SetDisappear();

        var pair = SpawnRing(arena, 2);
        arena.RunUntil(() => Array.TrueForAll(pair, static member => member.curStateType == Enemy.StateType.Fly), 30);
        pair[0].ReceiveAttack(null, Hit(1));
        Assert.True(pair[0].curHp < pair[0].HP);
    }

    [Fact]
    public void If_a_flyer_is_lost_before_its_ring_is_complete_the_others_fight_alone()
    {
        using var arena = new Arena(0.4f).WithHero();
        var ring = SpawnRing(arena, 4);
        arena.RunUntil(() => ring.Any(static member => member.curStateType == Enemy.StateType.Formation), 30);
        ring[3].SetDisappear();
        arena.RunUntil(() => ring[..3].All(static member => member.curStateType == Enemy.StateType.Fly));
        Assert.Equal(3, arena.Battle.LevelEnemys.Count);
        arena.Run(15);
        arena.RunUntil(() => ring[0].curStateType == Enemy.StateType.Skill);
        arena.Run(0.5f);
        Assert.Equal(Enemy.StateType.Skill, ring[0].curStateType);
    }

    /// <summary>A ring gathers beside the road, without ground below.</summary>
    [Fact]
    public void A_flyer_waiting_for_its_ring_stays_in_the_air()
    {
        using var arena = new Arena(0.4f).WithHero();
        var flyer = SpawnRing(arena, 1)[0];
        flyer.Transform.Position = new Vector3(-2.6f, 7, 6);
        arena.Run(2);
        Assert.Equal(7, flyer.Transform.Position.Y, 0.1f);
    }

    [Fact]
    public void Three_stacked_monsters_share_one_life()
    {
        using var arena = new Arena(0.4f).WithHero();
        RemoteEnemy[] stack = [.. new[] { 10f, 6, 5 }.Select(z => (RemoteEnemy)arena.Spawn("VULM", z, config => config.isStartTeam = true))];
        arena.RunUntil(() => Array.TrueForAll(stack, static member => member.isFormation), 40);
        var (top, carrier, middle) = (stack[0], stack[1], stack[2]);
        Assert.Equal((2, 0, 1), (top.index, carrier.index, middle.index));
        Assert.True(top.Transform.Position.Y > middle.Transform.Position.Y && middle.Transform.Position.Y > carrier.Transform.Position.Y + 0.5f);
        arena.RunUntil(() => carrier.curStateType == Enemy.StateType.Attack, 30);

        var ownLife = carrier.curHp;
        top.ReceiveAttack(null, Hit(50));
        carrier.ReceiveAttack(null, Hit(50));
        Assert.Equal(3 * carrier.HP - 50, RemoteEnemyManager.mInstance!.curHp);
        carrier.ReceiveAttack(null, Hit(3 * carrier.HP));

        Assert.Null(RemoteEnemyManager.mInstance);
        arena.RunUntil(() => Array.TrueForAll(stack, static member => member.curStateType != Enemy.StateType.Spread && member.IsGround), 5);
        Assert.All(stack, member => Assert.Equal(ownLife, member.curHp));
        Assert.Empty(arena.Killed);
    }

    [Theory]
    [InlineData(6, 7, 5), InlineData(7, 6, 5)]
    public void If_the_bottom_monster_of_a_stack_falls_to_its_death_the_others_die_too(float firstZ, float secondZ, float thirdZ)
    {
        using var arena = new Arena(0.4f).WithHero();
        RemoteEnemy[] stack = [.. new[] { firstZ, secondZ, thirdZ }
            .Select(z => (RemoteEnemy)arena.Spawn("VULM", z, config => config.isStartTeam = true))];
        arena.RunUntil(() => Array.TrueForAll(stack, static member => member.isFormation), 40);

        Array.Find(stack, static member => member.index == 0)!.Transform.Position = new Vector3(0, -50, 6);
        arena.RunUntil(() => arena.Battle.LevelEnemys.Count == 0, 5);

        Assert.Null(RemoteEnemyManager.mInstance);
        Assert.Equal(3, arena.Killed.Count);
    }

    /// <summary>Attacks are held back because another monster grabs the hero and releases him, or because the hero falls and is revived.</summary>
    [Theory]
    [InlineData(2, Enemy.StopReason.布拉克莫拳击), InlineData(30, Enemy.StopReason.布拉克莫拳击), InlineData(2, Enemy.StopReason.游戏结束)]
    public void A_ring_of_flyers_keeps_its_shape_while_attacks_are_held_back(float delaySeconds, Enemy.StopReason reason)
    {
        using var arena = new Arena(0.4f).WithHero();
        var ring = SpawnRing(arena, 4);
        arena.Run(delaySeconds);
        arena.Battle.NoticeEnemy(reason);
        arena.Run(4);
        arena.Battle.StopAttackPlayer = false;

        arena.RunUntil(() => Array.TrueForAll(ring, static member => member.isFormation), 30);
        var distances = ring.Select(static member => member.Transform.LocalPosition.Length()).ToArray();
        Assert.InRange(distances.Max() - distances.Min(), 0, 0.3f);
        Assert.InRange(distances.Max(), 0, ring[0].managerData.formationMaxR + 0.1f);
    }

    [Fact]
    public void Monsters_that_were_sent_away_return_to_their_former_behaviour()
    {
        using var arena = new Arena(0.4f).WithHero();
        RemoteEnemy[] stack = [.. new[] { 7f, 6, 5 }.Select(z => (RemoteEnemy)arena.Spawn("VULM", z, config => config.isStartTeam = true))];
        arena.RunUntil(() => Array.TrueForAll(stack, static member => member.isFormation), 40);
        var carrier = Array.Find(stack, static member => member.index == 0)!;
        var flyer = arena.Spawn("Ombrel", 3);
        var burrower = (Thessik)arena.Spawn("Thessik", 9, config => config.enemyCome = EnemyComeAnimation.ComeAnimation);
        arena.RunUntil(() => flyer.curStateType == Enemy.StateType.Fly && burrower.IsUnderground);

        arena.Battle.NoticeEnemy(Enemy.StopReason.布拉克莫拳击);
        Assert.Equal((Enemy.StateType.GoAway, Enemy.StateType.DownWalk), (carrier.curStateType, burrower.curStateType));
        arena.Run(8);
        Assert.Equal(Enemy.StateType.MoveBottom, carrier.curStateType);
        arena.Battle.StopAttackPlayer = false;
        arena.Run(0.1f);
        Assert.Equal(Enemy.StateType.Fly, flyer.curStateType);
    }
}
