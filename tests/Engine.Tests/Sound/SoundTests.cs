using System.Numerics;

namespace Engine.Tests;

public sealed class SoundTests
{
    private static SoundClip NewClip(float seconds) => new(seconds) { Name = "clip", File = "" };

    private static SoundSource AddSource(SoundClip? clip = null, bool loop = false)
    {
        var obj = new SceneObject("Source");
        obj.Hide();
        var source = obj.Add<SoundSource>();
        source.clip = clip;
        source.loop = loop;
        obj.Show();
        return source;
    }

    [Fact]
    public void A_sound_also_plays_at_time_scale_0()
    {
        using var world = new TestWorld();
        Time.Scale = 0;
        var single = AddSource(NewClip(0.5f));
        var loop = AddSource(NewClip(0.5f), loop: true);

        world.Run(14);
        Assert.True(single.IsPlaying);
        world.Run(2);
        Assert.False(single.IsPlaying);
        Assert.True(loop.IsPlaying);
        Assert.Equal(1 / 30f, loop.Time, 0.001);
        Assert.Same(loop, Assert.Single(Sounds.Voices).Source);
    }

    [Fact]
    public void Pausing_keeps_the_position_and_stopping_or_hiding_ends_all_sounds_of_a_source()
    {
        using var world = new TestWorld();
        var source = AddSource(NewClip(2));
        source.Time = 1;
        source.PlayOnce(NewClip(1));
        source.Pause();
        world.Run(30);
        Assert.Equal(1, source.Time);
        Assert.False(source.IsPlaying);

        source.Resume();
        Assert.Equal(2, Sounds.Voices.Count);
        source.Stop();
        Assert.Empty(Sounds.Voices);

        source.Play();
        source.Object.Hide();
        Assert.Empty(Sounds.Voices);
    }

    [Fact]
    public void A_spatial_sound_fades_with_distance_and_is_panned()
    {
        using var world = new TestWorld();
        var listener = new SceneObject("Ears").Add<SoundListener>();
        var source = AddSource(NewClip(2));
        source.spatialBlend = 1;
        source.minDistance = 1;
        source.maxDistance = 11;

        source.Transform.Position = new Vector3(6, 0, 0);
        var (left, right) = source.StereoVolume();
        Assert.True(right > left);
        Assert.Equal(0.5f, right, 0.001);

        listener.Transform.Position = new Vector3(30, 0, 0);
        Assert.Equal((0f, 0f), source.StereoVolume());
    }

    [Fact]
    public void Sounds_are_found_by_name_and_their_recordings_alternate()
    {
        using var world = new TestWorld(Folders.FindContent());

        var music = Sounds.Clip("UiSound/lobby")!;
        Assert.InRange(music.Length, 20, 200);

        var hitClip = Sounds.Clip("hit.flesh.heavy")!;
        var source = AddSource();
        source.PlayOnce(hitClip);
        source.PlayOnce(hitClip);
        Assert.NotSame(Sounds.Voices[0].Clip, Sounds.Voices[1].Clip);

        Assert.Null(Sounds.Clip("fight/nothing"));
        Assert.Null(Sounds.Clip("fight/nothing"));
        Assert.Contains("fight/nothing", world.TakeError());
    }
}
