using System.Numerics;

namespace Game.Tests;

/// <summary>The attacks in the heroes' and monsters' templates.</summary>
public sealed class AttackTests
{
    [Fact]
    public void A_melee_attack_hits_everyone_in_front_once()
    {
        using var bench = new AttackBench();
        var (near, alsoNear, behind, far) = (bench.AddSandbag(0.8f), bench.AddSandbag(1.4f), bench.AddSandbag(-1.2f), bench.AddSandbag(3));
        var attack = bench.Play("dawn", "attacks");

        var hitTime = attack.SkillSteps.Max(static step => step.StartWithAnim);
        while (near.Hits.Count == 0) bench.Arena.Run(Time.FrameStep);
        Assert.InRange(bench.Striker.animaInfo.NormalisedTime, hitTime, hitTime + 0.1f);
        bench.Arena.RunUntil(() => !attack.Object.ActiveSelf);

        Assert.Equal((1, 1, 0, 0), (near.Hits.Count, alsoNear.Hits.Count, behind.Hits.Count, far.Hits.Count));
    }

    [Fact]
    public void A_projectile_ends_at_the_first_enemy()
    {
        using var bench = new AttackBench();
        var (first, second) = (bench.AddSandbag(3), bench.AddSandbag(5));
        bench.Play("volt", "bolt");
        bench.Arena.Run(2.5f);
        Assert.Equal((1, 0), (first.Hits.Count, second.Hits.Count));
        Assert.Null(FindProjectile());
    }

    [Fact]
    public void A_projectile_disappears_if_its_attack_is_interrupted()
    {
        using var bench = new AttackBench();
        var target = bench.AddSandbag(5);
        var attack = bench.Play("volt", "bolt");
        attack.Object.GetInChildren<SpawnBullet>(true)!.notRegister = false;
        bench.Arena.RunUntil(() => FindProjectile() != null);
        attack.InterruptSkill();
        attack.Object.Hide();
        Assert.Null(FindProjectile());
        bench.Arena.Run(1);
        Assert.Empty(target.Hits);
    }

    [Fact]
    public void A_damage_area_hits_everyone_in_it_in_its_rhythm()
    {
        using var bench = new AttackBench();
        var (inside, alsoInside, outside) = (bench.AddSandbag(1.3f), bench.AddSandbag(1.7f), bench.AddSandbag(4));
        // A dead enemy in it doesn't make it strike the others more often.
        bench.AddSandbag(1.5f).curStateType = Enemy.StateType.Dead;
        bench.Play("umbra", "scraps");
        bench.Arena.Run(4);

        // It lasts 2.8 seconds and hits every 0.5.
        Assert.InRange(inside.Hits.Count, 5, 6);
        Assert.Equal((inside.Hits.Count, 0), (alsoInside.Hits.Count, outside.Hits.Count));
        for (var i = 1; i < inside.Hits.Count; i++) Assert.InRange(inside.Hits[i].Time - inside.Hits[i - 1].Time, 0.46f, 0.57f);
    }

    [Fact]
    public void A_dash_hits_every_enemy_in_its_way_once()
    {
        using var bench = new AttackBench();
        var sandbags = new[] { bench.AddSandbag(1.5f), bench.AddSandbag(2.5f) };
        bench.Play("comet", "streak");
        for (var stepsLeft = 9; stepsLeft > 0; stepsLeft--)
        {
            // The fighter's own code moves it, so the test does it here.
            bench.Striker.Transform.Position += new Vector3(0, 0, 12 * Time.FrameStep);
            bench.Arena.Run(Time.FrameStep);
        }
        Assert.All(sandbags, static sandbag => Assert.Single(sandbag.Hits));
    }

    [Fact]
    public void A_dragged_enemy_is_released_when_the_drag_is_interrupted()
    {
        using var bench = new AttackBench();
        var obj = NewHero();
        var pull = new SceneObject("pull", obj.Transform);
        var box = pull.Add<ContactBox>();
        box.isTrigger = true;
        box.size = new Vector3(2);
        pull.Add<AdsorbSkill>().endAnimaEnd = 1;
        var sandbag = bench.AddSandbag(0.5f);
        obj.Show();
        bench.Arena.RunUntil(() => sandbag.IsHeld);
        Assert.Same(pull.Transform, sandbag.Transform.Parent);

        pull.Hide();
        Assert.Equal((false, true), (sandbag.IsHeld, sandbag.Object.ActiveInTree));
    }

