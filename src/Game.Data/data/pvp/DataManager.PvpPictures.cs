namespace Game.Data;

/// <summary>Badges, titles and portraits for PVP.</summary>
public sealed partial class DataManager
{
    private static readonly (string Short, string Full)[] DivisionTitles =
    [
        ("菜鸟", "见习菜鸟"), ("新人", "热血新人"), ("青铜", "倔强青铜"), ("白银", "傲娇白银"), ("黄金", "闪耀黄金"), ("钻石", "不朽钻石"), ("王者", "最强王者"),
    ];

    public string GetDivisionSprite(Division division) => $"UI_pvp_rank_{DivisionTitles.Length - IndexOf(division)}";

    public string GetDivisionTxt(Division division, bool isLoading)
        => Language.Of(isLoading ? DivisionTitles[IndexOf(division)].Short : DivisionTitles[IndexOf(division)].Full);

    /// <summary>The larger version of a portrait.</summary>
    public string GetPVPNewIcon(string icon) => icon + "p";

    public string GetPvpSprite(int heroId) => (RosterHero.Find(heroId) ?? RosterHero.All[0]).PvpHead;
    public string GetLeitaiRoleIcon(int heroId) => RosterHero.Find(heroId)?.PvpHead ?? "";
    public string GetPVPRoleIcon(int heroId) => RosterHero.Find(heroId)?.Head ?? "";

    private static int IndexOf(Division division)
        => division >= 0 && (int)division < DivisionTitles.Length ? (int)division : throw new ArgumentOutOfRangeException(nameof(division));
}
