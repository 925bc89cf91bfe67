namespace Game.Tests;

/// <summary>Shields of capsule links.</summary>
public sealed class HeroLinkTests
{
    [Fact]
    public void Two_shields_add_up_and_each_takes_its_own_part_away()
    {
        using var world = new HeroWorld();
        var hero = world.Hero;
        hero.shieldObj = new SceneObject("shield");
        hero.shieldObj.Hide();
        hero.HP = 1000;
        var (first, second) = (NewShield(0.2f), NewShield(0.2f));
        hero.AddCapsuleAttr(first);
        hero.AddCapsuleAttr(second);
        Assert.Equal(400, hero.shieldHP, 2);
        hero.RemoveCapsuleAttr(first);
        Assert.Equal((200, true), (MathF.Round(hero.shieldHP), hero.shieldObj.ActiveSelf));
        hero.RemoveCapsuleAttr(second);
        Assert.Equal((0, false), (MathF.Round(hero.shieldHP), hero.shieldObj.ActiveSelf));
    }

    private static Dic_AttrAdd NewShield(float share)
    {
        var link = new Dic_AttrAdd { duration = 60 };
        link.derectAttrAdd[DerectAttrEnum.护盾][true] = share;
        return link;
    }
}
