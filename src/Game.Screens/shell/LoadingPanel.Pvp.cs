namespace Game.Screens;

/// <summary>The loading screen of a battle against another player: the cards and teams of both. A duel shows its two heroes instead.</summary>
public sealed partial class LoadingPanel
{
    private const string EmptySlotIcon = "UI_pvpLoading_lmr0";

    public SceneObject pvpLoading;
    public SceneObject JueDouLoading;
    public PVPRoleInfo roleInfo;
    public PVPRoleInfo aiInfo;
    public Image[] pvpTeamIcons = [];
    public Image[] otherPvpTeamIcons = [];
    /// <summary>The icons beside the scores. Duels hide them, as they don't change the scores.</summary>
    public SceneObject obj_roleCoin;
    public SceneObject obj_PvpCoin;
    public Image img_RoleIcon;
    public Image img_PvpIcon;

    private void ShowPvpLayout(DataManager profile)
    {
        var pvp = profile.pvpHelper;
        var isDuel = profile.pvpType == PVPType.角斗场;
        JueDouLoading.SetActive(isDuel);
        obj_roleCoin.SetActive(!isDuel);
        obj_PvpCoin.SetActive(!isDuel);
        var player = pvp.LocalUserInfo();
        player.nickname = Nickname.OfPlayer;
        ShowCard(roleInfo, player, isPlayer: true);
        ShowCard(aiInfo, pvp.PvpPlayerUser, isPlayer: false);
        ShowTeam(pvpTeamIcons, profile.GetPVPTeamIds(), hero => profile.GetSkinIndex(hero.roleId));
        ShowTeam(otherPvpTeamIcons, pvp.brainTeamIds, _ => 0);
        if (!isDuel) return;
        ShowHeroIcon(img_RoleIcon, profile.PVPJueDouPlayerID, profile.GetSkinIndex(profile.PVPJueDouPlayerID));
        if (pvp.brainTeamIds is [var rival, ..]) ShowHeroIcon(img_PvpIcon, rival.roleId, rival.skinIndex);

        void ShowCard(PVPRoleInfo card, InfoOfUser? user, bool isPlayer)
        {
            card.Object.SetActive(user != null && profile.pvpType != PVPType.擂台赛);
            if (user != null) card.Init(user, isPlayer);
        }
    }

    private static void ShowTeam(Image[] icons, List<PVPRoleId> team, Func<PVPRoleId, int> getSkin)
    {
        for (var i = 0; i < icons.Length; i++)
        {
            icons[i].Object.Show();
            if (i < team.Count) ShowHeroIcon(icons[i], team[i].roleId, getSkin(team[i]));
            else ImageUtil.SetSprite(icons[i], EmptySlotIcon);
        }
    }

    private static void ShowHeroIcon(Image icon, int hero, int skin)
    {
        if (UDataManager.GetValueById<UDataItem>(hero) is not { } row) return;
        ImageUtil.SetSprite(icon, PictureNames.InSkin(row.roleIcon, skin));
    }
}
