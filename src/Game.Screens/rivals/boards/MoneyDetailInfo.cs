namespace Game.Screens;

/// <summary>The details of a player on the spending ranking: payments, possessions and equipment.</summary>
public sealed class MoneyDetailInfo : Component
{
    public Image img_role;
    public Text txt_name;
    public Image img_Vip;
    public Text txt_score;
    public Text txt_Coin;
    public Text txt_Diamond;
    public Text txt_RoleNum;
    public List<RewardItem> devicesItem = [];
    public List<RewardItem> cardItems = [];

    public void Init(MoneyInfoOfUser user)
    {
        ImageUtil.SetSprite(img_role, user.icon ?? "");
        ImageUtil.SetSprite(img_Vip, "UI_rewards_vip" + Texts.Of(user.Vip));
        txt_name.text = WorldRankItem.NameOf(user.uid, user.nickName);
        txt_score.text = Texts.Of(user.score);
        // The ranking doesn't contain anyone's gold, but the player's own is known.
        var gold = WorldRankItem.IsLocalPlayer(user.uid) ? UDataSupport.Instance.CoinCount : user.coinNum;
        txt_Coin.text = Texts.Of(gold);
        txt_Diamond.text = Texts.Of(user.diamondNum);
        txt_RoleNum.text = Language.Of("{0}个", user.highStageRole);
        LeaderboardGear.Show(devicesItem, (user.equipDevices ?? []).Select(static device => device.deviceId));
        LeaderboardGear.Show(cardItems, LeaderboardGear.CardsOf(user.roleInfo));
    }

    public void OnClose() => Object.Hide();
}
