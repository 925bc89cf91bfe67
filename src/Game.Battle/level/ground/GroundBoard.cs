using System.Numerics;

namespace Game.Battle;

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

/// <summary>A piece of ground. One that can be passed through is solid only while the player's hero stands on it.</summary>
public sealed class GroundBoard : Component, IStorage<GroundData>
{
    private const string SpringName = "怪物弹簧";

    /// <summary>Springs that throw monsters onto the next board.</summary>
    public EnemySpringPath? leftSpring;
    public EnemySpringPath? rightSpring;
    public bool penetratable;

    /// <summary>Index among all boards along the lane.</summary>
    public int index { get; set; }
    /// <summary>The ends of the upper side.</summary>
    public Vector3 pointLeft { get; private set; }
    public Vector3 pointRight { get; private set; }
    public bool isTilt { get; private set; }
    public ContactBox boxCollider { get; private set; } = null!;

    public void Deserialize(GroundData data)
    {
        TransformTransition.TransformData2Info(Transform, data.selfData);
        leftSpring = RoadModelConfig.CreatePart<EnemySpringPath, EnemySpringPathData>(Transform, SpringName, data.leftSpring);
        rightSpring = RoadModelConfig.CreatePart<EnemySpringPath, EnemySpringPathData>(Transform, SpringName, data.rightSpring);
        penetratable = data.penetratable;
        // While a level is being authored, all ground is solid.
        if (penetratable && GameControl.Instance != null)
        {
            boxCollider.isTrigger = true;
            this.Listen<PlayerChangeGroundBoard>(PlayerChangeGroundBoard.EVENT_TAG, evt => boxCollider.isTrigger = evt.index != index);
        }
        if (data.sokobanBox != null) Object.Add<SokobanBox>().Deserialize(data.sokobanBox);
    }

    public GroundData Serialize() => new()
    {
        selfData = TransformTransition.ToData(Transform),
        sokobanBox = Get<SokobanBox>()?.Serialize(),
        leftSpring = leftSpring.OrNull()?.Serialize(),
        rightSpring = rightSpring.OrNull()?.Serialize(),
        penetratable = penetratable,
    };

    /// <summary>Authoring: creates a spring, to be assigned as the left or the right one.</summary>
    public EnemySpringPath CreateSpring()
    {
        var spring = RoadModelConfig.CreatePart<EnemySpringPath>(Transform, SpringName);
        spring.CreateSpringPath();
        return spring;
    }

    protected override void OnCreated() => boxCollider = Object.GetOrAdd<ContactBox>();

    protected override void OnStarted()
    {
        GameControl.Instance?.AddToBoards(this);
        var halfSize = 0.5f * Transform.LocalScale;
        pointLeft = Transform.Position + new Vector3(0, halfSize.Y, -halfSize.Z);
        pointRight = Transform.Position + new Vector3(0, halfSize.Y, halfSize.Z);
        isTilt = Transform.LocalAngles != Vector3.Zero;
    }
}
