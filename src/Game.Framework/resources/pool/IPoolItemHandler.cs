namespace Game.Framework;

/// <summary>Placed beside a <see cref="UResourcePool"/>, decides which of its templates the game needs.</summary>
public interface IPoolItemHandler
{
    bool AllowItemHandler(UResourceItem item);
}
