namespace Game.Battle;

/// <summary>A zone in a level file. The scale is its size.</summary>
public abstract class HeroZoneData : IDataSerializable
{
    public TransformData? selfData;

    public virtual void Serialize(DataSerializer data) => data.Serialize("selfData", ref selfData);
}

/// <summary>A zone on the lane that acts once, on the first hero who enters it.</summary>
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

    /// <summary>Changes how the player's hero moves, even if another hero entered the zone.</summary>
    protected static void SetMoveMode(PlayerMoveMode mode)
    {
        if (GameControl.Instance?.curPlayer is { } own) (own.moveMode, own.curMoveState) = (mode, MoveState.Idle);
    }
}
