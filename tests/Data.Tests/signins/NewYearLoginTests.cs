namespace Game.Tests;

public sealed class NewYearLoginTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("player").FullName;

    /// <summary>Each row is a start of the game; in the last two, the clock is set back and then corrected.</summary>
    [Fact]
    public void A_New_Year_login_counts_once_a_day_even_if_the_clock_changes()
    {
        (string Now, bool CanClaim)[] starts =
        [
            ("2027-01-01 23:59", true), ("2027-01-01 23:59", false), ("2027-01-02 00:01", true), ("2027-01-05 12:00", true),
            ("2027-01-04 12:00", false), ("2027-01-05 13:00", false), ("2027-01-06 12:00", true),
        ];
        foreach (var (now, canClaim) in starts)
        {
            using var world = new PlayerWorld(folder);
            world.World.Clock.Now = DateTime.Parse(now);
            Assert.Equal((now, canClaim), (now, NewYearLogins.CanClaim));
            if (canClaim) NewYearLogins.Claim();
            world.World.Run();
        }
    }

    [Fact]
    public void New_Year_logins_can_be_claimed_on_fifteen_days()
    {
        using var world = new PlayerWorld();
        for (var day = 0; day < 20; day++)
        {
            world.World.Clock.Now = new DateTime(2027, 1, 1).AddDays(day);
            Assert.Equal(day < 15, NewYearLogins.CanClaim);
            if (NewYearLogins.CanClaim) NewYearLogins.Claim();
        }
    }

    public void Dispose() => Directory.Delete(folder, true);
}
