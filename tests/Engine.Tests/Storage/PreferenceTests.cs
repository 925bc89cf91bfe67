using System.Globalization;

namespace Engine.Tests;

public sealed class PreferenceTests : IDisposable
{
    private static readonly string[] Keys = ["a", "b", "c", "d", "e", "f"];

    private readonly string folder = Directory.CreateTempSubdirectory("preferences").FullName;

    public void Dispose()
    {
        World.Reset();
        Directory.Delete(folder, true);
    }

    [Fact]
    public void A_killed_process_leaves_the_last_complete_frame()
    {
        for (var round = 0; round < 12; round++)
        {
            var reportedFrame = KilledWriter.RunAndKill(folder, 7 * round);

            using var world = new TestWorld(data: folder);
            var values = Enumerable.Range(0, KilledWriter.KeyCount).Select(i => Preferences.Get("key" + i)).Distinct();
            // The kill may have happened between saving a frame and reporting it.
            Assert.InRange(int.Parse(Assert.Single(values)!, CultureInfo.InvariantCulture), reportedFrame, reportedFrame + 1);
        }
    }

    [Fact]
    public void Saved_and_deleted_values_persist_until_the_next_start()
    {
        using (var world = new TestWorld(data: folder))
        {
            Preferences.Set("name", "卢玛隆 \ud800 \"x\"\n");
            Preferences.Set("gone", "1");
            Preferences.Set("empty", "");
            world.Run();
            Preferences.Delete("gone");
            Preferences.Flush();
        }
        using (new TestWorld(data: folder))
        {
            Assert.Equal("卢玛隆 \ud800 \"x\"\n", Preferences.Get("name"));
            Assert.Equal("", Preferences.Get("empty"));
            Assert.False(Preferences.Has("gone"));
        }
    }

    /// <summary>The damage hits the very beginning, one of the first values, or the last frame. A single flipped bit can be repaired.</summary>
    [Theory]
    [InlineData(0, 0x10, "second")]
    [InlineData(-70, 0xFF, "second")]
    [InlineData(-8, 0xFF, "first")]
    [InlineData(-8, 0x10, "second")]
    public void A_damaged_file_is_set_aside_and_its_intact_values_are_kept(int damagedIndex, byte flippedBits, string expected)
    {
        using (new TestWorld(data: folder))
        {
            Preferences.Set("value", "before");
            Preferences.Set("kept", "1");
        }
        using (var world = new TestWorld(data: folder))
        {
            Preferences.Set("value", "first");
            world.Run();
            Preferences.Set("value", "second");
        }
        var file = Directory.GetFiles(folder).Max()!;
        var bytes = File.ReadAllBytes(file);
        bytes[damagedIndex < 0 ? bytes.Length + damagedIndex : damagedIndex] ^= flippedBits;
        File.WriteAllBytes(file, bytes);

        using (var world = new TestWorld(data: folder))
        {
            Assert.Equal(expected, Preferences.Get("value"));
            Assert.Equal("1", Preferences.Get("kept"));
            Preferences.Set("other", "x");
        }

        Assert.Equal(bytes, File.ReadAllBytes(file + ".damaged"));
        using (new TestWorld(data: folder)) Assert.Equal((expected, "x"), (Preferences.Get("value"), Preferences.Get("other")));
    }

    [Fact]
    public void Two_files_damaged_at_the_same_position_complete_each_other()
    {
        var (older, newer) = WriteRuns("1", "1");
        foreach (var path in (string[])[older, newer])
        {
            var bytes = File.ReadAllBytes(path);
            bytes.AsSpan(0, bytes.Length / 3).Clear();
            File.WriteAllBytes(path, bytes);
        }

        using var world = new TestWorld(data: folder);
        Assert.All(Keys, key => Assert.Equal("1", Preferences.Get(key)));
    }

