namespace Game.Battle;

/// <summary>A level as its file tells it: ground and mechanisms, monsters, scenery.</summary>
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
