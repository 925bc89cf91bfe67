namespace Game.Data;

/// <summary>What the data layer and the battle need from the screens.</summary>
public interface UIInterface
{
    GameMode CurrentGameMode { get; }

    /// <summary>Whether the card is in a slot that only accepts one element.</summary>
    bool GetIsCoreCard(Card card);

    /// <summary>Asks the player to confirm a purchase of currency; answers true or false.</summary>
    void ShowCurrencyConfirmDialog(int itemId, int count, int chargeId, float money, string message, Action<bool> callBack);

    /// <summary>The bonuses of every completed card link of a hero, in link order.</summary>
    List<AttrAdd> GetCardLinkAttrAdd(int roleId);

    /// <summary>Updates the small map of the battle. Positions are measured along the level.</summary>
    void UpdateMap(bool show, float playerX, float[] enemyXs);

    void ShowBlackList();
    void ShowTips(string message);

    /// <summary>The division rewards of the gift configuration; null or empty when there are none.</summary>
    Dictionary<Division, List<RewardAttr>>? GetReward();

    /// <summary>The capsule links that a hero has completed.</summary>
    List<int> GetFinishedCapsuleLink(int roleId);

    int GetCapsuleLinkLevel(int linkId);

    /// <summary>The hero level that unlocks a capsule slot.</summary>
    int GetUnLockLv(int roleId, int index);
}
