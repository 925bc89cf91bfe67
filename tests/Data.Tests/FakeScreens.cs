namespace Game.Tests;

/// <summary>Screens that return the answers set by a test.</summary>
public sealed class FakeScreens : UIInterface
{
    public List<AttrAdd> CardLinks { get; } = [];
    public List<int> CapsuleLinks { get; } = [];
    public List<string> Tips { get; } = [];
    public Dictionary<Division, List<RewardAttr>> SeasonRewards { get; } = [];

    public GameMode CurrentGameMode => GameMode.None;
    public bool GetIsCoreCard(Card card) => false;
    public void ShowCurrencyConfirmDialog(int itemId, int count, int chargeId, float money, string message, Action<bool> callBack)
        => callBack(true);
    public List<AttrAdd> GetCardLinkAttrAdd(int roleId) => CardLinks;
    public void UpdateMap(bool show, float playerX, float[] enemyXs) { }
    public void ShowBlackList() { }
    public void ShowTips(string message) => Tips.Add(message);
    public Dictionary<Division, List<RewardAttr>> GetReward() => SeasonRewards;
    public List<int> GetFinishedCapsuleLink(int roleId) => CapsuleLinks;
    public int GetCapsuleLinkLevel(int linkId) => 1;
    public int GetUnLockLv(int roleId, int index) => 1;
}
