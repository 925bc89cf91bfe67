namespace Game.Framework;

/// <summary>
/// The player's items, as the layers below the game see them. Gold and diamonds are items too. The game installs its store at the start.
/// </summary>
public abstract class UDataSupport
{
    /// <summary>Null until then.</summary>
    public static UDataSupport Instance { get; set; } = null!;

    static UDataSupport() => World.Emptied += () => Instance = null!;

    /// <summary>Unlocks the levels up to this one.</summary>
    public abstract void OpenLevel(int levelTo);
    public abstract int PassedGameLevel { get; }
    public abstract int CurrentGameLevel { get; }
    public abstract bool IsGaming { get; }
    /// <summary>All that the player owns, as one text.</summary>
    public abstract string GetPakcageData();
    public abstract int GetItemLevel(int itemId);
    /// <summary>Raises an item to a level; never lowers it.</summary>
    public abstract void UpgradeItemLevel(int itemId, int levelUp);
    public abstract int GetItemCount(int itemId);
    public abstract void AddItemCount(int itemId, int addCount);
    /// <summary>Spends items. With too few of them, or a count of 0 and less, it changes nothing and tells false.</summary>
    public abstract bool UseItemCount(int itemId, int useCount);
    public abstract string GetItemName(int itemId);
    /// <summary>Asks the player whether to buy currency for money.</summary>
    public abstract void ShowCurrencyConfirmDialog(int itemId, int count, int chargeId, float moeny, string message, Action<bool> callback);

    public int CoinCount => GetItemCount(UConstants.COIN_ID);
    public void AddCoin(int addCount) => AddItemCount(UConstants.COIN_ID, addCount);
    public bool UseCoin(int useCount) => UseItemCount(UConstants.COIN_ID, useCount);

    public int DiamondCount => GetItemCount(UConstants.DIAMOND_ID);
    public void AddDiamond(int addCount) => AddItemCount(UConstants.DIAMOND_ID, addCount);
    public bool UseDiamond(int useCount) => UseItemCount(UConstants.DIAMOND_ID, useCount);
}
