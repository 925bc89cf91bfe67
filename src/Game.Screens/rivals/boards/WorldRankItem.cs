namespace Game.Screens;

/// <summary>A player on one of the world rankings.</summary>
public sealed class WorldRankItem : Component
{
    private const int MedalCount = 3;
    private const int TeamSize = 3;

    public Image? img_rank;
    public Text txt_rank;
    public Text txt_name;
    public Text txt_score;
    public Text txt_totalDiamond;
    public List<Image> Img_roles = [];
    public Text txt_vip;

    public MoneyInfoOfUser? moneyUser { get; private set; }
    public PowerInfoOfUser? powerUser { get; private set; }

    private static DataManager Profile => DataManager.Instance;
    private static PVPHelper Pvp => Profile.pvpHelper;

    public void Init(MoneyInfoOfUser? user, PowerInfoOfUser? role)
    {
        moneyUser = user;
        powerUser = role;
        txt_totalDiamond.Object.SetActive(user != null);
        var heroes = role?.roleInfo ?? [];
        for (var i = 0; i < Img_roles.Count; i++)
        {
            Img_roles[i].Transform.Parent!.Object.SetActive(i < heroes.Count);
            if (i < heroes.Count) ImageUtil.SetSprite(Img_roles[i], RivalPortraits.IconOf(heroes[i].roleId));
        }
        if (user != null) ShowPlayer(user.uid, user.rank, Pvp.moneyJsonRank, user.nickName, user.score, user.Vip);
        else if (role != null) ShowPlayer(role.uid, role.rank, Pvp.powerJsonRank, role.nickName, role.score, role.Vip);
        if (user != null) txt_totalDiamond.text = Texts.Of(IsLocalPlayer(user.uid) ? UDataSupport.Instance.DiamondCount : user.diamondNum);
    }

    public void OnClick()
    {
        var screen = WorldRankPanel.Instance!;
        if (screen.isMoneyRank && moneyUser != null)
        {
            screen.moneyDetail.Object.Show();
            screen.moneyDetail.Init(moneyUser);
        }
        else if (powerUser != null)
        {
            screen.powerDetail.Object.Show();
            screen.powerDetail.Init(powerUser);
        }
    }

    public int CheckPower(List<WorldRoleInfo> heroes) => heroes.Take(TeamSize).Sum(static hero => Profile.GetPower(hero.roleId));

    public static string NameOf(string? uid, string? name) => IsLocalPlayer(uid) ? Nickname.OfPlayer : name ?? "";

    public static bool IsLocalPlayer(string? uid) => uid == USDKUtils.UUser.UID;

    /// <summary>Shows a player's row. The player's own row shows current values instead of those sent to the ranking.</summary>
    private void ShowPlayer(string? uid, int rank, JsonRank? board, string? name, int score, int vip)
    {
        if (IsLocalPlayer(uid))
        {
            rank = board?.myRank ?? rank;
            vip = UDataSupport.Instance.GetItemLevel((int)ItemIdEnum.VIP);
        }
        var hasMedal = rank <= MedalCount;
        img_rank?.Object.SetActive(hasMedal);
        txt_rank.Object.SetActive(!hasMedal);
        if (hasMedal && img_rank != null) ImageUtil.SetSprite(img_rank, "UI_paihang_" + Texts.Of(rank));
        txt_rank.text = Texts.Of(rank);
        txt_name.text = NameOf(uid, name);
        txt_score.text = Texts.Of(score);
        txt_vip.text = Texts.Of(vip);
    }
}
