namespace Game.Battle;

/// <summary>A monster that heals all monsters around it from time to time.</summary>
public interface IBloodReturn
{
    Enemy GetEnemy { get; }
    /// <summary>Restarts the time until the next healing.</summary>
    void InitTm();
}

/// <summary>Starts the healing when it is due and the healer only stands or walks. A healer who waits for the hero's finisher doesn't heal.</summary>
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
