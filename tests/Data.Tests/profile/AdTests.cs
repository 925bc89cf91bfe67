namespace Game.Tests;

public sealed class AdTests
{
    [Theory]
    [InlineData("OnSuccess", "1", true, false)]
    [InlineData("OnSkip", "1", false, true)]
    [InlineData("OnCD", "1_30", false, true)]
    // The answer to a picture advert, not to a video.
    [InlineData("OnSuccess", "0", false, false)]
    public void Only_a_completed_video_counts_and_the_sound_is_always_restored(string answer, string kind, bool isWatched, bool isTold)
    {
        using var world = new PlayerWorld();
        Platform.Current = new Platform { Kind = PlatformKind.Android };
        foreach (var root in (string[])["_NormalRoot", "_PopupRoot", "Canvas"]) _ = new SceneObject(root, isRect: true);
        var tips = new List<string>();
        world.With<UPanelManager>().ShowTipEvent += tips.Add;
        var sounds = Content.Template("Objects/Sound")!.Copy().Get<SoundManager>()!;
        var ads = new RecordingClass(JavaClass.AdApi);
        var (benefits, revived) = (0, false);

        world.Profile.ShowAdAndVideo(-2, () => benefits++);
        Assert.False(sounds.beAllSoundPlay);
        Answer();
        Assert.True(sounds.beAllSoundPlay);
        world.Profile.ShowAdAndVideoRevive(-1, watched => revived = watched);
        Answer();

        Assert.Equal((isWatched ? 1 : 0, isWatched), (benefits, revived));
        Assert.Equal(isTold ? 2 : 0, tips.Count);

        void Answer() => Engine.World.Find(ads.Calls[^1].Split(", ")[1].TrimEnd(')'))!.Send(answer, kind, required: true);
    }

    [Fact]
    public void The_desktop_version_gives_video_rewards_without_videos_except_revivals()
    {
        using var world = new PlayerWorld();
        var (benefits, revived) = (0, true);
        world.Profile.ShowAdAndVideo(-2, () => benefits++);
        world.Profile.ShowAdAndVideoRevive(-1, watched => revived = watched);
        Assert.Equal((1, false), (benefits, revived));
    }
}
