namespace Game.Tests;

public sealed class MailRoomTests
{
    private static EmailPanel Room => EmailPanel.Instance!;
    private static UDataSupport Store => UDataSupport.Instance;

    [Fact]
    public void Claim_all_shows_all_rewards_in_one_summary()
    {
        using var world = new ScreensWorld();
        AddMails(world, Mail(EmailRewardType.更新奖励, 2, 100), Mail(EmailRewardType.更新奖励, 2, 100), Mail(EmailRewardType.月卡奖励, 1, 50),
            Mail(EmailRewardType.更新奖励, 1, 7), Mail(EmailRewardType.人工奖励, 1, 10), Mail(EmailRewardType.人工奖励, 1, 10),
            new EmailInfo { type = EmailRewardType.自定义奖励, isHave = 1, title = "hello" });
        var (gold, diamonds) = (Store.CoinCount, Store.DiamondCount);
        EmailPanel.Show();
        Assert.Equal("邮件数量：7", Room.txt_num.text);

        Room.OnclickOnekeyGet();
        Room.OnclickOnekeyGet();

        Assert.Equal([(2, 200), (1, 57), (1, 10), (1, 10)], GetNewPanel.Instance!.rewardAttrsLst.Select(reward => (reward.itemId, reward.num)));
        Assert.Equal(gold + 200, Store.CoinCount);
        Assert.Equal(diamonds + 77, Store.DiamondCount);
        Assert.Equal("没有可领取的奖励!", world.Tips[^1]);

        // The month card's mail was removed with its reward, and a letter without attachments stays until it is read.
        Assert.Equal(6, Room.listItem.Count);
        Room.listItem.Find(static row => row.curInfo.isGet == 1)!.OnclickShowDetail();
        Room.OnclickOneKeyDelect();
        Assert.Equal("hello", Assert.Single(Room.listItem).curInfo.title);
        Assert.False(Room.curContent.Object.ActiveSelf);
    }

    [Fact]
    public void A_mail_pays_once_from_the_list_or_from_its_page()
    {
        using var world = new ScreensWorld();
        AddMails(world, Mail(EmailRewardType.自定义奖励, 2, 100), Mail(EmailRewardType.自定义奖励, 2, 30), Mail(EmailRewardType.月卡奖励, 2, 5));
        var gold = Store.CoinCount;
        EmailPanel.Show();
        var row = Room.listItem[1];
        row.OnclickShowDetail();
        row.OnclickGet();
        row.OnclickGet();
        Room.curContent.OnclickGet();
        Assert.Equal(gold + 30, Store.CoinCount);
        Assert.Equal("你已领取过该奖励了!", world.Tips[^1]);

        Room.curContent.OnclickDelect();
        Room.OnClose();
        Assert.Equal((true, false), (Room.curContent.Object.ActiveInTree, Room.curContent.Tips.ActiveInTree));

        Room.curContent.OnclickDelect();
        Room.curContent.OnclickSure();
        Assert.False(Room.curContent.Object.ActiveSelf);
        Assert.Equal([100, 5], Room.listItem.Select(row => row.curInfo.listReward[0].num));

        Room.listItem[1].OnclickShowDetail();
        Room.curContent.OnclickGet();
        Assert.Equal(gold + 35, Store.CoinCount);
        Assert.Single(Room.listItem);
        Assert.False(Room.curContent.Object.ActiveSelf);
    }

    [Fact]
    public void Back_returns_to_the_screen_that_opened_the_mail()
    {
        using var world = new ScreensWorld();
        MainPanel.Instance!.OnClickToEmail();
        Room.OnClose();
        Assert.True(world.IsOpen("MainPanel") && !world.IsOpen("SelectRolePanel"));

        MainPanel.Instance.OnClickToStartGame();
        SelectRolePanel.Show();
        SelectRolePanel.Instance!.OnClickToEmail();
        Assert.False(world.IsOpen("SelectRolePanel"));
        Room.OnClose();
        Assert.True(world.IsOpen("SelectRolePanel") && !world.IsOpen("EmailPanel"));

        SelectRolePanel.Instance.OnClose();
        MainPanel.Instance.OnClickToEmail();
        Room.OnClose();
        Assert.True(world.IsOpen("MainPanel") && !world.IsOpen("SelectRolePanel"));
    }

    private static void AddMails(ScreensWorld world, params EmailInfo[] mails)
    {
        // The inbox is loaded shortly after the start.
        world.Run(40);
        world.Profile.listInfo.AddRange(mails);
    }

    private static EmailInfo Mail(EmailRewardType type, int item, int count)
        => new() { type = type, isHave = 1, ID = $"{type}{item}{count}", listReward = [new RewardAttr(item, count)] };
}
