namespace Game.Data;

/// <summary>The statistics of a battle. The battle and the HUD write them, goals and result screens read them.</summary>
public sealed class GameResultData
{
    /// <summary>Seconds.</summary>
    public float gameUsedTime;
    public Dictionary<EnemyType, int> dir_enemyType_killCount = [];
    public int reviveCnt;
    /// <summary>The lowest life that the hero had since the start or the last revival, as a share from 0 to 1.</summary>
    public float hpHave = 1;
    public int enemyWaveCnt;
    public int maxCombo;
    public bool noDead = true;
    public bool reachToEnd;
    public int killPlayerCnt;
    public float playerDamage;
    public float aiderDamage;

    /// <summary>The number of killed monsters. Dropped coins and crystals are counted in the same dictionary, but are no kills.</summary>
    public int MonstersKilled
        => dir_enemyType_killCount.Sum(static kill => kill.Key is EnemyType.CryStal or EnemyType.ThessikCoin ? 0 : kill.Value);

    /// <summary>Adds to the statistics of the current battle, even if this object belongs to an earlier one.</summary>
    public void AddEnemyCount(EnemyType enemyType, int addCount)
    {
        var kills = LevelGoalManager.Instance!.gameResultData.dir_enemyType_killCount;
        kills[enemyType] = kills.GetValueOrDefault(enemyType) + addCount;
    }
}
