namespace Game;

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

    /// <summary>Counts into the record of the battle in progress.</summary>
    public void AddEnemyCount(EnemyType enemyType, int addCount)
    {
        var kills = LevelGoalManager.Instance!.gameResultData.dir_enemyType_killCount;
        kills[enemyType] = kills.GetValueOrDefault(enemyType) + addCount;
    }
}
