using Engine;
using Game;
using ModelPlayer;

// Plays the game's growth for some days without a window and tells how strong the player is each evening.
// Says where prices, rewards or bonuses have left the curve to which they were tuned.
int days = args.Length > 0 ? int.Parse(args[0]) : 13;
Log.Quiet = true;
// The power to which prices and rewards were tuned.
Dictionary<int, int> Tuned = new()
{
    [1] = 4303, [2] = 6801, [3] = 8047, [5] = 10740, [7] = 13455, [9] = 20329, [11] = 24432, [13] = 28206, [18] = 37687, [25] = 55512,
    [30] = 65649, [35] = 73118, [45] = 93069, [50] = 113221, [59] = 125252, [75] = 141468,
};
Player[] players = [.. Enumerable.Range(1, 5).Select(seed => new Player(seed).Play(days))];

Console.WriteLine("  day level  passed  power    of  next  gold in   out  rank point");
foreach (int day in Enumerable.Range(1, days))
{
    var evenings = players.Select(player => player.Evenings[day - 1]).ToList();
    Console.WriteLine(string.Join("", new[] { day, Mean(e => e.Level), Mean(e => e.Passed), Mean(e => e.Power) }.Select(n => $"{n,7:0}"))
        + $"{Tuned.GetValueOrDefault(day),7}{Mean(e => e.Next),7:0}{Mean(e => e.GoldIn) / 1000,7:0}{Mean(e => e.GoldOut) / 1000,7:0}"
        + $"{Mean(e => e.Rank),4:0.0}{Mean(e => e.Point),6:0}");

    double Mean(Func<Evening, double> value) => evenings.Average(value);
}
