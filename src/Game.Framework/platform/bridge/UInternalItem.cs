namespace Game.Framework;

/// <summary>An item with its count.</summary>
public sealed class UInternalItem(int itemId = 0, int count = 0)
{
    public int itemId = itemId;
    public int Count = count;
}
