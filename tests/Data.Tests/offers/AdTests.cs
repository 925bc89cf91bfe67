namespace Game.Tests;

public sealed class AdTests
{
    [Theory]
    [InlineData("OnSuccess", "1", true, false)]
    [InlineData("OnSkip", "1", false, true)]
    [InlineData("OnCD", "1_30", false, true)]
    // The answer to a picture advert, not to a video.
    [InlineData("OnSuccess", "0", false, false)]
    public void Only_a_completed_video_counts_and_the_sound_is_always_restored(string answer, string parameter, bool isWatched, bool showsTip)
    {
        using var world = new PlayerWorld();
        Platform.Current = new Platform { Kind = PlatformKind.Android };
        foreach (var root in (string[])["_NormalRoot", "_PopupRoot", "Canvas"]) _ = new SceneObject(root, isRect: true);
        var tips = new List<string>();
        world.Add<UPanelManager>().ShowTipEvent += tips.Add;
        var sounds = Content.Template("Objects/Sound")!.Copy().Get<SoundManager>()!;
        var ads = new RecordingClass(JavaClass.AdApi);
        var (rewardCount, isRevived) = (0, false);

        world.Profile.ShowAdAndVideo(-2, () => rewardCount++);
        Assert.False(sounds.beAllSoundPlay);
        SendAnswer();
        Assert.True(sounds.beAllSoundPlay);
        world.Profile.ShowAdAndVideoRevive(-1, isCompleted => isRevived = isCompleted);
        SendAnswer();

        Assert.Equal((isWatched ? 1 : 0, isWatched), (rewardCount, isRevived));
        Assert.Equal(showsTip ? 2 : 0, tips.Count);

        void SendAnswer() => Engine.World.Find(ads.Calls[^1].Split(", ")[1].TrimEnd(')'))!.Send(answer, parameter, required: true);
    }

    [Fact]
    public void The_desktop_version_gives_video_rewards_without_videos_except_revivals()
    {
        using var world = new PlayerWorld();
        var (rewardCount, isRevived) = (0, true);
        world.Profile.ShowAdAndVideo(-2, () => rewardCount++);
        world.Profile.ShowAdAndVideoRevive(-1, isCompleted => isRevived = isCompleted);
        Assert.Equal((1, false), (rewardCount, isRevived));
    }
}
