namespace Game.Tests;

/// <summary>After a restart, the player's data is exactly the same.</summary>
public sealed class RestartTests
{
    private const int Rune = 360;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_profile_is_unchanged_after_a_restart(bool isMaxed)
    {
        var folder = Directory.CreateTempSubdirectory("player").FullName;
        string before, after;
        using (var world = new PlayerWorld(folder).Started())
        {
            if (isMaxed) MaxedPlayer.Fill(world.Profile);
            world.Store.AddItemCount(Rune, 1);
            world.World.Run(40);
            before = Describe(world);
        }
        using (var world = new PlayerWorld(folder))
        {
            var changesBefore = Preferences.ChangeCount;
            world.Started().World.Run(40);
            after = Describe(world);
            // No saved value has changed.
            Assert.Equal(changesBefore, Preferences.ChangeCount);
        }
        Assert.Equal(before, after);
        Directory.Delete(folder, true);
    }

    private static string Describe(PlayerWorld world) => string.Join('\n', RosterHero.All
        .Select(hero => $"{hero.Id}: {world.Profile.GetPower(hero.Id)}")
        .Append(world.Store.GetPakcageData())
        .Append(string.Join(',', world.Profile.GetUnusedRunes().Select(static rune => $"{rune.runeId} {rune.level}")))
        .Append(string.Join(',', world.Profile.GetHaveRoleId())));
}
