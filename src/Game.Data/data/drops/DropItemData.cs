namespace Game.Data;

/// <summary>A drop, or an entry of a drop library.</summary>
public sealed class DropItemData(int itemId, int count, int dropWeights = 10)
{
    public string dataName = "";
    public int itemId = itemId;
    public int count = count;
    public int dropWeights = dropWeights;

    /// <summary>The template of the pickup that is dropped on the battlefield.</summary>
    public string pickupTemplateName
        => UDataManager.GetValueById<UDataItem>(itemId) is { tag: not "currency" } row ? $"EnemyDrop_type{row.stars}" : "EnemyDrop_coin";
}
