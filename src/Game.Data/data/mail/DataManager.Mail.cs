using System.Text.Json.Nodes;

namespace Game.Data;

/// <summary>The player's mails, those of the mail service among them, and the passes that pay by mail.</summary>
public sealed partial class DataManager
{
    internal readonly DailyPass monthCard = new(EmailRewardType.月卡奖励, "lastBuyMonthCardTime", "lastGetMonthCardDiamondTime");
    internal readonly DailyPass ticketPass = new(EmailRewardType.抽卡券礼包奖励, "lastBuyTicketTime", "lastGetTicketTime");

    /// <summary>
    /// At first the templates of the mails, then the player's mails: <see cref="InitEmailData"/> loads them shortly after the start.
    /// </summary>
    public List<EmailInfo> listInfo = [];
    /// <summary>The mails that came from the mail service.</summary>
    public List<EmailInfo> newEmailReward = [];
    /// <summary>The letters that the city sends in the course of the game.</summary>
    public Letter[] letters = [];
    /// <summary>The items that a mail takes away from the player, while it is being received.</summary>
    public List<RewardAttr> PunishmentReward = [];

    private Inbox Inbox => field ??= new Inbox(this, MailService);
    private RankedSeason Season => field ??= new RankedSeason(this, Inbox);
    private Letters Letters => field ??= new Letters(this, Inbox);
    private MailService MailService => field ??= new MailService(this);

    public void InitEmailData()
    {
        PayPasses();
        Safely.Run("season", Season.ProcessEndedSeasons);
        listInfo = GetEmailData();
    }

    /// <summary>The first mail of a kind.</summary>
    public EmailInfo? GetEmailInfoByType(EmailRewardType type) => listInfo.Find(mail => mail.type == type);
    public List<EmailInfo> GetEmailData() => Inbox.Read();
    public void SetEmailData(List<EmailInfo> data) => Inbox.Save(data);
    public List<RewardAttr> TakeMail(EmailInfo mail) => Inbox.Take(mail);
    public void DeleteMail(EmailInfo mail) => Inbox.Delete(mail);
    /// <summary>Adds the letters that are due to the inbox.</summary>
    public void SendLetters() => Letters.Send();
    public void AddCustomEmail(string title, string content, List<RewardAttr> attrs) => Inbox.Add(Inbox.Support, title, content, attrs);

    public void GetMailInfo(string data) => MailService.OnReply(data);
    public void Deserialize(JsonArray data) => MailService.ReceiveRanking(data);
    public void Anliysis(string data, List<EmailInfo> reward, EmailInfo Re, string Id)
    {
        if (MailService.Receive(data, Re, Id)) reward.Add(Re);
    }
    public bool IshaveEmailId(string id) => MailService.IsAccepted(id);
    public void SetEmailId(string id) => MailService.Accept(id);
    public void SetEmailRewardData() => MailService.Save();
    public void LoadNewEmailReward() => MailService.Load();

    public void SetArtificialReward(EmailInfo data, string id) => MailRewards.Add(data.listReward, id);
    public void SetPVPRankReward(EmailInfo data) => MailRewards.SetRanking(data.listReward);
    public EmailInfo? CheckArtificialReward(string ID) => MailRewards.Of(ID) is { } rewards ? new EmailInfo { listReward = rewards } : null;
    public EmailInfo? CheckPVPReward() => MailRewards.OfRanking() is { } rewards ? new EmailInfo { listReward = rewards } : null;

    // The month card and the ticket pass.
    public DateTime lastBuyMonthCardTime { get => monthCard.PurchaseDate; set => monthCard.PurchaseDate = value; }
    public DateTime lastGetMonthCardDiamondTime { get => monthCard.LastCountedDay; set => monthCard.LastCountedDay = value; }
    public DateTime lastBuyTicketTime { get => ticketPass.PurchaseDate; set => ticketPass.PurchaseDate = value; }
    public DateTime lastGetTicketTime { get => ticketPass.LastCountedDay; set => ticketPass.LastCountedDay = value; }
    /// <summary>Not 0 while the ticket pass runs.</summary>
    public int TicketIdle { get => ReadNumber(); set => SaveNumber(value); }

    /// <summary>
    /// Starts the month card and the ticket pass that comes with it. Called wherever a month card is sold or given away. The first mails come
    /// the next day.
    /// </summary>
    public void StartMonthCard()
    {
        monthCard.Start();
        ticketPass.Start();
        TicketIdle = 1;
    }

    public void AddMonthCardReward()
    {
        monthCard.CountDays();
        Inbox.AddPassMail(EmailRewardType.月卡奖励);
    }

    public void AddTicketReward()
    {
        ticketPass.CountDays();
        Inbox.AddPassMail(EmailRewardType.抽卡券礼包奖励);
    }

    private void PayPasses()
    {
        const int cardId = (int)ItemIdEnum.月卡;
        var cardCount = UDataSupport.Instance.GetItemCount(cardId);
        if (cardCount > 0)
        {
            AddMonthCardReward();
            if (monthCard.HasEnded) UDataSupport.Instance.UseItemCount(cardId, cardCount);
        }
        if (TicketIdle != 0)
        {
            AddTicketReward();
            if (ticketPass.HasEnded) TicketIdle = 0;
        }
        // Days of an ended pass may still be waiting without a mail.
        Inbox.AddPassMail(EmailRewardType.月卡奖励);
        Inbox.AddPassMail(EmailRewardType.抽卡券礼包奖励);
    }
}
