namespace Game.Data;

/// <summary>The player's own record, as other players would see it.</summary>
public sealed partial class PVPHelper
{
    /// <summary>Creates the record from local data, with the team for the selected kind of PVP, or else the adventure team.</summary>
    public InfoOfUser LocalUserInfo()
    {
        var profile = DataManager.Instance;
        var team = profile.GetPVPTeamIds() is { Count: > 0 } pvpTeam ? pvpTeam : profile.GetSelectRoleTeamIds();
        return new InfoOfUser
        {
            uid = USDKUtils.UUser.UID,
            nickname = profile.PVPName,
            icon = profile.pvpPlayerIcon,
            PlayerLv = PlayerExperience.Level,
            score = RankedScore.Current,
            division = (int)CurDivision,
            winnum = profile.PVPSuccessTimes,
            totalnum = profile.PVPTotalTimes,
            equipRune = profile.GetAllEquipRune(RuneSlots.Unlimited),
            roleInfo = team.ConvertAll(hero => RoleInfo.OfPlayer(profile, hero.roleId)),
            powerLeitai = Teams.Power(team),
        };
    }
}
