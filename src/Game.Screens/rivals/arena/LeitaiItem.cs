namespace Game.Screens;

/// <summary>A player of the arena: one of the best, or a rival.</summary>
public sealed class LeitaiItem : Component
{
    public Image? playerIcon;
    public Text playerName;
    public Text playerPower;
    public Text? rankNum;
    public Image[] playerHeads = [];
    public Image[] playerQualitys = [];
    public Text[] roleNames = [];
    /// <summary>The full figure of the team's first hero.</summary>
    public Image? figure;

    private static DataManager Profile => DataManager.Instance;

    public void Init(InfoOfUser? user)
    {
        if (user?.roleInfo is not { } team)
        {
            user = Profile.pvpHelper.GenerateLocalUser(rivalPos: 0, isRank: false);
            user.rank = 1;
            team = user.roleInfo!;
        }
        var isLocalPlayer = WorldRankItem.IsLocalPlayer(user.uid);
        if (rankNum != null) rankNum.text = Texts.Of(user.rank);
        if (playerIcon != null) ImageUtil.SetSprite(playerIcon, user.icon ?? "");
        playerName.text = WorldRankItem.NameOf(user.uid, user.nickname);
        playerPower.text = Texts.Of(user.power);
        if (figure != null && team is [var firstHero, ..]) ImageUtil.SetSprite(figure, PictureNames.Figure(firstHero.roleId));
        for (var i = 0; i < playerHeads.Length; i++)
        {
            var hero = team.ElementAtOrDefault(i);
            playerHeads[i].Object.SetActive(hero != null);
            playerQualitys[i].Object.SetActive(hero != null);
            if (i < roleNames.Length) roleNames[i].Object.SetActive(hero != null);
            if (hero == null) continue;
            var skin = isLocalPlayer ? Profile.GetSkinIndex(hero.roleId) : hero.skinIndex;
            ImageUtil.SetSprite(playerHeads[i], PictureNames.InSkin(RivalPortraits.IconOf(hero.roleId), skin));
            ImageUtil.SetSprite(playerQualitys[i], RivalPortraits.QualityIcon(hero.quality));
            if (i < roleNames.Length) roleNames[i].text = UDataSupport.Instance.GetItemName(hero.roleId);
        }
    }
}
