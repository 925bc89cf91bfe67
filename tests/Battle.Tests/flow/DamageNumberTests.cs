namespace Game.Tests;

public sealed class DamageNumberTests
{
    private readonly List<MultipleDamageNum> shown = [];

    [Fact]
    public void Quick_blows_of_a_skill_become_one_sum_and_slow_ones_stay_apart()
    {
        using var arena = new Arena(0.5f).WithHero();
        CameraTests.NewRig(arena.Hero);
        var foe = arena.Send("Drevon", 1);
        arena.Run(0.5f);
        for (var blow = 0; blow < 4; blow++)
        {
            Hit(foe, 30, new AttrWithDamage(AttrEnum.火, 5));
            arena.Run(0.1f);
        }
        Assert.Equal([120, 20], Seen().SelectMany(Rows));

        arena.Run(0.1f);
        Hit(foe, 7);
        Assert.Equal([120, 20, 7], Seen().SelectMany(Rows));
    }

    [Fact]
    public void In_a_crowd_each_foe_has_one_number_and_nothing_is_lost()
    {
        using var arena = new Arena(0.5f).WithHero();
        CameraTests.NewRig(arena.Hero);
        var foes = Enumerable.Range(0, 4).Select(place => arena.Send("Drevon", 0.8f + place * 0.7f)).ToArray();
        arena.Run(0.5f);
        foreach (var foe in foes) Hit(foe, 30, new AttrWithDamage(AttrEnum.火, 5), new AttrWithDamage(AttrEnum.暗, 4));
        Assert.Equal(4 * 39, Seen().SelectMany(Rows).Sum());
        Assert.Equal([39, 39], Seen().TakeLast(2).SelectMany(Rows));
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

    /// <summary>Its first digit stands for the units.</summary>
    private static int Read(SingleDamageNum row)
        => int.Parse(string.Concat(row.numImg.Where(static digit => digit.Object.ActiveInTree).Reverse().Select(static digit => digit.sprite!.Name[^1])));
}
