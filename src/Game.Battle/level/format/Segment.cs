namespace Game.Battle;

/// <summary>The content of a level file: ground and mechanisms, monsters, scenery.</summary>
public sealed class Segment : IDataSerializable
{
    public ColliderGroupData[] colliders = [];
    public EnemyGroupData[] enemys = [];
    public BuildGroupData[] builds = [];

    public void Serialize(DataSerializer data)
    {
        data.Serialize("colliders", ref colliders);
        data.Serialize("enemys", ref enemys);
        data.Serialize("builds", ref builds);
    }
}
