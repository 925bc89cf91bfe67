namespace Game;

/// <summary>What the data layer and the battle may ask of the screens.</summary>
public sealed class UIInterfaceImpl : UIInterface
{
    public GameMode CurrentGameMode => DataManager.Instance.gameMode;

    public void ShowCurrencyConfirmDialog(int itemId, int count, int chargeId, float money, string message, Action<bool> callBack)
        => PushCurrencyConfirmPanel.Show(itemId, count, chargeId, money, message, callBack);

    public void UpdateMap(bool show, float playerX, float[] enemyXs) => GamePanel.Instance?.UpdateMap(show, playerX, enemyXs);

    public void ShowBlackList()
    {
        if (DataManager.Instance.Exists()) BlackListPanel.Show();
    }

    public void ShowTips(string message)
        => PushPanel.Show(0, PanelName.无, message, null, null, VideoWatchPos.TipsAccelarateVideo, null);

    public Dictionary<Division, List<RewardAttr>>? GetReward() => ShowGiftBox.Instance?.GetReward();

    // The rules of card and capsule slots come with their screens: until then nothing lies in a slot, and none opens.
    public bool GetIsCoreCard(Card card) => false;
    public List<AttrAdd> GetCardLinkAttrAdd(int roleId) => [];
    public List<int> GetFinishedCapsuleLink(int roleId) => [];
    public int GetCapsuleLinkLevel(int linkId) => 0;
    public int GetUnLockLv(int roleId, int index) => int.MaxValue;
}
