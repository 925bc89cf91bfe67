namespace Game.Data;

/// <summary>The data of levels, as it is authored.</summary>
public sealed partial class LevelGoalManager
{
    public sealed class LevelInfor
    {
        /// <summary>Decides the stamina that the level costs.</summary>
        public ChapterType chapterType;
        public LevelGoal[] levelGoals = [];
        public SoundClip? level_bgfight;
        /// <summary>One of these plays while a boss is there.</summary>
        public SoundClip[] boss_bgfight = [];
        public int RecommendPower;
    }

    /// <summary>One goal; each kind reads only its own field.</summary>
    public sealed class LevelGoal
    {
        public ChapterGoalType chapterGoalType;
        public float limitTm;
        public EnemyGoal[] enemyGoal = [];
        public int reviveCount;
        /// <summary>The share of the hero's life that must be left, from 0 to 1.</summary>
        public float hpSurplus;
        public int waveMutiple;
        public int comboCount;
        public int enemyKillCnt;
        public int playerKillCnt;
    }

    public sealed class EnemyGoal
    {
        public EnemyType enmeyType;
        public int enemyMount;
    }

    /// <summary>The level's button on the map.</summary>
    public sealed class LevelItemInfor
    {
        public string levelSpriteName = "";
        public string levelName = "";
        /// <summary>A picture from the world of its map page.</summary>
        public string worldSpriteName = "";
        public string rewardPieceName_easy = "";
        public string rewardPieceName_hard = "";
        /// <summary>The number of hard levels to pass before this level unlocks on normal difficulty.</summary>
        public int unLockHardLv_easyMode;
        /// <summary>The number of normal levels to pass before this level unlocks on hard difficulty.</summary>
        public int unLockEasyLv_hardMode;
    }
}
