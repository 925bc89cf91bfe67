namespace Game.Data;

/// <summary>Two heroes a day whom the player may take into PVP without owning them.</summary>
public sealed partial class PVPHelper
{
    private const string Key = "PvPDailyTestRole";
    private const string AtFirst = "500,506";
    /// <summary>The first hero is one of those that the player lacks, or of so many last ones.</summary>
    private const int LastOnes = 6;

    private List<RolesId>? dailyTestRole;

    /// <summary>Read once: heroes drawn during a run come with the next one.</summary>
    public List<RolesId> DailyTestRole
    {
        get
        {
            if (dailyTestRole == null) ConvertStringToRole();
            return dailyTestRole!;
        }
    }

    public void ConvertStringToRole()
    {
        var text = UPlayerUtils.GetString(Key, "");
        dailyTestRole = (text.Length == 0 ? AtFirst : text).Split(',').Select(id => (RolesId)Texts.ToInt(id)).ToList();
    }

    public void RefreshDailyTestRole()
    {
        var profile = DataManager.Instance;
        var heroes = profile.GetRoleIdSort().ConvertAll(row => row.id);
        if (heroes.Count < 2) return;
        var from = Math.Clamp(profile.GetRoleHaveCount(), 0, Math.Max(heroes.Count - LastOnes, 0));
        var first = UPlayerUtils.GetString(Key, "").Length == 0 ? (int)RolesId.瓦伦 : heroes[Dice.Int(from, heroes.Count)];
        heroes.Remove(first);
        UPlayerUtils.Save(Key, $"{first},{heroes[Dice.Int(0, heroes.Count)]}");
    }
}
