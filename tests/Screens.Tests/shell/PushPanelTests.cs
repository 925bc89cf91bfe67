namespace Game.Tests;

public sealed class PushPanelTests
{
    [Fact]
    public void A_question_takes_one_answer_however_often_the_button_is_pressed()
    {
        using var world = new ScreensWorld();
        var (confirmCount, cancelCount) = (0, 0);
        ShowQuestion("买吗？", () => confirmCount++, () => cancelCount++);
        var question = PushPanel.Instance!.normalTips;

        question.OnClickToConfirm();
        world.Run();
        question.OnClickToConfirm();
        question.OnClickToCancel();
        world.Run(30);

        Assert.Equal((1, 0), (confirmCount, cancelCount));
        Assert.False(world.IsOpen("PushPanel"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_question_opened_by_an_answer_stays_open(bool confirms)
    {
        using var world = new ScreensWorld();
        void ShowSecondQuestion() => ShowQuestion("真的吗？", null, null);
        ShowQuestion("买吗？", ShowSecondQuestion, ShowSecondQuestion);

        if (confirms) PushPanel.Instance!.normalTips.OnClickToConfirm();
        else PushPanel.Instance!.normalTips.OnClickToCancel();
        world.Run(30);

        Assert.True(world.IsOpen("PushPanel"));
        Assert.Equal("真的吗？", PushPanel.Instance!.normalTips.txt_message.text);
        PushPanel.Instance.OnClose();
        world.Run(30);
        Assert.False(world.IsOpen("PushPanel"));
    }

    [Fact]
    public void A_question_that_stays_open_can_be_answered_repeatedly()
    {
        using var world = new ScreensWorld();
        var purchaseCount = 0;
        PushPanel.Show(PushPanel.Question, PanelName.无, "买吗？", () => purchaseCount++, "购买", true);
        Assert.Equal("购买", PushPanel.Instance!.confirmText.text);

        PushPanel.Instance.normalTips.OnClickToConfirm();
        PushPanel.Instance.normalTips.OnClickToConfirm();
        world.Run(30);
        Assert.Equal(2, purchaseCount);
        Assert.True(world.IsOpen("PushPanel"));

        ShowQuestion("走吗？", null, null);
        Assert.Equal("确定", PushPanel.Instance!.confirmText.text);
        PushPanel.Instance.normalTips.OnClickToConfirm();
        world.Run(30);
        Assert.Equal(2, purchaseCount);
        Assert.False(world.IsOpen("PushPanel"));
    }

    [Fact]
    public void Videos_are_limited_per_day()
    {
        using var world = new ScreensWorld();
        var speedUpCount = 0;
        world.Profile.CheckTime();
        world.Profile.curWatchVideo_accelarateExpedition = world.Profile.watchVideo_accelarateExpedition - 1;
        void ShowOffer()
            => PushPanel.Show(PushPanel.VideoQuestion, PanelName.无, "加速吗？", null, null, VideoWatchPos.TipsAccelarateVideo, () => speedUpCount++);

        ShowOffer();
        PushPanel.Instance!.normalTipsWithVideo.OnClickToWatchVideo();
        ShowOffer();
        PushPanel.Instance!.normalTipsWithVideo.OnClickToWatchVideo();

        Assert.Equal(1, speedUpCount);
        Assert.Equal("今日看视频已达上限，明日再来！", Assert.Single(world.Tips));
        Assert.True(world.IsOpen("PushPanel"));
    }

    private static void ShowQuestion(string question, Action? onConfirm, Action? onCancel)
        => PushPanel.Show(PushPanel.Question, PanelName.无, question, onConfirm, onCancel, VideoWatchPos.TipsAccelarateVideo, null);
}
