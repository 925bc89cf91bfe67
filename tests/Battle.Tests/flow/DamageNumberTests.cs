namespace Game.Tests;

public sealed class DamageNumberTests
{
    private readonly List<MultipleDamageNum> damageNumbers = [];

    [Fact]
    public void Every_hit_shows_its_own_damage_number_for_a_moment()
    {
        using var arena = new Arena(0.5f).WithHero();
        CameraTests.NewRig(arena.Hero);
        ImageUtil.LoadAll();
        var enemies = Enumerable.Range(0, 4).Select(i => arena.Spawn("Drevon", 0.8f + i * 0.7f)).ToArray();
        arena.Run(0.5f);
        foreach (var enemy in (Enemy[])[.. enemies, .. enemies]) Hit(enemy, 30, new AttrWithDamage(AttrEnum.火, 5), new AttrWithDamage(AttrEnum.暗, 4));
        Assert.Equal(8, VisibleNumbers().Count(static number => ReadRows(number).SequenceEqual([30, 5, 4])));
        arena.Run(3);
        Assert.Empty(VisibleNumbers());
    }

    [Fact]
    public void A_life_bar_stays_over_a_monster_that_is_thrown()
    {
        using var arena = new Arena(0.5f).WithHero();
        var rig = CameraTests.NewRig(arena.Hero);
        var enemy = arena.Spawn("Drevon", 1);
        enemy.animator.Enabled = false;
        var bar = Content.Template("Prefab/Marks/BiontHp")!.Copy().Get<BiontHp>()!;
        bar.Object.Show();
        bar.InitHp(enemy, 1.8f);
        arena.Run(0.5f);
        var initialOffset = BarOffset();

        Tween.Position(enemy.Transform, Axis.Z, 3, 0.2f);
        for (var step = 0; step < 5; step++)
        {
            arena.Run(Time.FrameStep);
            Assert.Equal(initialOffset, BarOffset(), 5f);
        }

        float BarOffset() => UISystem.WorldToScreen(bar.Transform.Position).X - rig.mainCamera!.WorldToScreen(enemy.head.Position).X;
    }

    [Fact]
    public void Blows_in_quick_succession_show_one_word_over_each_fighter()
    {
        using var arena = new Arena(0.5f).WithHero();
        CameraTests.NewRig(arena.Hero);
        var enemy = arena.Spawn("Drevon", 1);
        var words = Enumerable.Range(0, 3).Select(static _ => Content.Template("Prefab/Marks/BlockedWord")!.Copy().Get<Miss>()!).ToArray();
        foreach (var word in words) word.Object.Hide();
        words[0].SetInit(arena.Hero);
        words[1].SetInit(enemy);
        words[2].SetInit(arena.Hero);
        Assert.Equal([false, true, true], words.Select(static word => word.Object.ActiveInTree));
    }

    private void Hit(Enemy enemy, int damage, params List<AttrWithDamage> elementDamage)
    {
        var number = Content.Template("Prefab/Marks/DamageNumber")!.Copy().Get<MultipleDamageNum>()!;
        number.Object.Show();
        damageNumbers.Add(number);
        number.SetNum(enemy, DamageType.Physics, damage, elementDamage);
    }

    private IEnumerable<MultipleDamageNum> VisibleNumbers() => damageNumbers.Where(static number => number.Exists() && number.Object.ActiveInTree);

    private static IEnumerable<int> ReadRows(MultipleDamageNum number)
        => number.additional.Prepend(number.main).Where(static row => row.Object.ActiveInTree).Select(ReadRow);

    /// <summary>The first digit image holds the units.</summary>
    private static int ReadRow(SingleDamageNum row)
        => int.Parse(string.Concat(row.numImg.Where(static digit => digit.Object.ActiveInTree).Reverse()
            .Select(static digit => digit.sprite!.Name[^1])));
}
