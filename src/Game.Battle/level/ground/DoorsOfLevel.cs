using System.Numerics;

namespace Game.Battle;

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

/// <summary>The walls at both ends of a level. They also limit the camera.</summary>
public sealed class DoorsOfLevel : Component, IStorage<DoorsOfLevelData>
{
    private const float NewDoorDistance = 5;

    public Transform leftDoor;
    public Transform rightDoor;

    public void Deserialize(DoorsOfLevelData data)
    {
        leftDoor = CreateWall("left");
        rightDoor = CreateWall("right");
        TransformTransition.TransformData2Info(leftDoor, data.leftDoor);
        TransformTransition.TransformData2Info(rightDoor, data.rightDoor);
        CameraManager.Instance?.SetOriDoors([leftDoor, rightDoor]);
    }

    public DoorsOfLevelData Serialize() => new()
    {
        leftDoor = TransformTransition.ToData(leftDoor),
        rightDoor = TransformTransition.ToData(rightDoor),
    };

    public void CreatDoors()
    {
        leftDoor = CreateBoxCollider(new Vector3(0, 0, -NewDoorDistance));
        rightDoor = CreateBoxCollider(new Vector3(0, 0, NewDoorDistance));
    }

    public Transform CreateBoxCollider(Vector3 localPosition)
    {
        var wall = CreateWall("door");
        wall.LocalPosition = localPosition;
        return wall;
    }

    private Transform CreateWall(string name) => RoadModelConfig.CreatePart<ContactBox>(Transform, name, ConstData.GroundLayer).Transform;
}
