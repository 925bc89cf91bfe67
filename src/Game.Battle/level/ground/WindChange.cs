namespace Game;

public sealed class WindChangeData : IDataSerializable
{
    public TransformData? selfData;
    public WindDirection windDirection;

    public void Serialize(DataSerializer data)
    {
        data.Serialize("selfData", ref selfData);
        data.SerializeEnum("windDirection", ref windDirection);
    }
}

/// <summary>From here on the wind blows another way.</summary>
public sealed class WindChange : HeroZone
{
    private WindDirection windDirection;

    public void Deserialize(WindChangeData data)
    {
        Place(data.selfData);
        windDirection = data.windDirection;
    }

    protected override void Entered(Player hero)
    {
        if (GameControl.Instance is not { } battle) return;
        battle.curWindDirection = windDirection;
        if (battle.curPlayer is not { } own) return;
        own.moveMode = windDirection == WindDirection.None ? PlayerMoveMode.RunMode : PlayerMoveMode.WindRun;
        own.curMoveState = MoveState.Idle;
    }
}
