namespace Game.Screens;

/// <summary>The details of a player on the power ranking: heroes, attributes of the strongest one, and equipment.</summary>
public sealed class PowerDetailInfo : Component
{
    public Image img_role;
    public Text txt_name;
    public Image img_Vip;
    public Text txt_power;
    public List<Image> img_Roles = [];
    public List<Image> img_roleStages = [];
    public ShowRoleTotalAttr roleAttr;
    public List<RewardItem> devicesItems = [];
    public List<RewardItem> cardItems = [];

    public void Init(PowerInfoOfUser user)
    {
        ImageUtil.SetSprite(img_role, user.icon ?? "");
        ImageUtil.SetSprite(img_Vip, "UI_rewards_vip" + Texts.Of(user.Vip));
        txt_name.text = WorldRankItem.NameOf(user.uid, user.nickName);
        txt_power.text = Texts.Of(user.power);
        RivalPortraits.Show(img_Roles, img_roleStages, [.. (user.roleInfo ?? []).Select(static hero => (hero.roleId, hero.quality))]);
        roleAttr.Show(user.highestPower ?? new RoleProperty());
        // The ranking doesn't contain equipment, but the player's own is known.
        var profile = DataManager.Instance;
        var devices = WorldRankItem.IsLocalPlayer(user.uid) ? [.. profile.GetDevices(profile.curPlayerI).Values] : user.equipDevices ?? [];
        LeaderboardGear.Show(devicesItems, devices.Select(static device => device.deviceId));
        LeaderboardGear.Show(cardItems, LeaderboardGear.CardsOf(user.roleInfo));
    }

    public void OnClose() => Object.Hide();
}
