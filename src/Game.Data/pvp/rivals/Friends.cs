namespace Game.Data;

/// <summary>Players whose hero helps out in a battle: one of those that the service knows, or a generated one.</summary>
internal static class Friends
{
    public static int Draw(PVPHelper pvp)
    {
        DataManager.Instance.isAidPlayer = true;
        if (pvp.nearUsers is not { status: 1, data: { Count: > 0 } players })
        {
            pvp.aidPlayerUser = RivalMaker.Create();
            pvp.aidPlayerUser.score = RivalMaker.ScoreNearPlayer();
            return ChooseHero(pvp, pvp.aidPlayerUser);
        }
        var friend = players[Dice.Int(0, players.Count)];
        pvp.aidPlayerUser = friend;
        // The list may include the player: show that entry under another name.
        if (friend.nickname == USDKUtils.UUser.NickName) friend.nickname = pvp.GetRandomNickName();
        if (friend.roleInfo is { } team && PVPHelper.IsKnown(team)) return team[Dice.Int(0, team.Count)].roleId;
        return ChooseHero(pvp, friend);
    }

    /// <summary>Chooses a hero for a friend without one, with about the power of the player's first hero.</summary>
    private static int ChooseHero(PVPHelper pvp, InfoOfUser friend)
    {
        var profile = DataManager.Instance;
        var heroes = pvp.powerLevelPlayers.LastOrDefault()?.rolesIds ?? [];
        var hero = heroes.Length == 0 ? profile.GetSelectRoleTeamIds()[0].roleId : (int)heroes[Dice.Int(0, heroes.Length)];
        friend.roleInfo = [new RoleInfo { roleId = hero, quality = RivalHeroes.DrawAnyRank(hero) }];
        if (profile.GetSelectRoleTeamIds() is [var firstMember, ..])
        {
            friend.powerLeitai = (int)(profile.GetPower(firstMember.roleId) * Dice.Float(0.8f, 1.1f));
        }
        return hero;
    }
}
