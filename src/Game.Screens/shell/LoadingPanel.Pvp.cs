namespace Game.Screens;

/// <summary>The loading screen of a battle against another player: the cards and teams of both. A duel shows its two heroes instead.</summary>
public sealed partial class LoadingPanel
{
    private const string EmptyHeadPicture = "UI_pvpLoading_lmr0";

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

    private void ShowPvpLook(DataManager profile)
    {
        var rivals = profile.pvpHelper;
        var isDuel = profile.pvpType == PVPType.角斗场;
        JueDouLoading.SetActive(isDuel);
        obj_roleCoin.SetActive(!isDuel);
        obj_PvpCoin.SetActive(!isDuel);
        var own = rivals.LocalUserInfo();
        own.nickname = Nickname.OfPlayer;
        ShowCard(roleInfo, own, true);
        ShowCard(aiInfo, rivals.PvpPlayerUser, false);
        ShowTeam(pvpTeamIcons, profile.GetPVPTeamIds(), hero => profile.GetSkinIndex(hero.roleId));
        ShowTeam(otherPvpTeamIcons, rivals.brainTeamIds, _ => 0);
        if (!isDuel) return;
        ShowHead(img_RoleIcon, profile.PVPJueDouPlayerID, profile.GetSkinIndex(profile.PVPJueDouPlayerID));
        if (rivals.brainTeamIds is [var rival, ..]) ShowHead(img_PvpIcon, rival.roleId, rival.skinIndex);

        void ShowCard(PVPRoleInfo card, InfoOfUser? user, bool isPlayer)
        {
            card.Object.SetActive(user != null && profile.pvpType != PVPType.擂台赛);
            if (user != null) card.Init(user, isPlayer);
        }
    }

    private static void ShowTeam(Image[] heads, List<PVPRoleId> team, Func<PVPRoleId, int> skin)
    {
        for (var i = 0; i < heads.Length; i++)
        {
            heads[i].Object.Show();
            if (i < team.Count) ShowHead(heads[i], team[i].roleId, skin(team[i]));
            else ImageUtil.SetSprite(heads[i], EmptyHeadPicture);
        }
    }

    private static void ShowHead(Image head, int hero, int skin)
    {
        if (UDataManager.GetValueById<UDataItem>(hero) is not { } row) return;
        ImageUtil.SetSprite(head, skin > 0 ? $"{row.roleIcon}_{skin}" : row.roleIcon);
    }
}
