namespace Game.Battle;

public sealed class MoveModeChangeData : HeroZoneData
{
    public PlayerMoveMode moveMode;

    public override void Serialize(DataSerializer data)
    {
        base.Serialize(data);
        data.SerializeEnum("moveMode", ref moveMode);
    }
}

/// <summary>Changes how the hero moves from here on: walking, running, or against the wind.</summary>
public sealed class MoveModeChange : HeroZone, IStorage<MoveModeChangeData>
{
    public PlayerMoveMode moveMode;

    public void Deserialize(MoveModeChangeData data)
    {
        if (data.selfData != null) PlaceZone(data.selfData);
        moveMode = data.moveMode;
    }

    public MoveModeChangeData Serialize() => new() { selfData = TransformTransition.ToData(Transform), moveMode = moveMode };

    protected override void OnHeroEntered(Player hero) => SetMoveMode(moveMode);
}
