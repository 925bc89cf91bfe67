namespace Game.Tests;

/// <summary>Every mail gives its contents exactly once.</summary>
public sealed class MailTests : IDisposable
{
    private const int Medal = 3;

    /// <summary>Two support mails, whose ids and texts contain the separators of the save format, and one of the ranking.</summary>
    private const string MailReply = """
        {"data":[
          {"data":["0_3_7"]},
          {"id":"a_1","title":"Sorry; we were down_today","content":"1;2_3","value":"{\"data\":[\"1_3_100\",\"\"]}"},
          {"id":2,"title":"Second","content":"","value":"{\"data\":[\"1_3_20\"]}"}
        ]}
        """;

    private readonly string folder = Directory.CreateTempSubdirectory("player").FullName;

    [Fact]
    public void A_mail_pays_once_even_if_it_is_received_again()
    {
        using (var world = StartGame())
        {
            world.Profile.GetMailInfo(MailReply);
            world.Profile.GetMailInfo(MailReply.Replace("{\"data\":[\"0_3_7\"]},", ""));
            world.World.Run();
        }
        using (var world = StartGame())
        {
            var medalsBefore = world.Store.GetItemCount(Medal);
            var mails = world.Profile.GetHaveEmailInfo(true);
            Assert.Equal([7, 100, 20], mails.Select(mail => Assert.Single(mail.listReward).num));
            Assert.Equal(("Sorry; we were down_today", "1;2_3"), (mails[1].title, mails[1].content));
            world.Profile.TakeMail(mails[0]);
            world.Profile.TakeMail(mails[2]);
            world.Profile.TakeMail(mails[2]);
            Assert.Equal(medalsBefore + 27, world.Store.GetItemCount(Medal));
            world.World.Run();
        }
        using (var world = StartGame())
        {
            var medalsBefore = world.Store.GetItemCount(Medal);
            var mails = world.Profile.GetHaveEmailInfo(true);
            Assert.Equal([1, 0, 1], mails.Select(mail => mail.isGet));
            foreach (var mail in mails) world.Profile.TakeMail(mail);
            Assert.Equal(medalsBefore + 100, world.Store.GetItemCount(Medal));
            foreach (var mail in mails) world.Profile.DeleteMail(mail);
            world.World.Run();
        }
        using (var world = StartGame())
        {
            world.Profile.GetMailInfo(MailReply.Replace("[\"0_3_7\"]", "[]"));
            Assert.Empty(world.Profile.GetHaveEmailInfo(false));
            Assert.Empty(world.Profile.newEmailReward);
        }
    }

    /// <summary>An unreadable mail is logged, and delivered after it has been corrected.</summary>
    [Theory]
    [InlineData("1_3_20", 1, 1)]
    [InlineData("{\"data\":[\"1_3\",\"1_3_-20\",\"1_999999_1\",[],null]}", 4, 1)]
    [InlineData("{}", 0, 0)]
    [InlineData("{\"data\":[]}", 0, 0)]
    public void A_mail_without_rewards_is_processed_and_an_unreadable_one_can_be_sent_again(string value, int errors, int mails)
    {
        using var world = StartGame();
        var mail = new System.Text.Json.Nodes.JsonObject { ["id"] = "7", ["title"] = "Thanks", ["value"] = value };
        world.Profile.GetMailInfo($$"""{"data":[{{mail}}]}""");
        Assert.Empty(world.Profile.newEmailReward);
        Assert.Equal(errors, world.World.Errors.Count);
        world.World.Errors.Clear();

        world.Profile.GetMailInfo("""{"data":[{"id":7,"title":"Thanks","value":{"data":["1_3_20"]}}]}""");
        Assert.Equal(Enumerable.Repeat(20, mails), world.Profile.newEmailReward.Select(mail => Assert.Single(mail.listReward).num));
    }

