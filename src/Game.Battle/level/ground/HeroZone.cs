namespace Game.Battle;

/// <summary>A zone in a level file. The scale is its size.</summary>
public abstract class HeroZoneData : IDataSerializable
{
    public TransformData? selfData;

    public virtual void Serialize(DataSerializer data) => data.Serialize("selfData", ref selfData);
}

/// <summary>A stretch of the lane in which something happens to a hero, the first time that one enters it.</summary>
public abstract class HeroZone : Component
{
    protected bool isTrigger { get; private set; }

    protected override void OnTriggerEnter(SceneObject other)
    {
        if (isTrigger || other.Get<Player>() is not { } hero) return;
        isTrigger = true;
        Entered(hero);
    }

    protected abstract void Entered(Player hero);

    protected void Place(TransformData? place)
    {
        RoadModelConfig.AddZone(Object);
        TransformTransition.TransformData2Info(Transform, place);
    }

    /// <summary>Whoever entered, it is the user's hero who goes on in another way.</summary>
    protected static void SetMoveMode(PlayerMoveMode mode)
    {
        if (GameControl.Instance?.curPlayer is { } own) (own.moveMode, own.curMoveState) = (mode, MoveState.Idle);
    }
}
