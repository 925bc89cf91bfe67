namespace Game.Tests;

public sealed class SoundTests
{
    [Fact]
    public void Closing_a_screen_restores_the_previous_music()
    {
        using var world = new TestWorld();
        var sounds = NewSoundManager();
        var (lobby, shop) = (Sounds.Clip("music/lobby"), Sounds.Clip("music/shop"));
        sounds.SetPlayBgAC(lobby);

        sounds.TemporaryBgAc(true);
        sounds.SetPlayBgAC(shop);
        Assert.Same(shop, sounds.bgAS.clip);
        sounds.TemporaryBgAc(false);
        Assert.Same(lobby, sounds.bgAS.clip);
        Assert.True(sounds.bgAS.IsPlaying);

        sounds.SetPlayBgAC(false);
        sounds.TemporaryBgAc(true);
        sounds.SetPlayBgAC(shop);
        sounds.TemporaryBgAc(false);
        Assert.False(sounds.bgAS.IsPlaying);
    }

    [Fact]
    public void Switched_off_music_continues_silently()
    {
        using var world = new TestWorld();
        var sounds = NewSoundManager();
        sounds.SetPlayBgAC(sounds.uiBg);
        var volume = sounds.bgAS.StereoVolume();
        world.Run(30);
        sounds.SetAllSoundStop();
        world.Run(30);

        Assert.Equal((0f, 0f), sounds.bgAS.StereoVolume());
        Assert.Equal(2, sounds.bgAS.Time, 1);
        sounds.SetAllSoundPlay();
        Assert.True(volume.Left > 0);
        Assert.Equal(volume, sounds.bgAS.StereoVolume());
    }

    [Fact]
    public void Closing_a_screen_resumes_the_music_of_the_one_below()
    {
        using var world = new TestWorld();
        var sounds = NewSoundManager();
        var (title, shop) = (AddScreen("music/title"), AddScreen("music/shop"));
        world.Run(2);
        Assert.Same(shop.music, sounds.bgAS.clip);
        shop.Object.Hide();
        Assert.Same(title.music, sounds.bgAS.clip);
        title.Object.Hide();
        Assert.Same(sounds.uiBg, sounds.bgAS.clip);

        static OwnMusic AddScreen(string music)
        {
            var screen = new SceneObject(music);
            screen.Hide();
            var ownMusic = screen.Add<OwnMusic>();
            ownMusic.music = Sounds.Clip(music)!;
            screen.Show();
            return ownMusic;
        }
    }

    [Fact]
    public void The_same_sound_effect_plays_only_once_at_a_time()
    {
        using var world = new TestWorld();
        var sounds = NewSoundManager();
        for (var i = 0; i < 5; i++) sounds.SetEffectAC(Sounds.Clip("coinAC"));
        sounds.SetEffectAC(sounds.click);
        Assert.Equal(2, Sounds.Voices.Count);
        world.Run(2);
        sounds.SetEffectAC(Sounds.Clip("coinAC"));
        Assert.Equal(3, Sounds.Voices.Count);
    }

    [Fact]
    public void At_most_three_death_cries_play_at_the_same_time()
    {
        using var world = new TestWorld();
        var sounds = NewSoundManager();
        var cry = Sounds.Clip("monster.0.death")!;
        for (var i = 0; i < 5; i++) sounds.PlayDeathCry(cry);
        Assert.Equal(3, Sounds.Voices.Select(voice => voice.Pitch).Distinct().Count());
        Assert.Equal(3, Sounds.Voices.Count);
        world.Run((int)(30 * cry.Length * 1.2f));
        sounds.PlayDeathCry(cry);
        Assert.Single(Sounds.Voices);
    }

    [Theory]
    [InlineData("", "click")]
    [InlineData("interface/error", "interface/error")]
    public void A_button_press_plays_a_single_sound(string sound, string expectedClip)
    {
        using var world = new TestWorld();
        NewSoundManager();
        var button = new SceneObject("button", isRect: true).Add<UButton>();
        button.onClick.Add(() => UButton.PlaySound(sound));
        button.OnPointerClick(new PointerData());
        Assert.Equal(Sounds.Clip(expectedClip)!.File, Assert.Single(Sounds.Voices).Clip.File);
    }

    private static SoundManager NewSoundManager()
    {
        ComponentType.Register(typeof(SoundManager).Assembly);
        return Engine.Content.Template("Objects/Sound")!.Copy().Get<SoundManager>()!;
    }
}
