namespace Game.Screens;

/// <summary>The ranked team, which is never empty.</summary>
public sealed partial class PVPPreparePanel
{
    /// <summary>The trial hero of the first fight.</summary>
    private const ItemIdEnum testPvpId = (ItemIdEnum)RolesId.瓦伦;

    /// <summary>The heroes on the screen, by position in the team.</summary>
    public HeroInfoAndModel[] rolesInfoAndModel = [];

    public List<PVPRoleId> pvpTeamIds { get; private set; } = [];

    public void AddEmptyTeam()
    {
        pvpTeamIds = Profile.GetPVPTeamIds();
        var trialHero = pvpTeamIds.Find(static member
            => member.roleId == (int)testPvpId && (!IsOwned(member.roleId) || Profile.guideFirstPVP == RankedTutorial.GoBack));
        if (trialHero != null) pvpTeamIds.Remove(trialHero);
        // Close the gaps that removed heroes have left.
        var orderedTeam = pvpTeamIds.OrderBy(static member => member.pos);
        pvpTeamIds = [.. orderedTeam.Select(static (member, index) => new PVPRoleId(index, member.roleId, member.skinIndex))];
        if (pvpTeamIds.Count > 0) return;
        // An empty team gets the first hero that the player owns, if there is one.
        foreach (var hero in Profile.GetAllGetRole().Take(1)) pvpTeamIds.Add(new PVPRoleId(pos: 0, hero, skinIndex: 0));
        Profile.SavePVPTeamIds(pvpTeamIds);
    }

    private void ShowTeam()
    {
        for (var index = 0; index < rolesInfoAndModel.Length; index++)
        {
            if (pvpTeamIds.Find(member => member.pos == index) is { } member) rolesInfoAndModel[index].Show(member.roleId);
            else rolesInfoAndModel[index].Hide();
        }
    }

    private static bool IsOwned(int hero) => UDataSupport.Instance.GetItemCount(hero) > 0;
}
