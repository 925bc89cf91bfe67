namespace Game.Battle;

/// <summary>Placement of a boss in some level files. Battles place their bosses by the entries of a wave instead.</summary>
public sealed class BossClassData : IDataSerializable
{
    public EnemyType enemyType;
    public bool isCreatWithPlayerPos;
    public TransformData? CreatPos;
    public bool IsLeft;
    public float CreatPositionOfView = 1;
    public int enemyLevel;
    public int enemyBuffLevel;
    /// <summary>Not stored in level files.</summary>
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
