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
        OnHeroEntered(hero);
    }

    protected abstract void OnHeroEntered(Player hero);

    protected void PlaceZone(TransformData? transformData)
    {
        RoadModelConfig.AddZone(Object);
        TransformTransition.TransformData2Info(Transform, transformData);
    }

    /// <summary>Changes how the player's hero moves, even if another hero entered the zone.</summary>
    protected static void SetMoveMode(PlayerMoveMode mode)
    {
        if (GameControl.Instance?.curPlayer is not { } playerHero) return;
        playerHero.moveMode = mode;
        playerHero.curMoveState = MoveState.Idle;
    }
}
