namespace Game.Screens;

/// <summary>Changing the name, for a rename card, and the avatar, for free.</summary>
public sealed partial class PlayerDetailInfoPanel
{
    private const int RenameCard = (int)ItemIdEnum.改名卡;

    public ChangeHeadIcon? changeHeadIcon;

    private static bool IsInLobby => UPanelManager.Instance!.IsOpen(nameof(SelectRolePanel));

    public void OnClickToChangeName()
    {
        if (UDataSupport.Instance.GetItemCount(RenameCard) < 1)
        {
            if (USDKUtils.UPay.CanCharge) OfferRenameCard();
            else PushPanel.Show(RenameCard, null);
        }
        else if (IsInLobby)
        {
            SelectRolePanel.Instance!.creatNamePanel.Show(() =>
            {
                SelectRolePanel.Instance!.RefreshPanel();
                Show();
            }, isRole: true, isChange: true);
        }
    }

    public void OnClickToChangeHeadIcon()
    {
        if (!isLocalPlayer || playerIcon == null || changeHeadIcon == null) return;
        changeHeadIcon.Show(playerIcon.Transform, ShowNewAvatar);
    }

    /// <summary>Shows the player's new avatar in the lobby and on every open card of the player; several screens may have one.</summary>
    internal static void ShowNewAvatar()
    {
        foreach (var playerCard in World.All<PlayerDetailInfoPanel>())
        {
            if (playerCard is { isLocalPlayer: true, playerIcon: { } icon }) ImageUtil.SetSprite(icon, Profile.pvpPlayerIcon);
        }
        if (IsInLobby) SelectRolePanel.Instance!.RefreshPanel();
    }

    private static void OfferRenameCard()
    {
        var price = USDKUtils.UPay.GetPayConfigItem(RenameCard, count: 1, UDealPayReason.购买, forceMath: false);
        var question = Language.Of("改名卡数量不足，是否花费{0}元购买一张改名卡？", Texts.Of(price?.priceInRMB ?? 0));
        PushPanel.Ask(question, () => PayHelper.Buy(price, RenameCard, buyCount: 1, () =>
        {
            var ownedCount = Texts.Of(UDataSupport.Instance.GetItemCount(RenameCard));
            USDKUtils.ULogSender.send307ProductLog((int)ProductType.充值产出, Texts.Of(RenameCard), "1", ownedCount);
            GetNewPanel.Show(new RewardAttr[] { new(RenameCard, 1) }, null);
        }));
    }
}
