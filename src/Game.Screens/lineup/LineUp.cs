namespace Game.Screens;

/// <summary>The heroes who fight together outside the arena: one or two.</summary>
public static class LineUp
{
    private static DataManager Profile => DataManager.Instance;
    /// <summary>Whether the player has ever picked a hero. The hint about the second place is no longer needed then.</summary>
    public static bool IsPickTaught
    {
        get => Saved.Flag("GuideEquipRole");
        set => Saved.SetFlag("GuideEquipRole", value);
    }

    private static List<int> Heroes => Profile.GetSelectRoleTeamIds().ConvertAll(member => member.roleId);

    /// <summary>Hides the second place while the player has only one hero.</summary>
    public static void Show(TeamPlace[] places, int chosen)
    {
        var team = Heroes;
        for (var i = 0; i < places.Length; i++) places[i].Show(team.ElementAtOrDefault(i), i == chosen);
        places[1].Object.SetActive(Profile.CheckAllRoleCount(2));
    }

    /// <summary>
    /// Puts a hero into a place, and returns the place where the hero is now. If that hero had the other place, the two heroes swap.
    /// </summary>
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

    /// <summary>Puts a hero into the first place. The previous hero moves to the second place, if there is one.</summary>
    public static int PutFirst(int hero)
    {
        var team = Heroes;
        if (team[0] == hero) return 0;
        if (team.Count > 1) team[1] = team[0];
        team[0] = hero;
        Save(team);
        return 0;
    }

    /// <summary>Adds a second, empty place.</summary>
    public static void AddSecondPlace()
    {
        var team = Profile.GetSelectRoleTeamIds();
        if (team.Count != 1) return;
        team.Add(new PVPRoleId(1, 0, 0));
        Profile.SaveSelectRoleTeamIds(team);
    }

    /// <summary>Removes a place that was added but never filled.</summary>
    public static void DropEmptyPlaces() => Save(Heroes);

    /// <summary>With an empty place all members are marked, else only the one whose place is chosen.</summary>
    public static bool IsMarked(int hero)
    {
        var team = Heroes;
        var place = team.IndexOf(hero);
        return place >= 0 && (team.Count == 1 || place == Profile.curPlayerIndex || team.Contains(0));
    }

    /// <summary>Whether a hero has the place that isn't selected.</summary>
    public static bool IsElsewhere(int hero) => Heroes.IndexOf(hero) is >= 0 and var place && place != Profile.curPlayerIndex;

    private static void Save(List<int> heroes)
        => Profile.SaveSelectRoleTeamIds([.. heroes.Where(hero => hero != 0).Select((hero, place) => new PVPRoleId(place, hero, 0))]);
}
