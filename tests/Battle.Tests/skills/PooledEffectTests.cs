using System.Numerics;

namespace Game.Tests;

public sealed class PooledEffectTests
{
    [Fact]
    public void Every_pooled_effect_has_a_recipe()
    {
        using var bench = new AttackBench();
        foreach (var name in LoadPrefabName.GetListFile().Where(static path => path.StartsWith("Effects/")).Select(Path.GetFileName))
        {
            Assert.True(Spawn(name!, null).GetInChildren<Effect>()?.Recipe != null, name);
        }
    }

    [Fact]
    public void A_hit_effect_pauses_its_victim_and_returns_to_the_pool()
    {
        using var bench = new AttackBench();
        var sandbag = bench.AddSandbag(2);
        var effect = Spawn("hurt-hit-2", sandbag.spawnParentTF);
        Assert.False(sandbag.animator.Enabled);
        bench.Arena.Run(2);
        Assert.False(effect.ActiveSelf);
        Assert.Same(effect, Spawn("hurt-hit-2", null));
    }

    [Fact]
    public void Every_hit_effect_ends()
    {
        using var bench = new AttackBench();
        var marks = LoadPrefabName.GetListFile().Select(static path => Path.GetFileName(path)!).Where(static name => name.StartsWith("hurt-"))
            .Select(static name => Spawn(name, null)).ToArray();
        Assert.NotEmpty(marks);
        bench.Arena.Run(2);
        Assert.DoesNotContain(marks, static mark => mark.ActiveSelf);
    }

    [Fact]
    public void Delaying_an_effect_does_not_delay_its_root()
    {
        using var bench = new AttackBench();
        var root = new SceneObject("copy").Add<Effect>();
        var part = new SceneObject("part", root.Transform).Add<Effect>();
        new SceneObject("wide").Add<MultiplePlay>().DelayParticleSystems(root.Transform, 1.5f);
        Assert.Equal((0, 1.5f), (root.startDelay.Evaluate(0, 0), part.startDelay.Evaluate(0, 0)));
    }

    [Fact]
    public void Effect_copies_placed_by_an_author_are_stored_relative_to_the_first()
    {
        using var bench = new AttackBench();
        var multiplePlay = new SceneObject("wide").Add<MultiplePlay>();
        foreach (var (speed, delay) in new[] { (2f, 0.5f), (3f, 0.75f) })
        {
            var copy = new SceneObject("copy", multiplePlay.Transform).Add<Effect>();
            copy.startSpeed = speed;
            new SceneObject("part", copy.Transform).Add<Effect>().startDelay = delay;
        }
        multiplePlay.Serialization();
        Assert.Equal([(1, 0), (1.5f, 0.25f)], multiplePlay.configs.Select(static copy => (copy.scale, copy.delayTm)));
    }

    [Fact]
    public void A_warning_mark_disappears_when_the_strike_starts()
    {
        using var bench = new AttackBench();
        var (bolt, storm) = (new SceneObject("bolt"), new SceneObject("storm"));
        bolt.Hide();
        storm.Hide();
        var strike = storm.Add<ThunderWithWarning>();
        strike.thunder = bolt;
        strike.delayShowTm = 1;
        strike.warningName = "warn";
        storm.Show();
        var mark = DataManager.Instance.fightPool.Object.GetAllInChildren<PooledEffect>().Single().Object;

        bench.Arena.Run(0.9f);
        Assert.Equal((true, false), (mark.ActiveSelf, bolt.ActiveSelf));
        bench.Arena.Run(0.2f);
        Assert.Equal((false, true), (mark.ActiveSelf, bolt.ActiveSelf));
    }

    private static SceneObject Spawn(string name, Transform? parent)
        => DataManager.Instance.fightPool.Spawn(name, Vector3.Zero, Quaternion.Identity, parent, isAutoShow: true, isAdd: false)!.Object;
}
