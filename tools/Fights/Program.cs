using System.Diagnostics;
using System.Globalization;
using Fights;
using HeroTrial = Fights.HeroTrial;

// "levels" plays every story level with several seeds and prints the results; "levels 50 F2" plays F2 fifty times,
// "levels 10 all 0.6" plays all of them ten times with 60 % of their recommended power.
// "one F2 17" plays F2 once with seed 17 and prints details; "film F2 17 pictures 40 60 0.5" takes pictures from second 40 to 60, every half second.
// "sight F2 17" reports when the camera cuts off the hero.
// "heroes" lets all heroes fight the same waves at equal power; "heroes 5" uses five seeds.
// "duels" lets each level of computer rivals fight the one below it; "duels 200" plays 200 duels for each pair.
const int UsualSeeds = 10;
const int UsualDuels = 40;
switch (args)
{
    case ["one", var level, var seed]:
        var fight = Battle.Run(level, int.Parse(seed));
        Console.WriteLine($"{fight.Result} after {fight.Minutes:0.0} minutes, lowest life {fight.LowestLife:P0}, {fight.Hits} hits, power {fight.Power:0.00}\n{fight.Stand}");
        foreach (var line in fight.Course.Concat(fight.Errors)) Console.WriteLine(line);
        return fight.Result == FightResult.Stuck ? 1 : 0;
    case ["film", var level, var seed, var folder, .. var times]:
        return Preview.VirtualScreen.Run(args) ?? Film.Take(level, int.Parse(seed), folder, times);
    case ["sight", var level, var seed]:
        return CameraCheck.Run(level, int.Parse(seed));
    case ["some", var level, var seeds, .. var shares]:
        var share = shares.Length > 0 ? float.Parse(shares[0], CultureInfo.InvariantCulture) : 1;
        var fights = Enumerable.Range(1, int.Parse(seeds)).Select(seed => Battle.Run(level, seed, share: share)).ToArray();
        Console.WriteLine(FightTable.Row(level, fights));
        foreach (var stuck in fights.Where(static one => one.Result == FightResult.Stuck))
        {
            Console.Error.WriteLine($"level {level}, seed {stuck.Seed} is stuck: {stuck.Stand}");
        }
        foreach (var error in fights.SelectMany(one => one.Errors).Distinct().Take(10)) Console.Error.WriteLine(error);
        return fights.Count(one => one.Result == FightResult.Stuck);
    case ["levels", .. var more]:
        var levels = more.Length > 1 && more[1] != "all" ? [more[1]] : StoryLevels.All.ToArray();
        // A process can hold only one world, so each level gets its own process.
        var running = levels.Select(level => Process.Start(new ProcessStartInfo(Environment.ProcessPath!,
            ["some", level, more.Length > 0 ? more[0] : $"{UsualSeeds}", .. more.Skip(2)])
        {
            RedirectStandardOutput = true,
        })!).ToArray();
        Console.WriteLine(FightTable.Head);
        foreach (var one in running)
        {
            Console.Write(one.StandardOutput.ReadToEnd());
            one.WaitForExit();
        }
        return running.Sum(one => one.ExitCode);
    case ["heroes", .. var more]:
        return HeroTrial.Run(more.Length > 0 ? int.Parse(more[0]) : UsualSeeds);
    case ["hero", var id, var seeds]:
        return HeroTrial.RunOne(int.Parse(id), int.Parse(seeds));
    case ["duels", .. var more]:
        return DuelTrial.Run(more.Length > 0 ? int.Parse(more[0]) : UsualDuels);
    case ["rivals", var better, var duels]:
        return DuelTrial.RunOne(int.Parse(better), int.Parse(duels));
    default:
        Console.Error.WriteLine("Fights heroes [SEEDS] | duels [NUMBER] | levels [SEEDS [LEVEL or all [SHARE]]] | one LEVEL SEED | sight LEVEL SEED | film LEVEL SEED FOLDER [FROM TO [EVERY]], in seconds");
        return 2;
}
