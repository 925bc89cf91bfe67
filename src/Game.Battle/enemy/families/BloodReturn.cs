namespace Game;

/// <summary>Heals all monsters around it from time to time.</summary>
public interface IBloodReturn
{
    Enemy GetEnemy { get; }
    /// <summary>From now on it counts to the next time.</summary>
    void InitTm();
}

/// <summary>What both healers share: when they may heal, and what holds them up meanwhile.</summary>
internal static class Healing
{
    public static bool MayHeal(Enemy who) => who.curStateType is Enemy.StateType.Move or Enemy.StateType.Back or Enemy.StateType.Idle;

    public static bool IsHealing(Enemy who) => who.curStateType == Enemy.StateType.BloodReturn;

    /// <summary>Kneeling down, it is out of reach.</summary>
    public static bool Kneels(Enemy who) => who.animaInfo.IsName("BloodReturn.Pre");

    /// <summary>Light blows don't disturb it.</summary>
    public static HurtType Felt(HurtType hurt) => hurt is HurtType.Hurt2 or HurtType.Hurt3 ? hurt : HurtType.None;
}