    [Fact]
    public void A_mail_needs_no_reward_and_an_invalid_one_is_logged()
    {
        using var world = StartGame();
        world.Profile.GetMailInfo("""{"data":[{"id":1,"title":"Hello","value":{"data":[""]}},5,{"id":2,"title":"Later","value":{"data":["1_3_20"]}}]}""");
        Assert.Equal([("Hello", 0), ("Later", 1)], world.Profile.newEmailReward.Select(mail => (mail.title, mail.listReward.Count)));
        Assert.Contains("not an object: 5", world.World.TakeError());
    }

    [Fact]
    public void Mails_received_at_the_same_time_keep_their_own_rewards()
    {
        using (var world = StartGame())
        {
            world.Profile.AddCustomEmail("a", "", [new RewardAttr(Medal, 5) { rewadrType = 1 }]);
            world.Profile.AddCustomEmail("b", "", [new RewardAttr(Medal, 50) { rewadrType = 1 }, new RewardAttr(2, 1) { rewadrType = 1 }]);
            world.World.Run();
        }
        using (var world = StartGame())
        {
            Assert.Equal([1, 2], world.Profile.GetHaveEmailInfo(true).Select(mail => mail.listReward.Count));
        }
    }

    [Fact]
    public void Story_letters_arrive_once_with_their_sender()
    {
        (int Passed, string[] Senders)[] visits =
            [(-1, ["灯湾市政厅"]), (-1, ["灯湾市政厅"]), (9, ["灯湾市政厅", "码头工会", "翠冠护林站"]), (9, ["灯湾市政厅", "码头工会", "翠冠护林站"])];
        foreach (var (passedLevel, senders) in visits)
        {
            using var world = StartGame();
            world.Profile.savePassChapterI = passedLevel;
            world.Profile.SendLetters();
            world.Profile.SendLetters();
            var letters = world.Profile.GetHaveEmailInfo(true);
            Assert.Equal(senders, letters.Select(letter => letter.sendName));
            Assert.StartsWith("您有六十米高，我们都看见了。\n", letters[0].content);
            Assert.Equal([(2, 2000), (19, 1)], letters[0].listReward.Select(reward => (reward.itemId, reward.num)));
            world.World.Run();
        }
    }

    [Fact]
    public void An_unreadable_mail_is_logged_and_the_others_are_shown()
    {
        using var world = new PlayerWorld(folder);
        UPlayerUtils.Save("Email", "x_0_1_0;1_0_1_0_a_b_c_d;9_0_1_0_short;9_0_1_0_客服_hello__7;");
        UPlayerUtils.Save("GetEmailReward", "a_0_1_0;b_0_1_0__Title__7;");
        world.Started().World.Run(40);
        Assert.Equal(["hello", "Title"], world.Profile.GetHaveEmailInfo(true).Select(mail => mail.title));
        Assert.Equal(3, world.World.Errors.Count);
        world.World.Errors.Clear();
    }

    [Fact]
    public void A_month_card_pays_every_day_of_its_month_once()
    {
        const int card = (int)ItemIdEnum.月卡;
        using (var world = StartGame("2025-12-10 18:00"))
        {
            world.Store.AddItemCount(card, 1);
            world.Profile.lastBuyMonthCardTime = world.Profile.lastGetMonthCardDiamondTime = world.Profile.GetCurSeverTime();
            world.World.Run();
        }
        // The day on which the game starts, the days paid at that start, and whether the mail is taken.
        (string Day, int Days, bool IsTaken)[] starts =
        [
            ("2025-12-10 23:00", 0, true), ("2025-12-11 01:00", 1, true), ("2025-12-11 23:00", 0, true), ("2025-12-30 12:00", 19, false),
            ("2026-01-02 12:00", 22, true), ("2025-12-31 12:00", 0, true), ("2026-01-02 20:00", 0, true), ("2026-01-20 12:00", 6, true),
            ("2026-01-21 12:00", 0, true),
        ];
        foreach (var (day, days, isTaken) in starts)
        {
            using var world = StartGame(day);
            var mails = world.Profile.GetHaveEmailInfo(true);
            Assert.Equal((day, 60 * days), (day, mails.Sum(mail => mail.listReward[0].num)));
            if (isTaken) mails.ForEach(mail => world.Profile.TakeMail(mail));
            world.World.Run();
        }
        using var lastWorld = StartGame("2026-01-22 12:00");
        Assert.Equal(0, lastWorld.Store.GetItemCount(card));
    }

