namespace Game.Screens;

/// <summary>The ranked team, which is never empty.</summary>
public sealed partial class PVPPreparePanel
{
    /// <summary>The hero that is lent for the first fight.</summary>
    private const ItemIdEnum testPvpId = (ItemIdEnum)RolesId.瓦伦;

    /// <summary>The heroes on the screen, by place in the team.</summary>
    public HeroInfoAndModel[] rolesInfoAndModel = [];

    public List<PVPRoleId> pvpTeamIds { get; private set; } = [];

    public void AddEmptyTeam()
    {
        pvpTeamIds = Profile.GetPVPTeamIds();
        var lent = pvpTeamIds.Find(static member
            => member.roleId == (int)testPvpId && (!IsOwned(member.roleId) || Profile.guideFirstPVP == RankedTutorial.GoBack));
        if (lent != null) pvpTeamIds.Remove(lent);
        // Close the gaps that removed heroes have left.
        var inOrder = pvpTeamIds.OrderBy(static member => member.pos);
        pvpTeamIds = [.. inOrder.Select(static (member, place) => new PVPRoleId(place, member.roleId, member.skinIndex))];
        if (pvpTeamIds.Count > 0) return;
        foreach (var hero in Profile.GetAllGetRole().Take(1)) pvpTeamIds.Add(new PVPRoleId(0, hero, 0));
        Profile.SavePVPTeamIds(pvpTeamIds);
    }

    private void ShowTeam()
    {
        for (var place = 0; place < rolesInfoAndModel.Length; place++)
        {
            if (pvpTeamIds.Find(member => member.pos == place) is { } member) rolesInfoAndModel[place].Show(member.roleId);
            else rolesInfoAndModel[place].Hide();
        }
    }

    private static bool IsOwned(int hero) => UDataSupport.Instance.GetItemCount(hero) > 0;
}
