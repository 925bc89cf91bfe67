namespace Game.Tests;

/// <summary>A player's items, with their ids as names.</summary>
public sealed class TestItemStore : UDataSupport
{
    public readonly Dictionary<int, int> Counts = [];
    public readonly Dictionary<int, int> Levels = [];
    public int PassedLevel;
    /// <summary>The last confirmation request for buying currency, and its callback.</summary>
    public (string Message, Action<bool> Callback)? LastConfirmation;

    public override int PassedGameLevel => PassedLevel;
    public override int CurrentGameLevel => PassedLevel + 1;
    public override bool IsGaming => false;
    public override void OpenLevel(int levelTo) => PassedLevel = levelTo;
    public override string GetPakcageData() => "all";
    public override int GetItemLevel(int itemId) => Levels.GetValueOrDefault(itemId);
    public override void UpgradeItemLevel(int itemId, int levelUp) => Levels[itemId] = levelUp;
    public override int GetItemCount(int itemId) => Counts.GetValueOrDefault(itemId);
    public override void AddItemCount(int itemId, int addCount) => Counts[itemId] = GetItemCount(itemId) + addCount;
    public override string GetItemName(int itemId) => itemId < 100 ? $"thing {itemId}" : "";

    public override bool UseItemCount(int itemId, int useCount)
    {
        if (useCount <= 0 || GetItemCount(itemId) < useCount) return false;
        Counts[itemId] -= useCount;
        return true;
    }

    public override void ShowCurrencyConfirmDialog(int itemId, int count, int chargeId, float moeny, string message, Action<bool> callback)
        => LastConfirmation = (message, callback);
}