    /// <summary>A kill cuts off the end of the file; after a power cut there can be zeros instead.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_file_that_ends_anywhere_shows_no_half_frame(bool hasZeros)
    {
        var (older, newer) = WriteRuns("1", "2");
        var (olderBytes, newerBytes) = (File.ReadAllBytes(older), File.ReadAllBytes(newer));
        for (var length = 0; length <= newerBytes.Length; length += 2)
        {
            foreach (var path in Directory.GetFiles(folder)) File.Delete(path);
            File.WriteAllBytes(older, olderBytes);
            File.WriteAllBytes(newer, [.. newerBytes[..length], .. new byte[hasZeros ? newerBytes.Length - length : 0]]);

            using var world = new TestWorld(data: folder);
            Assert.NotNull(Assert.Single(Keys.Select(Preferences.Get).Distinct()));
        }
    }

    /// <summary>Older versions wrote all first values in one record. The flipped bit is one of theirs.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0x10)]
    public void A_file_of_an_older_version_opens_even_with_a_flipped_bit(byte flippedBit)
    {
        var bytes = Convert.FromBase64String(
            "UFJ2MS4AAAAtiCzpBAAAAG4AYQBtAGUABAAAAFYAbwBsAHQABAAAAGcAbwBsAGQAAwAAADEAMgAwAFBSdjEUAAAAJ30MrAQAAABnAG8AbABkAAIAAAA5ADUA");
        bytes[30] ^= flippedBit;
        File.WriteAllBytes(Path.Combine(folder, "preferences-000001"), bytes);

        using var world = new TestWorld(data: folder);
        Assert.Equal(("Volt", "95"), (Preferences.Get("name"), Preferences.Get("gold")));
    }

    [Theory]
    [InlineData("all zeros")]
    [InlineData("can't be opened")]
    public void An_unreadable_newest_file_does_not_hide_older_ones(string damage)
    {
        using (new TestWorld(data: folder)) Preferences.Set("value", "old");
        var newest = Path.Combine(folder, "preferences-000900");
        File.WriteAllBytes(newest, new byte[300]);
        using var lockedFile = damage == "all zeros" ? null : new FileStream(newest, FileMode.Open, FileAccess.ReadWrite, FileShare.None);

        using var world = new TestWorld(data: folder);
        Assert.Equal("old", Preferences.Get("value"));
        // The damaged file is kept, in case it can be recovered.
        Assert.True(File.Exists(newest + ".damaged"));
        world.Errors.Clear();
    }

    [Fact]
    public void Failing_and_working_writes_are_each_reported_once()
    {
        var reports = new List<bool>();
        using (var world = new TestWorld(data: folder))
        {
            Preferences.CanSaveChanged += reports.Add;
            // No file can be created, whatever its number.
            Directory.Delete(folder, true);
            File.WriteAllText(folder, "");
            for (var i = 0; i < 3; i++)
            {
                Preferences.Set("value", i.ToString(CultureInfo.InvariantCulture));
                Preferences.Flush();
            }
            Assert.Equal([false], reports);
            File.Delete(folder);
            Directory.CreateDirectory(folder);
            Preferences.Flush();
            Assert.Equal([false, true], reports);
            world.Errors.Clear();
        }
        using (new TestWorld(data: folder)) Assert.Equal("2", Preferences.Get("value"));
    }

    [Fact]
    public void A_data_folder_can_be_held_by_only_one_process()
    {
        using (Folders.TryLock(folder)) Assert.Null(Folders.TryLock(folder));
        using var hold = Folders.TryLock(folder);
        Assert.NotNull(hold);
    }

    [Fact]
    public void A_folder_that_cannot_be_created_counts_as_free()
    {
        var file = Path.Combine(folder, "file");
        File.WriteAllText(file, "");
        Assert.NotNull(Folders.TryLock(file));
    }

    /// <summary>In the first frame of each of the two runs, all keys get the same value.</summary>
    private (string Older, string Newer) WriteRuns(params string[] values)
    {
        foreach (var value in values)
        {
            using var world = new TestWorld(data: folder);
            foreach (var key in Keys) Preferences.Set(key, value);
            Preferences.Set("run", $"{Directory.GetFiles(folder).Length}");
        }
        var files = Directory.GetFiles(folder).Order().ToArray();
        return (files[0], files[1]);
    }
}
