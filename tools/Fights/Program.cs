using System.Diagnostics;
using Fights;

// "levels" fights every story level with some seeds and tells how it went; "levels 50 2" fifty times the third one.
// "one 2 17" fights it once and tells more.
const int UsualSeeds = 10;
switch (args)
{
    case ["one", var level, var seed]:
        var fight = Battle.Run(int.Parse(level), int.Parse(seed));
        Console.WriteLine($"{fight.Result} after {fight.Minutes:0.0} minutes, lowest life {fight.LowestLife:P0}, {fight.Hits} hits, power {fight.Power:0.00}\n{fight.Stand}");
        foreach (var line in fight.Course.Concat(fight.Errors)) Console.WriteLine(line);
        return fight.Result == FightResult.Stuck ? 1 : 0;
    case ["some", var level, var seeds]:
        var fights = Enumerable.Range(1, int.Parse(seeds)).Select(seed => Battle.Run(int.Parse(level), seed)).ToArray();
        Console.WriteLine(FightTable.Row(int.Parse(level), fights));
        foreach (var stuck in fights.Where(one => one.Result == FightResult.Stuck)) Console.Error.WriteLine($"level {level}, seed {stuck.Seed} is stuck: {stuck.Stand}");
        foreach (var error in fights.SelectMany(one => one.Errors).Distinct().Take(10)) Console.Error.WriteLine(error);
        return fights.Count(one => one.Result == FightResult.Stuck);
    case ["levels", .. var more]:
        var levels = more.Length > 1 ? [more[1]] : Enumerable.Range(0, FightTable.Levels).Select(level => $"{level}").ToArray();
        // One world lives in a process, so each level gets its own.
        var running = levels.Select(level => Process.Start(new ProcessStartInfo(Environment.ProcessPath!, ["some", level, more.Length > 0 ? more[0] : $"{UsualSeeds}"])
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
    default:
        Console.Error.WriteLine("Fights levels [SEEDS [LEVEL]] | one LEVEL SEED");
        return 2;
}
