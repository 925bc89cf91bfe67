namespace Game.Screens;

/// <summary>The functions of the screens that the data layer and the battle can call.</summary>
public sealed class UIInterfaceImpl : UIInterface
{
    public GameMode CurrentGameMode => DataManager.Instance.gameMode;

    public void ShowCurrencyConfirmDialog(int itemId, int count, int chargeId, float money, string message, Action<bool> callBack)
        => PushCurrencyConfirmPanel.Show(itemId, count, chargeId, money, message, callBack);

    /// <summary>The battle calls it from its first frame on, when the HUD may not exist yet.</summary>
    public void UpdateMap(bool show, float playerX, float[] enemyXs) => (CommonMgr.mInstance.HUD as GamePanel)?.UpdateMap(show, playerX, enemyXs);

    public void ShowBlackList()
    {
        if (DataManager.Instance.Exists()) BlackListPanel.Show();
    }

    public void ShowTips(string message) => PushPanel.Notify(message);

    public Dictionary<Division, List<RewardAttr>>? GetReward() => ShowGiftBox.Instance?.GetReward();

    public bool GetIsCoreCard(Card card)
    {
        var slots = CardSlotManager.Instance!.GetCardSlotInfosByRoleId((int)DataManager.Instance.CurPlayerId);
        return slots.ElementAtOrDefault(card.cardPos) is { type: not CardAndSlotAttr.全 };
    }

    public List<AttrAdd> GetCardLinkAttrAdd(int roleId)
    {
        var slots = CardSlotManager.Instance!;
        return (slots.GetFinishedCardLinkAttr(roleId) ?? []).SelectMany(link => slots.CardLinkInfos[link].attrAdd).ToList();
    }

    public List<int> GetFinishedCapsuleLink(int roleId) => CardSlotManager.Instance!.GetFinishedCapsuleLink(roleId);

    public int GetCapsuleLinkLevel(int linkId) => CardSlotManager.Instance!.GetCapsuleLinkeLevel(linkId);

    /// <summary>A slot that doesn't exist never opens.</summary>
    public int GetUnLockLv(int roleId, int index)
        => CardSlotManager.Instance!.GetCapsuleSlotInfosByRoleId(roleId).ElementAtOrDefault(index)?.unlockLv ?? int.MaxValue;
}