    [Fact]
    public void Changing_the_clock_gives_no_additional_month_card_rewards()
    {
        using (var world = StartGame("2026-03-01 12:00"))
        {
            world.Store.AddItemCount((int)ItemIdEnum.月卡, 1);
            world.Profile.lastBuyMonthCardTime = world.Profile.lastGetMonthCardDiamondTime = world.Profile.GetCurSeverTime();
            world.World.Run();
        }
        // The third start leaves its mail, and the fourth takes it after the clock was set back.
        (string Start, string ClaimedAt, int Days)[] visits =
        [
            ("2026-03-02 23:50", "2026-03-03 00:10", 1), ("2026-03-03 18:00", "2026-03-03 18:10", 1), ("2026-03-04 18:00", "", 1),
            ("2026-03-02 12:00", "2026-03-02 12:10", 1), ("2026-03-04 19:00", "", 0), ("2026-03-05 12:00", "", 1),
            ("2000-01-01 12:00", "", 1), ("2026-03-06 12:00", "", 2),
        ];
        foreach (var (start, claimedAt, days) in visits)
        {
            using var world = StartGame(start);
            var mails = world.Profile.GetHaveEmailInfo(true);
            Assert.Equal((start, 60 * days), (start, mails.Sum(mail => mail.listReward[0].num)));
            if (claimedAt.Length == 0) continue;
            world.World.Clock.Now = DateTime.Parse(claimedAt);
            mails.ForEach(mail => world.Profile.TakeMail(mail));
            world.World.Run();
        }
    }

    [Fact]
    public void Unclaimed_month_card_mails_remain_after_the_card_expires()
    {
        const int card = (int)ItemIdEnum.月卡;
        using (var world = StartGame("2026-03-01 12:00")) BuyMonthCard(world);
        // The mails stay in the inbox until the month card has expired and the next one is bought.
        (string Day, int Days, int Cards)[] starts = [("2026-03-11 12:00", 10, 1), ("2026-05-01 12:00", 29, 0), ("2026-05-02 12:00", 29, 0)];
        foreach (var (day, days, cards) in starts)
        {
            using var world = StartGame(day);
            Assert.Equal((day, 60 * days), (day, Assert.Single(MonthCardMails(world)).listReward[0].num));
            Assert.Equal(cards, world.Store.GetItemCount(card));
            if (day.StartsWith("2026-05-02")) BuyMonthCard(world);
            world.World.Run();
        }
        using var lastWorld = StartGame("2026-05-04 12:00");
        Assert.Equal(60 * 31, Assert.Single(MonthCardMails(lastWorld)).listReward[0].num);

        static IEnumerable<EmailInfo> MonthCardMails(PlayerWorld world)
            => world.Profile.GetHaveEmailInfo(true).Where(mail => mail.type == EmailRewardType.月卡奖励);

        static void BuyMonthCard(PlayerWorld world)
        {
            world.Store.AddItemCount(card, 1);
            world.Profile.StartMonthCard();
            world.World.Run();
        }
    }

    [Theory]
    [InlineData("2026-03-01", "", "2026-03-05", 4)]
    [InlineData("", "2026-03-01", "2026-03-05", 4)]
    [InlineData("", "", "2026-03-05", 29)]
    // Bought while the clock was a year ahead, with one day already taken.
    [InlineData("2027-03-01", "2027-03-02", "2026-03-05", 0)]
    public void A_month_card_never_pays_for_more_than_a_month(string boughtOn, string lastPaidOn, string day, int days)
    {
        using (var world = new PlayerWorld(folder))
        {
            world.Store.AddItemCount((int)ItemIdEnum.月卡, 1);
            if (boughtOn != "") world.Profile.lastBuyMonthCardTime = DateTime.Parse(boughtOn);
            if (lastPaidOn != "") world.Profile.lastGetMonthCardDiamondTime = DateTime.Parse(lastPaidOn);
            world.World.Run();
        }
        using (var world = StartGame(day + " 12:00")) Assert.Equal(60 * days, MailedDiamonds(world));
        using var lastWorld = StartGame("2026-06-01 12:00");
        Assert.Equal(60 * (boughtOn.StartsWith("2027") ? 28 : 29), MailedDiamonds(lastWorld));

        static int MailedDiamonds(PlayerWorld world) => world.Profile.GetHaveEmailInfo(true).Sum(mail => mail.listReward[0].num);
    }

