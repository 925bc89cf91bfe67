namespace Game.Framework;

/// <summary>
/// The player's items, as the layers below the game see them; gold and diamonds are items too. The game installs its store at start-up.
/// </summary>
public abstract class UDataSupport
{
    /// <summary>Null until the game has installed its store.</summary>
    public static UDataSupport Instance { get; set; } = null!;

    static UDataSupport() => World.AfterReset += () => Instance = null!;

    /// <summary>Unlocks the levels up to this one.</summary>
    public abstract void OpenLevel(int levelTo);
    public abstract int PassedGameLevel { get; }
    public abstract int CurrentGameLevel { get; }
    public abstract bool IsGaming { get; }
    /// <summary>Everything that the player owns, as one text.</summary>
    public abstract string GetPakcageData();
    public abstract int GetItemLevel(int itemId);
    /// <summary>Raises an item to this level; never lowers it.</summary>
    public abstract void UpgradeItemLevel(int itemId, int levelUp);
    public abstract int GetItemCount(int itemId);
    public abstract void AddItemCount(int itemId, int addCount);
    /// <summary>Spends items. Returns false and changes nothing if there are too few, or if the count is 0 or less.</summary>
    public abstract bool UseItemCount(int itemId, int useCount);
    public abstract string GetItemName(int itemId);
    /// <summary>Asks the player to confirm buying currency for real money.</summary>
    public abstract void ShowCurrencyConfirmDialog(int itemId, int count, int chargeId, float moeny, string message, Action<bool> callback);

    public int CoinCount => GetItemCount(UConstants.COIN_ID);
    public void AddCoin(int addCount) => AddItemCount(UConstants.COIN_ID, addCount);
    public bool UseCoin(int useCount) => UseItemCount(UConstants.COIN_ID, useCount);

    public int DiamondCount => GetItemCount(UConstants.DIAMOND_ID);
    public void AddDiamond(int addCount) => AddItemCount(UConstants.DIAMOND_ID, addCount);
    public bool UseDiamond(int useCount) => UseItemCount(UConstants.DIAMOND_ID, useCount);
}
