namespace Game;

/// <summary>The month card and the ticket pass: for thirty days a mail every day. Days without a visit are paid together.</summary>
public sealed partial class DataManager
{
    private const int PassDays = 30;

    /// <summary>The day up to which the mail in the inbox pays, by kind.</summary>
    private readonly Dictionary<EmailRewardType, DateTime> passesPaidUntil = [];

    /// <summary>Not 0 while the ticket pass runs.</summary>
    public int TicketIdle { get => Kept(); set => Keep(value); }

    /// <summary>For whoever sells the ticket pass. Its first mail comes the next day.</summary>
    public void StartTicketPass()
    {
        TicketIdle = 1;
        lastBuyTicketTime = lastGetTicketTime = GetCurSeverTime();
    }

    /// <summary>Diamonds for every day missed, anything else once.</summary>
    public void AddMonthCardReward() => AddPassMail(
        EmailRewardType.月卡奖励, lastBuyMonthCardTime, lastGetMonthCardDiamondTime, reward => reward.itemId == (int)ItemIdEnum.钻石);

    public void AddTicketReward() => AddPassMail(EmailRewardType.抽卡券礼包奖励, lastBuyTicketTime, lastGetTicketTime, _ => true);

    private void PayPasses()
    {
        const int monthCard = (int)ItemIdEnum.月卡;
        var cards = UDataSupport.Instance.GetItemCount(monthCard);
        if (cards > 0) AddMonthCardReward();
        else MarkTemplates(EmailRewardType.月卡奖励, 0);
        if (cards > 0 && IsOver(lastBuyMonthCardTime)) UDataSupport.Instance.UseItemCount(monthCard, cards);

        if (TicketIdle != 0) AddTicketReward();
        else MarkTemplates(EmailRewardType.抽卡券礼包奖励, 0);
        if (TicketIdle != 0 && IsOver(lastBuyTicketTime)) TicketIdle = 0;
    }

    private void AddPassMail(EmailRewardType kind, DateTime bought, DateTime lastPaid, Predicate<RewardAttr> isDaily)
    {
        var now = GetCurSeverTime();
        var isDue = now.Date > lastPaid.Date;
        MarkTemplates(kind, isDue ? 1 : 0);
        // A mail that lies there while none is due, since the clock was set back, pays for the next day.
        passesPaidUntil[kind] = isDue ? now : lastPaid.AddDays(1);
        if (!isDue) return;
        var lastDay = bought.AddDays(PassDays - 1);
        var days = ((now.Date > lastDay ? lastDay : now).Date - lastPaid.Date).Days;
        foreach (var template in listInfo.Where(mail => mail.type == kind))
        {
            foreach (var reward in template.listReward.Where(reward => days > 1 && isDaily(reward))) reward.num *= days;
            // An untaken mail goes on growing; there is never a second one.
            var saved = UPlayerUtils.GetString(InboxKey, "");
            var record = $"{(int)kind}_0_1_0";
            if (saved.Split(';').Any(mail => mail.StartsWith(record, StringComparison.Ordinal))) continue;
            UPlayerUtils.Save(InboxKey, $"{saved};{record}");
        }
    }

    /// <summary>Not the present moment: it may be past midnight, and the new day has yet to be paid.</summary>
    private DateTime PaidUntil(EmailRewardType kind, DateTime before)
        => passesPaidUntil.TryGetValue(kind, out var until) && until > before ? until : before;

    private void MarkTemplates(EmailRewardType kind, int isHave)
    {
        foreach (var mail in listInfo.Where(mail => mail.type == kind)) (mail.isDelect, mail.isHave, mail.isGet) = (0, isHave, 0);
    }

    private bool IsOver(DateTime bought) => (GetCurSeverTime() - bought.Date).TotalDays >= PassDays;
}
