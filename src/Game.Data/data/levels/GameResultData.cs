namespace Game.Data;

/// <summary>What has happened in a battle: the HUD and the battle write it, goals and result screens read it.</summary>
public sealed class GameResultData
{
    /// <summary>Seconds.</summary>
    public float gameUsedTime;
    public Dictionary<EnemyType, int> dir_enemyType_killCount = [];
    public int reviveCnt;
    /// <summary>The lowest part of the full life that was left, 0 to 1.</summary>
    public float hpHave = 1;
    public int enemyWaveCnt;
    public int maxCombo;
    public bool noDead = true;
    public bool reachToEnd;
    public int killPlayerCnt;
    public float playerDamage;
    public float aiderDamage;

    /// <summary>Without the coins and crystals that fell, which are counted like monsters.</summary>
    public int MonstersKilled
        => dir_enemyType_killCount.Sum(static kill => kill.Key is EnemyType.CryStal or EnemyType.ThessikCoin ? 0 : kill.Value);

    /// <summary>Counts into the record of the battle in progress.</summary>
    public void AddEnemyCount(EnemyType enemyType, int addCount)
    {
        var kills = LevelGoalManager.Instance!.gameResultData.dir_enemyType_killCount;
        kills[enemyType] = kills.GetValueOrDefault(enemyType) + addCount;
    }
}
