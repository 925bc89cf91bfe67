namespace Game.Battle;

/// <summary>Where a boss stands, as some level files tell it. Battles place theirs by the entries of a wave.</summary>
public sealed class BossClassData : IDataSerializable
{
    public EnemyType enemyType;
    public bool isCreatWithPlayerPos;
    public TransformData? CreatPos;
    public bool IsLeft;
    public float CreatPositionOfView = 1;
    public int enemyLevel;
    public int enemyBuffLevel;
    /// <summary>Files don't hold it.</summary>
    public EnemyComeAnimation enemyCome;
    public bool isKeyEnemy;
    public float firstWaveDelay = 5;
    public float waveDelay = 10;

    public void Serialize(DataSerializer data)
    {
        data.SerializeEnum("enemyType", ref enemyType);
        data.Serialize("isCreatWithPlayerPos", ref isCreatWithPlayerPos);
        data.Serialize("CreatPos", ref CreatPos);
        data.Serialize("IsLeft", ref IsLeft);
        data.Serialize("CreatPositionOfView", ref CreatPositionOfView);
        data.Serialize("enemyLevel", ref enemyLevel);
        data.Serialize("enemyBuffLevel", ref enemyBuffLevel);
        data.Serialize("isKeyEnemy", ref isKeyEnemy);
        data.Serialize("firstWaveDelay", ref firstWaveDelay);
        data.Serialize("waveDelay", ref waveDelay);
    }
}
