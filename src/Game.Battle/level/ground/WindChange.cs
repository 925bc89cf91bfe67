namespace Game.Battle;

public sealed class WindChangeData : HeroZoneData
{
    public WindDirection windDirection;

    public override void Serialize(DataSerializer data)
    {
        base.Serialize(data);
        data.SerializeEnum("windDirection", ref windDirection);
    }
}

/// <summary>Changes the direction of the wind from here on.</summary>
public sealed class WindChange : HeroZone, IStorage<WindChangeData>
{
    public WindDirection windDirection;

    public void Deserialize(WindChangeData data)
    {
        PlaceZone(data.selfData);
        windDirection = data.windDirection;
    }

    public WindChangeData Serialize() => new() { selfData = TransformTransition.ToData(Transform), windDirection = windDirection };

    protected override void OnHeroEntered(Player hero)
    {
        if (GameControl.Instance is { } battle) battle.curWindDirection = windDirection;
        SoundManager.self?.SetPlayloopAC(windDirection == WindDirection.None ? null : Sounds.Clip("elements/wind"));
        SetMoveMode(windDirection == WindDirection.None ? PlayerMoveMode.RunMode : PlayerMoveMode.WindRun);
    }
}
