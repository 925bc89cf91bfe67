using System.Diagnostics;
using System.Globalization;
using Fights;

// "levels" plays every story level with several seeds and prints the results; "levels 50 F2" plays F2 fifty times,
// "levels 10 all 0.6" plays all of them ten times with 60 % of their recommended power.
// "one F2 17" plays F2 once with seed 17 and prints details; "film F2 17 pictures 40 60 0.5" takes pictures from second 40 to 60, every half second.
// "sight F2 17" reports when the camera cuts off the hero.
// "heroes" lets all heroes fight the same waves at equal power; "heroes 5" uses five seeds.
// "duels" lets each level of computer rivals fight the one below it; "duels 200" plays 200 duels for each pair.
// "some", "hero" and "rivals" are the parts of these that run in their own processes.
const int DefaultSeedCount = 10;
const int DefaultDuelCount = 40;
switch (args)
{
    case ["one", var level, var seed]:
        var fight = LevelRun.Play(level, int.Parse(seed));
        Console.WriteLine($"{fight.Result} after {fight.Minutes:0.0} minutes, lowest life {fight.LowestLife:P0}, "
            + $"{fight.Hits} hits, power {fight.Power:0.00}");
        Console.WriteLine(fight.FinalState);
        foreach (var line in fight.Events.Concat(fight.Errors)) Console.WriteLine(line);
        return fight.Result == FightResult.Stuck ? 1 : 0;
    case ["film", var level, var seed, var folder, .. var times]:
        return Preview.VirtualScreen.Run(args) ?? Film.Take(level, int.Parse(seed), folder, times);
    case ["sight", var level, var seed]:
        return CameraCheck.Run(level, int.Parse(seed));
    case ["some", var level, var seeds, .. var ratioArguments]:
        var powerRatio = ratioArguments.Length > 0 ? float.Parse(ratioArguments[0], CultureInfo.InvariantCulture) : 1;
        var fights = Enumerable.Range(1, int.Parse(seeds)).Select(seed => LevelRun.Play(level, seed, powerRatio: powerRatio)).ToArray();
        Console.WriteLine(FightTable.Row(level, fights));
        foreach (var stuckFight in fights.Where(static fight => fight.Result == FightResult.Stuck))
        {
            Console.Error.WriteLine($"level {level}, seed {stuckFight.Seed} is stuck: {stuckFight.FinalState}");
        }
        foreach (var error in fights.SelectMany(fight => fight.Errors).Distinct().Take(10)) Console.Error.WriteLine(error);
        return fights.Count(fight => fight.Result == FightResult.Stuck);
    case ["levels", .. var options]:
        var seedCount = options.Length > 0 ? options[0] : $"{DefaultSeedCount}";
        var levels = options.Length > 1 && options[1] != "all" ? [options[1]] : StoryLevels.All.ToArray();
        // A process can hold only one world, so each level gets its own process.
        var processes = Array.ConvertAll(levels, level =>
        {
            string[] arguments = ["some", level, seedCount, .. options.Skip(2)];
            return Process.Start(new ProcessStartInfo(Environment.ProcessPath!, arguments) { RedirectStandardOutput = true })!;
        });
        Console.WriteLine(FightTable.Header);
        foreach (var process in processes)
        {
            Console.Write(process.StandardOutput.ReadToEnd());
            process.WaitForExit();
        }
        return processes.Sum(process => process.ExitCode);
    case ["heroes", .. var options]:
        return HeroComparison.Run(options.Length > 0 ? int.Parse(options[0]) : DefaultSeedCount);
    case ["hero", var heroId, var seeds]:
        return HeroComparison.RunHero(int.Parse(heroId), int.Parse(seeds));
    case ["duels", .. var options]:
        return RivalComparison.Run(options.Length > 0 ? int.Parse(options[0]) : DefaultDuelCount);
    case ["rivals", var level, var duels]:
        return RivalComparison.RunPair(int.Parse(level), int.Parse(duels));
    default:
        Console.Error.WriteLine("Fights heroes [SEEDS] | duels [NUMBER] | levels [SEEDS [LEVEL or all [SHARE]]] | one LEVEL SEED | sight LEVEL SEED"
            + " | film LEVEL SEED FOLDER [FROM TO [EVERY]], in seconds");
        return 2;
}
