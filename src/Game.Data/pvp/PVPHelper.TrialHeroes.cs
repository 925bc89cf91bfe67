namespace Game.Data;

/// <summary>Two heroes a day that the player can use in PVP without owning them.</summary>
public sealed partial class PVPHelper
{
    private const string TrialHeroesKey = "PvPDailyTestRole";
    private const string DefaultHeroes = "500,506";
    /// <summary>The first hero is drawn from those that the player doesn't own, but at least from this many at the end of the list.</summary>
    private const int MinChoices = 6;

    private List<RolesId>? dailyTestRole;

    /// <summary>Read once in a run: newly drawn heroes are available from the next start on.</summary>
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
        var text = UPlayerUtils.GetString(TrialHeroesKey, "");
        if (text.Length == 0) text = DefaultHeroes;
        dailyTestRole = text.Split(',').Select(id => (RolesId)Texts.ToInt(id)).ToList();
    }

    public void RefreshDailyTestRole()
    {
        var profile = DataManager.Instance;
        var heroes = profile.GetRoleIdSort().ConvertAll(row => row.id);
        if (heroes.Count < 2) return;
        var minIndex = Math.Clamp(profile.GetRoleHaveCount(), 0, Math.Max(heroes.Count - MinChoices, 0));
        var isFirstDay = UPlayerUtils.GetString(TrialHeroesKey, "").Length == 0;
        var firstHero = isFirstDay ? (int)RolesId.瓦伦 : heroes[Dice.Int(minIndex, heroes.Count)];
        heroes.Remove(firstHero);
        UPlayerUtils.Save(TrialHeroesKey, $"{firstHero},{heroes[Dice.Int(0, heroes.Count)]}");
    }
}
