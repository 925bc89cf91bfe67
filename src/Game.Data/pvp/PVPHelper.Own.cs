namespace Game.Data;

/// <summary>The player himself, as others would see him.</summary>
public sealed partial class PVPHelper
{
    /// <summary>A record made of what this computer knows: the team for the chosen kind of PVP, or else that of the adventure.</summary>
    public InfoOfUser LocalUserInfo()
    {
        var profile = DataManager.Instance;
        var team = profile.GetPVPTeamIds() is { Count: > 0 } chosen ? chosen : profile.GetSelectRoleTeamIds();
        return new InfoOfUser
        {
            uid = USDKUtils.UUser.UID,
            nickname = profile.PVPName,
            icon = profile.pvpPlayerIcon,
            PlayerLv = PlayerExperience.Level,
            score = RankedScore.Now,
            division = (int)CurDivision,
            winnum = profile.PVPSuccessTimes,
            totalnum = profile.PVPTotalTimes,
            equipRune = profile.GetAllEquipRune(0),
            roleInfo = team.ConvertAll(hero => RoleInfo.OfPlayer(profile, hero.roleId)),
            powerLeitai = Teams.Power(team),
        };
    }
}