    [Fact]
    public void A_dash_ends_only_when_its_own_hero_arrives()
    {
        using var bench = new AttackBench();
        var (hero, otherHero) = (NewHero(), NewHero());
        var dash = new SceneObject("dash", hero.Transform);
        dash.Add<MoveToEnemyFind>().enemyFindTrigger = new SceneObject("trigger", hero.Transform);
        hero.Show();
        foreach (var (sender, isActive) in new[] { (otherHero, true), (hero, false) })
        {
            UGameEventDispatcher.dispatcherEvent(sender.Get<Player>(), new UGameEvent(EventTags.EnemyFindTrigger));
            bench.Arena.Run(0.1f);
            Assert.Equal(isActive, dash.ActiveSelf);
        }
    }

    [Theory]
    [InlineData("1.2,30;0.8,70", 0, 2.4f, 2 * 1000 * 30 / 101f), InlineData("1.2,30;0.8,70", 1, 1.6f, 2 * 1000 * 70 / 101f)]
    [InlineData("1.5,20", 0, 3, 2000), InlineData("", 0, 7, 0)]
    public void The_damage_of_a_skill_comes_from_the_table(string nodes, int node, float argument, float value)
    {
        using var bench = new AttackBench();
        ConfigData.Instance.skillDamageConfigData[1] = new()
        {
            [3] = new() { damagePointAmount = nodes, damageConstAmount = 1000, damageMultiple = 2 },
        };
        var part = new SceneObject("hit", bench.Striker.Transform).Add<ColliderAttack>();
        part.damagePoint.nodeId = node;
        part.damagePoint.AttackArgument = 7;
        part.InitConfig(1, 3);
        Assert.Equal(argument, part.damagePoint.AttackArgument, 3);
        Assert.Equal(value, part.damagePoint.Value, 2);
        Assert.True(part.damagePoint.isSkill);
    }

    [Fact]
    public void A_cards_debuff_is_drawn_separately_from_the_attacks_own()
    {
        using var bench = new AttackBench();
        var part = new SceneObject("hit", bench.Striker.Transform).Add<ColliderAttack>();
        part.damagePoint.attackbuff = AttackBuff.眩晕;
        part.damagePoint.buffLevel = 1;
        ConfigData.Instance.propertyDamageConfigData[(int)AttackBuff.眩晕][1].triggerRate = 1;
        part.InitBuff(AttackBuff.None, 0, 0);
        Assert.Equal(AttackBuff.眩晕, part.damagePoint.RollDebuff());

        part.damagePoint.isbuffPercent = true;
        part.InitBuff(AttackBuff.中毒, 1, 1);
        Assert.Equal(AttackBuff.中毒, part.damagePoint.RollDebuff());
        part.InitBuff(AttackBuff.None, 0, 0);
        Assert.Equal(AttackBuff.None, part.damagePoint.RollDebuff());
    }

    [Fact]
    public void Interrupting_an_attack_restores_the_objects_that_it_showed_or_hid()
    {
        using var bench = new AttackBench();
        var attack = new SceneObject("attack", bench.Striker.Transform).Add<NormalSkill>();
        var parts = Array.ConvertAll(["shown", "hidden", "over"], name => new SceneObject(name));
        var (shown, hidden, ended) = (parts[0], parts[1], parts[2]);
        shown.Hide();
        ended.Hide();
        foreach (var (part, isShown) in new[] { (shown, true), (hidden, false), (ended, true) })
        {
            SkillControl.Tie(part, attack, isShown);
            part.SetActive(isShown);
        }
        ended.Hide();
        ended.Show();
        attack.InterruptSkill();
        // An effect that had ended and was reused by others isn't hidden.
        Assert.Equal((false, true, true), (shown.ActiveSelf, hidden.ActiveSelf, ended.ActiveSelf));
    }

    /// <summary>Creates a hidden hero, so that his updates, which need a whole battle, don't run.</summary>
    private static SceneObject NewHero()
    {
        var obj = new SceneObject("hero");
        obj.Hide();
        new SceneObject("body", obj.Transform).Add<Animator>();
        obj.Add<Player>().Enabled = false;
        return obj;
    }

    private static SceneObject? FindProjectile()
        => DataManager.Instance.fightPool.Object.GetAllInChildren<EffectCollider>().FirstOrDefault()?.Object;
}
