namespace Game.Screens;

/// <summary>The heroes who fight together outside the arena: one or two.</summary>
public static class LineUp
{
    private static DataManager Profile => DataManager.Instance;
    /// <summary>Whether the player has ever picked a hero. The hint about the second slot is no longer needed then.</summary>
    public static bool IsPickTaught
    {
        get => Saved.Flag("GuideEquipRole");
        set => Saved.SetFlag("GuideEquipRole", value);
    }

    private static List<int> Heroes => Profile.GetSelectRoleTeamIds().ConvertAll(member => member.roleId);

    /// <summary>Hides the second slot while the player has only one hero.</summary>
    public static void Show(TeamPlace[] slots, int selectedSlot)
    {
        var team = Heroes;
        for (var i = 0; i < slots.Length; i++) slots[i].Show(team.ElementAtOrDefault(i), i == selectedSlot);
        slots[1].Object.SetActive(Profile.CheckAllRoleCount(2));
    }

    /// <summary>
    /// Puts a hero into a slot, and returns the slot where the hero is now. If that hero was in the other slot, the two heroes swap.
    /// </summary>
    public static int SetHero(int hero, int slot)
    {
        var team = Heroes;
        var previousSlot = team.IndexOf(hero);
        if (slot >= team.Count)
        {
            team.Add(hero);
        }
        else
        {
            if (previousSlot >= 0) team[previousSlot] = team[slot];
            team[slot] = hero;
        }
        Save(team);
        return Heroes.IndexOf(hero);
    }

    /// <summary>Puts a hero into the first slot. The previous hero moves to the second slot, if there is one.</summary>
    public static int SetFirstHero(int hero)
    {
        var team = Heroes;
        if (team[0] == hero) return 0;
        if (team.Count > 1) team[1] = team[0];
        team[0] = hero;
        Save(team);
        return 0;
    }

    /// <summary>Adds a second, empty slot.</summary>
    public static void AddSecondSlot()
    {
        var team = Profile.GetSelectRoleTeamIds();
        if (team.Count != 1) return;
        team.Add(new PVPRoleId(pos: 1, roleId: 0, skinIndex: 0));
        Profile.SaveSelectRoleTeamIds(team);
    }

    /// <summary>Removes a slot that was added but never filled.</summary>
    public static void RemoveEmptySlots() => Save(Heroes);

    /// <summary>While a slot is empty, all members are marked, else only the one in the selected slot.</summary>
    public static bool IsMarked(int hero)
    {
        var team = Heroes;
        var slot = team.IndexOf(hero);
        return slot >= 0 && (team.Count == 1 || slot == Profile.curPlayerIndex || team.Contains(0));
    }

    /// <summary>Whether a hero is in the slot that isn't selected.</summary>
    public static bool IsInOtherSlot(int hero)
    {
        var slot = Heroes.IndexOf(hero);
        return slot >= 0 && slot != Profile.curPlayerIndex;
    }

    private static void Save(List<int> heroes)
        => Profile.SaveSelectRoleTeamIds([.. heroes.Where(hero => hero != 0).Select((hero, slot) => new PVPRoleId(slot, hero, skinIndex: 0))]);
}
