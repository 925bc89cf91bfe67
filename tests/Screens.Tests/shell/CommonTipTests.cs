namespace Game.Tests;

public sealed class CommonTipTests
{
    [Fact]
    public void A_message_takes_one_answer_and_can_be_followed_by_another()
    {
        using var world = new ScreensWorld();
        var answers = new List<bool>();
        CommonTipPanel.Show("网络断开了", "重试", isYes =>
        {
            answers.Add(isYes);
            CommonTipPanel.Show("还是没有网络", "好", answers.Add);
        });
        var first = CommonTipPanel.Instance!;
        Assert.Equal(("网络断开了", "重试"), (first.tipText.text, first.btnText.text));

        first.OnConfirmBtn();
        world.Run(2);
        Assert.Equal("还是没有网络", CommonTipPanel.Instance!.tipText.text);
        CommonTipPanel.Instance.OnClose();
        world.Run(2);

        Assert.Equal([true, false], answers);
        Assert.False(world.IsOpen("CommonTipPanel"));
    }
}
