namespace Game;

public sealed class MoveModeChangeData : IDataSerializable
{
    public TransformData? selfData;
    public PlayerMoveMode moveMode;

    public void Serialize(DataSerializer data)
    {
        data.Serialize("selfData", ref selfData);
        data.SerializeEnum("moveMode", ref moveMode);
    }
}

/// <summary>From here on the hero walks, runs, or fights the wind.</summary>
public sealed class MoveModeChange : HeroZone
{
    private PlayerMoveMode moveMode;

    public void Deserialize(MoveModeChangeData data)
    {
        Place(data.selfData);
        moveMode = data.moveMode;
    }

    protected override void Entered(Player hero)
    {
        if (GameControl.Instance?.curPlayer is { } own) (own.moveMode, own.curMoveState) = (moveMode, MoveState.Idle);
    }
}
