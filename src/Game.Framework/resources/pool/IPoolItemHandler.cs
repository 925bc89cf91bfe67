namespace Game.Framework;

/// <summary>Stands beside a <see cref="UResourcePool"/> and decides which of its templates the game needs.</summary>
public interface IPoolItemHandler
{
    bool AllowItemHandler(UResourceItem item);
}
