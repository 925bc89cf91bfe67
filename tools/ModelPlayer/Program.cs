using ModelPlayer;

// Simulates players without a window, for 13 days or the given number, and prints their power each evening.
// If it deviates from the plan, a price, a reward or a bonus is wrong.
// With a folder as second argument, only saves one player's profile there; GAME_DATA=FOLDER ./play continues with it.
var days = args.Length > 0 ? int.Parse(args[0]) : 13;
if (args.Length > 1)
{
    new SimulatedPlayer(1, Path.GetFullPath(args[1])).Play(days).Save();
    return;
}
SimulatedPlayer[] players = [.. Enumerable.Range(1, 5).Select(seed => new SimulatedPlayer(seed).Play(days))];

Console.WriteLine("day  level  passed   power    plan    team    next  gold in   out  rank  point  heroes  minutes");
for (var day = 1; day <= days; day++)
{
    double Mean(Func<DayReport, double> valueOf) => players.Average(player => valueOf(player.DayReports[day - 1]));
    var plan = SimulatedPlayer.PlannedPower.TryGetValue(day, out var plannedPower) ? $"{plannedPower}" : "";
    Console.WriteLine($"{day,3}{Mean(report => report.Level),7:0}{Mean(report => report.PassedLevels),8:0}"
        + $"{Mean(report => report.Power),8:0}{plan,8}{Mean(report => report.TeamPower),8:0}{Mean(report => report.NextLevelPower),8:0}"
        + $"{Mean(report => report.GoldEarned),9:0}{Mean(report => report.GoldSpent),6:0}"
        + $"{Mean(report => report.Rank),6:0.0}{Mean(report => report.Point),7:0}"
        + $"{Mean(report => report.HeroCount),8:0}{Mean(report => report.Minutes),9:0}");
}
Console.WriteLine($"\nbattles until each of the first levels is passed: {string.Join(' ', players[0].BattlesUntilFirstWins)}");
Console.WriteLine($"\nwhat came in\n{string.Join("  ", players[^1].DayReports[^1].Income.Select(kind => $"{kind.Key} {kind.Value}"))}");
Console.WriteLine("\npower that would be lost without");
foreach (var (source, fraction) in players[^1].MeasurePowerSources()) Console.WriteLine($"{source,-14}{fraction,5:0%}");

Console.WriteLine("\nthe day on which each hero came, by player; - for not yet");
foreach (var hero in RosterHero.All)
{
    var recruitmentDays = players.Select(player => player.RecruitmentDays.TryGetValue(hero.Id, out var day) ? $"{day,3}" : "  -");
    Console.WriteLine($"{hero.Id,-14}{string.Join(' ', recruitmentDays)}");
}

Console.WriteLine($"\nwhat lies unused at the end\n{string.Join("  ", players[^1].UnusedItems().Select(item => $"{item.Name} {item.Count}"))}");
Console.WriteLine("\nminutes of the first evening with something new, by player");
foreach (var seed in Enumerable.Range(1, 5))
{
    var newsMinutes = new SimulatedPlayer(seed).PlayFirstEvening(minuteLimit: 120);
    Console.WriteLine(string.Join(' ', newsMinutes.Select(minute => $"{minute:0}")));
}
