namespace Game.Tests;

public sealed class DamageNumberTests
{
    private readonly List<MultipleDamageNum> shown = [];

    [Fact]
    public void Every_hit_shows_its_own_damage_number_for_a_moment()
    {
        using var arena = new Arena(0.5f).WithHero();
        CameraTests.NewRig(arena.Hero);
        ImageUtil.LoadAll();
        var foes = Enumerable.Range(0, 4).Select(place => arena.Send("Drevon", 0.8f + place * 0.7f)).ToArray();
        arena.Run(0.5f);
        foreach (var foe in (Enemy[])[.. foes, .. foes]) Hit(foe, 30, new AttrWithDamage(AttrEnum.火, 5), new AttrWithDamage(AttrEnum.暗, 4));
        Assert.Equal(8, Seen().Count(static number => Rows(number).SequenceEqual([30, 5, 4])));
        arena.Run(3);
        Assert.Empty(Seen());
    }

    [Fact]
    public void A_life_bar_stays_over_a_monster_that_is_thrown()
    {
        using var arena = new Arena(0.5f).WithHero();
        var rig = CameraTests.NewRig(arena.Hero);
        var foe = arena.Send("Drevon", 1);
        foe.animator.Enabled = false;
        var bar = Content.Template("Prefab/Marks/BiontHp")!.Copy().Get<BiontHp>()!;
        bar.Object.Show();
        bar.InitHp(foe, 1.8f);
        arena.Run(0.5f);
        var beside = Beside();

        Tween.Position(foe.Transform, Axis.Z, 3, 0.2f);
        for (var step = 0; step < 5; step++)
        {
            arena.Run(Time.FrameStep);
            Assert.Equal(beside, Beside(), 5f);
        }

        float Beside() => UISystem.WorldToScreen(bar.Transform.Position).X - rig.mainCamera!.WorldToScreen(foe.head.Position).X;
    }

    [Fact]
    public void Blows_in_quick_succession_show_one_word_over_each_fighter()
    {
        using var arena = new Arena(0.5f).WithHero();
        CameraTests.NewRig(arena.Hero);
        var foe = arena.Send("Drevon", 1);
        var words = Enumerable.Range(0, 3).Select(static _ => Content.Template("Prefab/Marks/BlockedWord")!.Copy().Get<Miss>()!).ToArray();
        foreach (var word in words) word.Object.Hide();
        words[0].SetInit(arena.Hero);
        words[1].SetInit(foe);
        words[2].SetInit(arena.Hero);
        Assert.Equal([false, true, true], words.Select(static word => word.Object.ActiveInTree));
    }

    private void Hit(Enemy foe, int damage, params List<AttrWithDamage> more)
    {
        var number = Content.Template("Prefab/Marks/DamageNumber")!.Copy().Get<MultipleDamageNum>()!;
        number.Object.Show();
        shown.Add(number);
        number.SetNum(foe, DamageType.Physics, damage, more);
    }

    private IEnumerable<MultipleDamageNum> Seen() => shown.Where(static number => number.Exists() && number.Object.ActiveInTree);

    private static IEnumerable<int> Rows(MultipleDamageNum number)
        => number.additional.Prepend(number.main).Where(static row => row.Object.ActiveInTree).Select(Read);

    /// <summary>The first digit image holds the units.</summary>
    private static int Read(SingleDamageNum row)
        => int.Parse(string.Concat(row.numImg.Where(static digit => digit.Object.ActiveInTree).Reverse().Select(static digit => digit.sprite!.Name[^1])));
}
