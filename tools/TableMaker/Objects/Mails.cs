using System.Xml.Linq;
using static TableMaker.Writing.ObjectFile;

namespace TableMaker.Objects;

/// <summary>The mails that the game creates itself. Their state flags stay 0 in these templates.</summary>
public static class Mails
{
    private static readonly BilingualText Sender = new("卢玛隆邮局", "The Lumaron Post");

    private static readonly (string Kind, BilingualText Title, BilingualText? Body, string? Rewards)[] Templates =
    [
        ("月卡奖励", new("月卡钻石到了", "Month card diamonds"), null, $"{Diamond}_60"),
        ("PVP段位奖励", new("赛季段位奖励", "Season rewards"), null, null),
        ("PVP排行奖励", new("PVP排行奖励", "Ranking rewards"), new("上榜的拳头，配得上这份礼。", "Fists like these belong on the board. And so does this."), null),
        ("抽卡券礼包奖励", new("抽卡券到了", "Draw tickets"), null, "19_1"),
    ];

    /// <summary>The season reward of each division from the second on: diamonds and medals.</summary>
    public static string SeasonRewards => string.Join(',', Enumerable.Range(1, 6).Select(division =>
        $"{division}_{Diamond}_{50 * division},{division}_3_{100 * division}"));

    public static IEnumerable<XElement> File(Texts texts)
    {
        texts.Compose(Sender);
        return Templates.Select(mail => Element("listInfo", ("type", mail.Kind), ("sendName", Sender.Zh), ("title", texts.Compose(mail.Title)),
            ("content", (mail.Body ?? Letters.BodyOf(texts, mail.Kind)) is { } body ? Letters.Lines(texts.Compose(body)) : null),
            ("listReward", mail.Rewards)));
    }
}
