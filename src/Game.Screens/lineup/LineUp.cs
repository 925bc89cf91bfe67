namespace Game.Screens;

/// <summary>The heroes who fight together outside the arena: a first one, and often a second.</summary>
public static class LineUp
{
    private static DataManager Profile => DataManager.Instance;
    /// <summary>A hero was picked once: the hint about the second place has done its work.</summary>
    public static bool IsPickTaught
    {
        get => Saved.Flag("GuideEquipRole");
        set => Saved.SetFlag("GuideEquipRole", value);
    }

    private static List<int> Heroes => Profile.GetSelectRoleTeamIds().ConvertAll(member => member.roleId);

    /// <summary>The second place is gone while there is nobody to fill it.</summary>
    public static void Show(TeamPlace[] places, int chosen)
    {
        var team = Heroes;
        for (var i = 0; i < places.Length; i++) places[i].Show(team.ElementAtOrDefault(i), i == chosen);
        places[1].Object.SetActive(Profile.CheckAllRoleCount(2));
    }

    /// <summary>Puts a hero into a place. If he has the other one, the two change places. Gives the place where he stands now.</summary>
    public static int Put(int hero, int place)
    {
        var team = Heroes;
        var before = team.IndexOf(hero);
        if (before >= 0 && place < team.Count) (team[before], team[place]) = (team[place], hero);
        else if (place < team.Count) team[place] = hero;
        else team.Add(hero);
        Save(team);
        return Heroes.IndexOf(hero);
    }

    /// <summary>Puts a hero into the first place. Who had it takes the second one, if there is any.</summary>
    public static int PutFirst(int hero)
    {
        var team = Heroes;
        if (team[0] == hero) return 0;
        if (team.Count > 1) team[1] = team[0];
        team[0] = hero;
        Save(team);
        return 0;
    }

    /// <summary>A second place, still empty.</summary>
    public static void OpenSecond()
    {
        var team = Profile.GetSelectRoleTeamIds();
        if (team.Count != 1) return;
        team.Add(new PVPRoleId(1, 0, 0));
        Profile.SaveSelectRoleTeamIds(team);
    }

    /// <summary>A place that was opened and never filled isn't kept.</summary>
    public static void DropEmptyPlaces() => Save(Heroes);

    /// <summary>With an empty place all members are marked, else only the one whose place is chosen.</summary>
    public static bool IsMarked(int hero)
    {
        var team = Heroes;
        var place = team.IndexOf(hero);
        return place >= 0 && (team.Count == 1 || place == Profile.curPlayerIndex || team.Contains(0));
    }

    /// <summary>Whether he has the other place than the chosen one.</summary>
    public static bool IsElsewhere(int hero) => Heroes.IndexOf(hero) is >= 0 and var place && place != Profile.curPlayerIndex;

    private static void Save(List<int> heroes)
        => Profile.SaveSelectRoleTeamIds([.. heroes.Where(hero => hero != 0).Select((hero, place) => new PVPRoleId(place, hero, 0))]);
}