    [Fact]
    public void Each_ranking_pays_its_own_reward()
    {
        using (var world = StartGame())
        {
            world.Profile.GetMailInfo("""{"data":[{"data":["0_3_7"]},{"data":["0_3_70","0_1_5"]}]}""");
            world.World.Run();
        }
        using var nextWorld = StartGame();
        Assert.Equal(["3x7", "3x70 1x5"], nextWorld.Profile.GetHaveEmailInfo(true)
            .Select(mail => string.Join(' ', mail.listReward.Select(reward => $"{reward.itemId}x{reward.num}"))));
    }

    [Fact]
    public void The_ticket_pass_pays_once_a_day_until_it_expires()
    {
        using (var world = StartGame("2026-03-01 12:00")) world.Profile.StartMonthCard();
        foreach (var (day, tickets) in new[] { ("2026-03-01 20:00", 0), ("2026-03-02 09:00", 1), ("2026-03-02 21:00", 0), ("2026-04-15 12:00", 28) })
        {
            using var world = StartGame(day);
            var mails = world.Profile.GetHaveEmailInfo(true);
            Assert.Equal((day, tickets), (day, mails.Sum(mail => mail.listReward[0].num)));
            mails.ForEach(mail => world.Profile.TakeMail(mail));
        }
        using var lastWorld = StartGame("2026-04-16 12:00");
        Assert.Equal(0, lastWorld.Profile.TicketIdle);
        Assert.Empty(lastWorld.Profile.GetHaveEmailInfo(true));
    }

    [Fact]
    public void A_mail_can_take_all_medals_and_reset_the_ranked_score()
    {
        using var world = StartGame();
        world.Store.AddItemCount(Medal, 40);
        world.Profile.GetMailInfo("""{"data":[{"id":1,"title":"t","content":"c","value":"{\"data\":[\"0_3_1\",\"1_1_100\",\"0_6_0\"]}"}]}""");
        Assert.Equal((0, 1000), (world.Store.GetItemCount(Medal), world.Store.GetItemCount((int)ItemIdEnum.PVP得分)));
        Assert.Equal(100, Assert.Single(world.Profile.newEmailReward[0].listReward).num);
    }

    [Fact]
    public void Checking_the_season_repeatedly_pays_its_reward_once()
    {
        using var world = StartGame();
        var profile = world.Profile;
        profile.pvpHelper.CurDivision = Division.白银;
        Assert.Equal([200, 400], profile.GetSegmentReward().Select(reward => reward.num));

        var screens = new FakeScreens();
        CommonMgr.mInstance.SetUIInterface(screens);
        screens.SeasonRewards[Division.黄金] = [new RewardAttr(1, 9)];
        for (var check = 0; check < 2; check++) Assert.Equal(9, Assert.Single(profile.GetSegmentReward()).num);
        Assert.Single(screens.SeasonRewards);

        profile.pvpHelper.CurDivision = Division.王者;
        Assert.Empty(profile.GetSegmentReward());
    }

    public void Dispose() => Directory.Delete(folder, true);

    private PlayerWorld StartGame(string time = "2026-03-14 12:00")
    {
        var world = new PlayerWorld(folder);
        world.World.Clock.Now = DateTime.Parse(time);
        world.Started();
        // The inbox is filled one second after the start.
        world.World.Run(40);
        return world;
    }
}
