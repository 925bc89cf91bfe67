using System.Numerics;

namespace Game;

public sealed class GroundData : IDataSerializable
{
    /// <summary>The scale is the board's size.</summary>
    public TransformData? selfData;
    public SokobanBoxData? sokobanBox;
    public EnemySpringPathData? leftSpring;
    public EnemySpringPathData? rightSpring;
    public bool penetratable;

    public void Serialize(DataSerializer data)
    {
        data.Serialize("selfData", ref selfData);
        data.Serialize("sokobanBox", ref sokobanBox);
        data.Serialize("leftSpring", ref leftSpring);
        data.Serialize("rightSpring", ref rightSpring);
        data.Serialize("penetratable", ref penetratable);
    }
}

/// <summary>A piece of ground. One that can be passed through is solid only while the user's hero stands on it.</summary>
public sealed class GroundBoard : Component
{
    /// <summary>Its place among all boards along the lane.</summary>
    public int index { get; set; }
    /// <summary>They throw monsters on to the next board.</summary>
    public EnemySpringPath? leftSpring { get; private set; }
    public EnemySpringPath? rightSpring { get; private set; }
    /// <summary>The ends of its upper side.</summary>
    public Vector3 pointLeft { get; private set; }
    public Vector3 pointRight { get; private set; }
    public bool isTilt { get; private set; }
    public bool penetratable { get; private set; }
    public ContactBox boxCollider { get; private set; } = null!;

    public void Deserialize(GroundData data)
    {
        boxCollider = Object.Add<ContactBox>();
        data.selfData?.Place(Transform);
        leftSpring = AddSpring(data.leftSpring);
        rightSpring = AddSpring(data.rightSpring);
        penetratable = data.penetratable;
        if (penetratable)
        {
            boxCollider.isTrigger = true;
            this.Listen<PlayerChangeGroundBoard>(PlayerChangeGroundBoard.EVENT_TAG, evt => boxCollider.isTrigger = evt.index != index);
        }
        if (data.sokobanBox != null) Object.Add<SokobanBox>().Deserialize(data.sokobanBox);
    }

    protected override void OnStarted()
    {
        GameControl.Instance?.AddToBoards(this);
        var half = 0.5f * Transform.LocalScale;
        pointLeft = Transform.Position + new Vector3(0, half.Y, -half.Z);
        pointRight = Transform.Position + new Vector3(0, half.Y, half.Z);
        isTilt = Transform.LocalAngles != Vector3.Zero;
    }

    private EnemySpringPath? AddSpring(EnemySpringPathData? data)
    {
        if (data == null) return null;
        var spring = RoadModelConfig.Part<EnemySpringPath>(Transform, "怪物弹簧");
        spring.Deserialize(data);
        return spring;
    }
}
