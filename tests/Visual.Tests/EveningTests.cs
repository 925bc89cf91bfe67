using System.Diagnostics;
using Game;
using Game.Tests;

namespace Visual.Tests;

public sealed class EveningTests
{
    [Fact]
    public void Explore()
    {
        var folder = Directory.CreateTempSubdirectory("evening").FullName;
        using var world = new VisualWorld(folder);
        world.Start(isNew: true);
        world.WaitFor("UserPolicyPanel");
        var player = new Newcomer(world);
        var seen = "";
        var n = 0;
        var steps = 0;
        var still = 0;
        var clock = Stopwatch.StartNew();
        var log = new StreamWriter("/tmp/evening/log.txt") { AutoFlush = true };
        while (DataManager.Instance.savePassChapterI < 5 && clock.Elapsed.TotalSeconds < 280)
        {
            var now = string.Join("+", Newcomer.Seen);
            if (now != seen && !now.Contains("LoadingPanel"))
            {
                if (!Newcomer.IsFighting) world.Run(40);
                seen = now; still = 0;
                var name = $"x-{n++:000}-{now}";
                if (name.Length > 90) name = name[..90];
                world.Take(name);
                log.WriteLine($"{clock.Elapsed.TotalSeconds:0.0} {Time.UnscaledNow:0.0} passed {DataManager.Instance.savePassChapterI} {name}");
            }
            else if (!Newcomer.IsFighting && !now.Contains("Loading") && ++still % 10 == 0)
            {
                if (still > 30) break;
                world.Take($"x-{n++:000}-still");
                log.WriteLine($"{clock.Elapsed.TotalSeconds:0.0} {Time.UnscaledNow:0.0} still {n-1} pick {DataManager.Instance.guidePickCard} up {DataManager.Instance.guideHeroUpLv}, scale {Time.Scale}");
            }
            else if (steps++ % 300 == 0 && Newcomer.IsFighting) 
            {
                world.Take($"x-{n++:000}-fight");
                log.WriteLine($"{clock.Elapsed.TotalSeconds:0.0} {Time.UnscaledNow:0.0} fight {n-1}");
            }
            player.GoOn();
        }
        log.WriteLine($"end {clock.Elapsed.TotalSeconds:0.0} {Time.UnscaledNow:0.0} passed {DataManager.Instance.savePassChapterI}");
    }
}
