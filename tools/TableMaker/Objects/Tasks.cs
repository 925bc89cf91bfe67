using System.Xml.Linq;
using TableMaker.Tables;
using static TableMaker.Writing.ObjectFile;

namespace TableMaker.Objects;

/// <summary>The daily tasks, of which some are chosen each day, and the achievements. Their texts are found by their kinds.</summary>
public static class Tasks
{
    public const int PerDay = 5;

    private static readonly (string Kind, int RequiredCount, string Reward)[] TaskRewards =
    [
        ("完成普通关卡", 5, $"{Gold}_2000"), ("完成pvp挑战", 3, $"{Medal}_30"), ("完成卡牌升级", 3, $"{CardExperience}_30"),
        ("完成普通抽卡", 2, $"{PlainTicket}_1"), ("完成五连抽卡", 1, $"{Gold}_2500"), ("完成卡牌洗练", 1, $"{CardExperience}_30"),
        ("完成装备升级", 3, $"{Iron}_8"), ("完成远征", 1, $"{SmallBook}_2"), ("完成卡牌融合", 1, $"{CardExperience}_40"),
        ("完成神器升级", 1, $"{DestinyStone}_1"), ("完成pvp积分兑换", 1, $"{Medal}_20"), ("花费金币", 5000, $"{Iron}_6"),
        ("花费钻石", 30, $"{Gold}_2000"), ("完成卡牌碎片融合", 1, $"{CardExperience}_30"), ("完成boss挑战", 1, $"{Iron}_10"),
    ];

    /// <summary>One goal, or three in succession. Cards without an element don't exist, so no achievement requires them.</summary>
    private static readonly (string Kind, int[] Goals)[] AchievementGoals =
    [
        ("完成普通关卡", [10, 100, 1000]), ("赢得PVP胜利", [5, 50, 300]), ("获得三星卡牌", [3, 10, 24]), ("获得四星卡牌", [3, 10, 22]),
        ("获得五星卡牌", [1, 5, 13]), ("集齐水属性卡牌", [CountCards(4)]), ("集齐火属性卡牌", [CountCards(5)]), ("集齐土属性卡牌", [CountCards(6)]),
        ("集齐风属性卡牌", [CountCards(3)]), ("集齐光属性卡牌", [CountCards(1)]), ("集齐暗属性卡牌", [CountCards(2)]), ("集齐所有卡牌", [Cards.Last - Cards.First + 1]),
        ("完成普通关卡章节", [1, 3, 5]), ("累计消费金币", [100_000, 1_000_000, 10_000_000]), ("累计消费钻石", [500, 2000, 10_000]),
        ("点亮斐恩圣剑所有光点", [10]), ("点亮斐恩圆锯所有光点", [10]), ("点亮卢玛光环所有光点", [10]), ("点亮斐恩三叉戟所有光点", [10]), ("点亮罗克之爪所有光点", [10]),
        ("等级升级", [10, 30, 60]), ("战力达到", [5000, 20_000, 100_000]), ("累计普通抽卡", [10, 50, 200]), ("累计五连抽卡", [3, 15, 60]),
    ];

    private static readonly string[] TierNames = ["小试牛刀", "中试牛刀", "大试牛刀"];
    private static readonly string[] Rewards = [$"{Gold}_5000", $"{Gold}_15000,{SmallBook}_5", $"{Diamond}_20,{MediumBook}_3"];

    public static IEnumerable<XElement> Daily() => TaskRewards.Select(task =>
        Element("renwuAttrs", ("type", task.Kind), ("completeTimes", task.RequiredCount), ("rewardAttrs", task.Reward)));

    /// <summary>An achievement with a single goal has the highest tier.</summary>
    public static IEnumerable<XElement> Achievements() => AchievementGoals.Select(achievement => Element("chengJiuAttrs", ("type", achievement.Kind))
        .With(achievement.Goals.Select((goal, i) => Tier(achievement.Goals.Length == 1 ? TierNames.Length - 1 : i, goal))));

    private static XElement Tier(int tier, int goal) =>
        Element("chengJiuTimes", ("lv", TierNames[tier]), ("chengJiuCompleteTimes", goal), ("rewards", Rewards[tier]));

    private static int CountCards(int element)
        => Enumerable.Range(Cards.First, Cards.Last - Cards.First + 1).Count(card => Cards.Element(card) == element);
}
