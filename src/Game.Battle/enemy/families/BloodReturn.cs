namespace Game.Battle;

/// <summary>Heals all monsters around it from time to time.</summary>
public interface IBloodReturn
{
    Enemy GetEnemy { get; }
    /// <summary>From now on it counts to the next time.</summary>
    void InitTm();
}

/// <summary>Both healers kneel down when their time has come and nothing else occupies them, least of all the hero's finisher.</summary>
internal static class Healing
{
    public static void Check(Enemy healer, ref float bloodReturnTm)
    {
        if (Time.Now < bloodReturnTm || GameControl.Instance?.KOEnemy == healer) return;
        if (healer.curStateType is not (Enemy.StateType.Move or Enemy.StateType.Back or Enemy.StateType.Idle)) return;
        bloodReturnTm = float.PositiveInfinity;
        healer.ChangeStateOut(Enemy.StateType.BloodReturn);
    }
}
