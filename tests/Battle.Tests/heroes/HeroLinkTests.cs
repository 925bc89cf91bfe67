namespace Game.Tests;

/// <summary>Capsule links in a battle.</summary>
public sealed class HeroLinkTests
{
    [Fact]
    public void Shields_of_two_links_add_up_and_end_separately()
    {
        using var world = new HeroWorld();
        var hero = world.Hero;
        hero.shieldObj = new SceneObject("shield");
        hero.shieldObj.Hide();
        hero.HP = 1000;
        var (firstShield, secondShield) = (NewShield(0.2f), NewShield(0.2f));
        hero.AddCapsuleAttr(firstShield);
        hero.AddCapsuleAttr(secondShield);
        Assert.Equal(400, hero.shieldHP, 2);
        var life = hero.curHp;
        hero.ChangeCurHp(-100, isAssign: false);
        Assert.Equal((300, life), (MathF.Round(hero.shieldHP), hero.curHp));
        hero.RemoveCapsuleAttr(firstShield);
        Assert.Equal((100, true), (MathF.Round(hero.shieldHP), hero.shieldObj.ActiveSelf));
        hero.RemoveCapsuleAttr(secondShield);
        Assert.Equal((0, false), (MathF.Round(hero.shieldHP), hero.shieldObj.ActiveSelf));

        hero.AddCapsuleAttr(NewShield(0.2f));
        hero.ChangeCurHp(-201, isAssign: false);
        Assert.Equal((0, life - 1), (hero.shieldHP, hero.curHp));
    }

    [Fact]
    public void A_link_raises_the_attack_and_the_dodge_chance()
    {
        using var world = new HeroWorld();
        var hero = world.Hero;
        hero.dodgeRate = 0.01f;
        var baseline = hero.GetDamage(1, 0, 0);
        var link = new Dic_AttrAdd { duration = 60 };
        link.derectAttrAdd[DerectAttrEnum.攻击力][true] = 0.5f;
        link.derectAttrAdd[DerectAttrEnum.闪避值][true] = 1;
        hero.AddCapsuleAttr(link);
        Assert.Equal(1.5f * baseline, hero.GetDamage(1, 0, 0), 0.01f);
        Assert.True(hero.BeDodgeAttack());
        var life = hero.curHp;
        hero.ReceiveAttack(null, new AttackParam { damage = 10 });
        Assert.Equal(life, hero.curHp);
    }

    [Theory]
    [InlineData(AttrEnum.恢复, 50), InlineData(AttrEnum.中毒, -50)]
    public void A_link_heals_or_poisons_the_hero_each_second_until_its_time_is_up(AttrEnum effect, float lifePerSecond)
    {
        using var world = new HeroWorld();
        var hero = world.Hero;
        DataManager.Instance.savePassChapterI = 3;
        hero.HP = 1000;
        hero.curHp = 500;
        var link = new Dic_AttrAdd { duration = 3.5f };
        link.attrAdd[effect][false] = 0.05f;
        hero.AddCapsuleAttr(link);
        world.Run(40);
        Assert.Equal((500 + lifePerSecond, 1), (MathF.Round(hero.curHp), hero.capsuleAttrList!.Count));
        world.Run(160);
        Assert.Equal((500 + 3 * lifePerSecond, 0), (MathF.Round(hero.curHp), hero.capsuleAttrList!.Count));
    }

    [Fact]
    public void A_revival_ends_all_links_and_clears_them_from_the_HUD()
    {
        using var world = new HeroWorld();
        var hud = new FakeHud();
        CommonMgr.mInstance.SetHudInterface(hud);
        world.Hero.AddCapsuleAttr(NewShield(0.2f));
        new SceneObject("goals").Add<LevelGoalManager>();
        world.Hero.SetRelive();
        Assert.Equal((0, true), (world.Hero.capsuleAttrList!.Count, hud.IsEmpty));
    }

    private sealed class FakeHud : HudInterface
    {
        public bool IsEmpty { get; private set; }

        public void Show() { }
        public void CheckCapuleSkill() { }
        public void RemoveAllCapsuleAttr() => IsEmpty = true;
        public void ShowFallen(bool isPlayer, int index) { }
    }

    private static Dic_AttrAdd NewShield(float fraction)
    {
        var link = new Dic_AttrAdd { duration = 60 };
        link.derectAttrAdd[DerectAttrEnum.护盾][true] = fraction;
        return link;
    }
}
