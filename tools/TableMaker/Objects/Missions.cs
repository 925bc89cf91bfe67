using System.Xml.Linq;
using static TableMaker.Writing.ObjectFile;

namespace TableMaker.Objects;

/// <summary>The daily missions, and the four boxes that they fill.</summary>
public static class Missions
{
    private const int PointsPerMission = 10;

    /// <summary>
    /// By number: how often, the completed levels of the first story line and the player level that unlock the mission, the reward and the picture.
    /// Experience rewards increase with the player's level; device washing rewards a box of devices.
    /// </summary>
    private static readonly (int Goal, int PassedLevels, int PlayerLevel, string Reward, string Icon)[] All =
    [
        (5, -1, 0, $"{Experience}_1,{Gold}_2000", "world_harbour"),
        (1, 9, 5, "277_1", "wash_stone"),
        (1, 16, 0, $"{FirstGem}_3,{FirstGem + 2}_3", "jade"),
        (1, 10, 0, $"{Gold}_3000", "shop_gold_1"),
        (1, 11, 0, $"{Experience}_1", "book_medium"),
        (1, 17, 0, $"{Crystal}_20", "energy_crystal"),
        (1, 6, 0, $"{PlainTicket}_1", "ticket_high"),
        (1, 17, 30, $"{Iron}_15", "world_star"),
        (1, 6, 0, $"{SmallBook}_2", "book_small"),
        (1, 6, 0, $"{DestinyStone}_1", "destiny_stone"),
        (1, 8, 0, $"{SmallBook}_3", "piece_any"),
        (1, 9, 5, $"{Iron}_5", "iron_stone"),
        (1, 5, 0, $"{Medal}_10", "pvp_medal"),
        (1, 9, 0, $"{FirstGem + 1}_3,{FirstGem + 3}_3", "world_jungle"),
        (1, 17, 0, $"{Gold}_5000", "ticket_boss"),
        (1, 13, 0, $"{FirstFactor}_10,{FirstFactor + 1}_10,{FirstFactor + 2}_10", "factor_1"),
    ];

    /// <summary>The required points and contents of the boxes: a day's diamonds and pieces.</summary>
    private static readonly (int Points, string Contents)[] Boxes =
    [
        (20, $"{Diamond}_10,{AllyPiece}_1"), (50, $"{Diamond}_15,{AllyPiece}_1"), (80, $"{Diamond}_15,{AllyPiece}_1"),
        (110, $"{Diamond}_20,{SweepTicket}_2"),
    ];

    public static string BoxPoints => string.Join(',', Boxes.Select(box => box.Points));

    public static IEnumerable<XElement> File(Texts texts) =>
    [
        .. All.Select((mission, id) => Element("ListMissionInfo", ("Id", id), ("title", texts.Misc($"mission.{id}.title").Chinese),
            ("icon", mission.Icon), ("content", texts.Misc($"mission.{id}.text").Chinese), ("goal", mission.Goal), ("activeNum", PointsPerMission),
            ("rewardAttrs", mission.Reward), ("unlockLevel", mission.PassedLevels), ("roleLevel", mission.PlayerLevel))),
        .. Boxes.Select((box, id) => Element("ActiveBoxReward", ("boxId", id), ("listReward", box.Contents))),
    ];
}
