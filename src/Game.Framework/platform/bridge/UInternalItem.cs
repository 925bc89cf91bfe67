namespace Game.Framework;

public sealed class UInternalItem(int itemId = 0, int count = 0)
{
    public int itemId = itemId;
    public int Count = count;
}
