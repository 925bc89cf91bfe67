namespace Game.Screens;

/// <summary>The card of one player on the loading screen before a fight between players.</summary>
public sealed class PVPRoleInfo : Component
{
    public Image Img_role;
    public Text txt_roleName;
    public Text txt_division;
    public Text txt_score;

    public void Init(InfoOfUser user, bool isPlayer)
    {
        var profile = DataManager.Instance;
        if (user.icon is { Length: > 0 } icon) ImageUtil.SetSprite(Img_role, isPlayer ? profile.pvpPlayerIcon : icon);
        if (user.nickname is { Length: > 0 } name) txt_roleName.text = name;
        txt_division.text = profile.GetDivisionTxt((Division)user.division, isLoading: true);
        txt_score.text = Texts.Of(isPlayer ? RankedScore.Current : user.score);
    }
}
