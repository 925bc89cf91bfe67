namespace Game;

/// <summary>The player himself, as others would see him.</summary>
public sealed partial class PVPHelper
{
    /// <summary>A record made of what this computer knows: the team for the chosen kind of PVP, or else that of the adventure.</summary>
    public InfoOfUser LocalUserInfo()
    {
        var (profile, store) = (DataManager.Instance, UDataSupport.Instance);
        var team = profile.GetPVPTeamIds() is { Count: > 0 } chosen ? chosen : profile.GetSelectRoleTeamIds();
        return new InfoOfUser
        {
            uid = USDKUtils.UUser.UID,
            nickname = profile.PVPName,
            icon = profile.pvpPlayerIcon,
            PlayerLv = store.GetItemLevel((int)ItemIdEnum.角色等级),
            score = store.GetItemCount((int)ItemIdEnum.PVP得分),
            division = (int)CurDivision,
            winnum = profile.PVPSuccessTimes,
            totalnum = profile.PVPTotalTimes,
            equipRune = profile.GetAllEquipRune(0),
            roleInfo = team.ConvertAll(hero => new RoleInfo
            {
                roleId = hero.roleId,
                quality = store.GetItemLevel(profile.GetPlayerQualityId(hero.roleId)),
            }),
        };
    }
}
