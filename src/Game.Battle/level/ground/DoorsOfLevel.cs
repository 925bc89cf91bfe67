namespace Game;

public sealed class DoorsOfLevelData : IDataSerializable
{
    public TransformData? leftDoor;
    public TransformData? rightDoor;

    public void Serialize(DataSerializer data)
    {
        data.Serialize("leftDoor", ref leftDoor);
        data.Serialize("rightDoor", ref rightDoor);
    }
}

/// <summary>The walls at both ends of a level; the camera looks no further.</summary>
public sealed class DoorsOfLevel : Component
{
    public Transform leftDoor { get; private set; } = null!;
    public Transform rightDoor { get; private set; } = null!;

    public void Deserialize(DoorsOfLevelData data)
    {
        (leftDoor, rightDoor) = (Wall("left", data.leftDoor), Wall("right", data.rightDoor));
        CameraManager.Instance?.SetOriDoors([leftDoor, rightDoor]);
    }

    private Transform Wall(string name, TransformData? place)
    {
        var wall = RoadModelConfig.Part<ContactBox>(Transform, name, ConstData.GroundLayer).Transform;
        place?.Place(wall);
        return wall;
    }
}
