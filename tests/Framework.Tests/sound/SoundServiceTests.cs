using System.Numerics;

namespace Game.Tests;

public sealed class SoundServiceTests : IDisposable
{
    /// <summary>The sound lasts a quarter of a second, which is eight steps.</summary>
    private const int SoundSteps = 8;

    private readonly ContentFolder folder = new(
        ("CFG/UDataSoundGroup.json", """
            [{"id":1,"name":"fight","count":2,"path":"fight/","info":""},{"id":2,"name":"broken","count":-1,"path":"","info":""}]
            """),
        ("CFG/UDataSoundProp.json", $"""
            [{Row("lost", "nowhere", 1)},{Row("low", "fight", 1)},{Row("low", "fight", 9)},{Row("high", "fight", 5)},
            {Row("loop", "fight", 1, true)}]
            """));
    private readonly TestWorld world;

    public SoundServiceTests()
    {
        var sound = Path.Combine(Folders.FindContent(), "Sounds", "interface", "countdown.ogg");
        Directory.CreateDirectory(Path.Combine(folder.Path, "Sounds", "fight"));
        File.Copy(sound, Path.Combine(folder.Path, "Sounds", "fight", "hit.ogg"));
        world = new TestWorld(folder.Path);
        USoundManager.LoadScene("town");
        // An invalid group, a sound without a group and a duplicate name are logged, and the other sounds are loaded.
        Assert.Equal(3, world.Errors.Count);
        world.Errors.Clear();
        USoundManager.LoadConfig();
    }

    public void Dispose()
    {
        world.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void A_full_sound_group_replaces_less_important_sounds_but_no_loops()
    {
        USoundManager.Play("loop");
        USoundManager.Play("low");
        Assert.Equal(["loop", "low"], USoundManager.GetPropNames("fight"));
        USoundManager.Play("high");
        USoundManager.Play("low");
        Assert.Equal(["loop", "high"], USoundManager.GetPropNames("fight"));

        world.Run(SoundSteps + 2);
        Assert.Equal(["loop"], USoundManager.GetPropNames("fight"));
    }

    [Fact]
    public void The_sounds_of_a_scene_are_preloaded()
    {
        File.Delete(Path.Combine(folder.Path, "Sounds", "fight", "hit.ogg"));
        USoundManager.Play("low");
        Assert.True(USoundManager.IsPlaying("low"));
        world.Errors.Clear();
    }

    [Fact]
    public void The_end_of_a_sound_is_reported_once()
    {
        var endCount = 0;
        USoundManager.PauseAll("fight");
        USoundManager.Play("low", () => endCount++);
        Assert.False(USoundManager.IsPlaying("low"));
        USoundManager.ResumeAll();

        USoundManager.Play("low", () => endCount++);
        USoundManager.Play("low", () => endCount++);
        USoundManager.Play("high");
        Assert.False(USoundManager.IsPlaying("high"));
        world.Run(SoundSteps + 2);
        Assert.Equal(2, endCount);
    }

    [Fact]
    public void A_sound_fade_continues_at_time_scale_0()
    {
        Time.Scale = 0;
        var isOver = false;
        USoundManager.Play("loop");
        USoundManager.SetVolume("", 0.5f);
        var source = USoundManager.GetAudioSource("loop")!;
        Assert.Equal(0.5f, source.volume);
        USoundManager.FadeOut("loop", 1, () => isOver = true);
        world.Run(15);
        Assert.InRange(source.volume, 0.2f, 0.3f);
        world.Run(17);
        Assert.True(isOver);
        Assert.False(USoundManager.IsPlaying("loop"));
    }

    [Theory]
    [InlineData(0.05f, 0, 0, false)]
    [InlineData(0.2f, 0, 0, true)]
    [InlineData(-10, -3, -20, true)]
    public void A_sound_is_spatial_unless_its_position_is_the_origin(float x, float y, float z, bool isSpatial)
    {
        USoundManager.Play("loop", new Vector3(x, y, z));
        var source = USoundManager.GetAudioSource("loop")!;
        var position = isSpatial ? new Vector3(x, y, z) : Vector3.Zero;
        Assert.Equal((isSpatial ? 1 : 0, position), (source.spatialBlend, source.Transform.Position));
    }

    private static string Row(string name, string group, int priority, bool loop = false) => $$"""
        {"id":{{priority}},"name":"{{name}}","group":"{{group}}","scene":"town","sndName":"hit","loop":{{(loop ? 1 : 0)}},"preload":1,
        "priority":{{priority}},"volume":1,"minDistance":1,"maxDistance":20}
        """;
}
