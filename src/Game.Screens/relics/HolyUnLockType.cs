namespace Game.Screens;

/// <summary>What opens a relic. Member names are text keys.</summary>
public enum HolyUnLockType
{
    玩家等级解锁, 闯关解锁, 神器线性解锁, Always,
}
