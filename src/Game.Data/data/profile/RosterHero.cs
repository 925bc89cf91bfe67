namespace Game;

/// <summary>
/// What belongs to a playable hero: the items for his rank, points, gene and pieces, his gift pack (-1 for none), his heads,
/// and his skills: five from the first one on, and the laser.
/// </summary>
public sealed record RosterHero(
    int Id, int Quality, int Point, int Gene, int Piece, int Gift, string PvpHead, string Head, int FirstSkill, int LaserSkill)
{
    /// <summary>The heroes by roster slot.</summary>
    public static readonly RosterHero[] All =
    [
        new(501, 571, 1101, 1204, 551, -1, "UI_pvp_head_LS", "UI_head5", 305, 2001),
        new(504, 574, 1104, 1207, 554, -1, "UI_pvp_head_WD", "UI_head2", 315, 2004),
        new(502, 572, 1102, 1205, 552, -1, "UI_pvp_head_SE", "UI_head3", 320, 2002),
        new(503, 573, 1103, 1206, 553, 262, "UI_pvp_head_WS", "UI_head4", 325, 2003),
        new(505, 575, 1105, 1208, 555, -1, "UI_pvp_head_RK", "UI_head1", 310, 2005),
        new(500, 570, 1100, 1203, 550, -1, "UI_pvp_head_WL", "UI_head6", 300, 2006),
        new(506, 576, 1106, 1209, 556, 261, "UI_pvp_head_LK", "UI_head7", 330, 2007),
        new(499, 579, 1109, 1202, 549, 275, "UI_pvp_head_KW", "UI_head_KW", 341, 2009),
        new(498, 568, 1098, 1201, 548, -1, "UI_pvp_head_MS", "UI_head_MS", 346, 2008),
        new(508, 578, 1108, 1211, 558, 285, "UI_pvp_head_TWLT", "UI_head8", 295, 2010),
        new(509, 581, 1111, 1212, 559, -1, "UI_pvp_head_HR", "UI_head9", 2101, 2012),
        new(510, 582, 1112, 1213, 560, 286, "UI_pvp_head_WLGD", "UI_head10", 2106, 2011),
        new(507, 577, 1107, 1210, 557, -1, "UI_pvp_head_SWD", "UI_head11", 2111, 2013),
        new(511, 583, 1114, 1214, 561, 287, "UI_pvp_head_YK", "UI_head12", 2116, 2014),
        new(512, 584, 1115, 1215, 562, 290, "UI_pvp_head_NF", "UI_head13", 2121, 2015),
        new(513, 585, 1116, 1216, 563, 290, "UI_pvp_head_QN", "UI_head14", 2126, 2016),
        new(1001, 586, 1117, 1217, 1051, -1, "UI_pvp_head_TS", "UI_head15", 2131, 2017),
        new(1002, 587, 1118, 1218, 1052, -1, "UI_pvp_head_LF", "UI_head16", 2136, 2018),
        new(1003, 588, 1119, 1219, 1053, -1, "UI_pvp_head_MT", "UI_head17", 2141, 2019),
        new(1004, 589, 1120, 1220, 1054, 293, "UI_pvp_head_FLT", "UI_head18", 2146, 2020),
        new(1005, 590, 1121, 1221, 1055, -1, "UI_pvp_head_PLMY", "UI_head19", 2151, 2021),
        new(1006, 591, 1122, 1222, 1056, 294, "UI_pvp_head_XW", "UI_head20", 2156, 2022),
        new(1007, 592, 1123, 1223, 1057, -1, "UI_pvp_head_BLZ", "UI_head21", 2161, 2023),
        new(1008, 593, 1124, 1224, 1058, -1, "UI_pvp_head_KZ", "UI_head22", 2166, 2024),
    ];

    private static readonly Dictionary<int, int> SlotById = All.Select((hero, slot) => (hero.Id, slot)).ToDictionary();

    /// <summary>The hero with that item id, or null.</summary>
    public static RosterHero? Find(int id) => SlotById.TryGetValue(id, out var slot) ? All[slot] : null;

    /// <summary>The hero's slot, -1 when he is no roster hero.</summary>
    public static int SlotOf(int id) => SlotById.GetValueOrDefault(id, -1);
}
