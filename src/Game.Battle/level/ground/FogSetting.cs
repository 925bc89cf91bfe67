namespace Game.Battle;

public sealed class FogSettingData : IDataSerializable
{
    public Color fogColor;
    /// <summary>In hundredths of a unit.</summary>
    public int startDis;
    public int endDis;

    public void Serialize(DataSerializer data)
    {
        data.Serialize("fogColor", ref fogColor);
        data.Serialize("startDis", ref startDis);
        data.Serialize("endDis", ref endDis);
    }
}

/// <summary>The level's own fog.</summary>
public sealed class FogSetting : Component, IStorage<FogSettingData>
{
    private const float HundredthsPerUnit = 100;
    /// <summary>0.53 * 100 is slightly less than 53: without this, each export could lose a hundredth.</summary>
    private const float RoundingTolerance = 0.01f;

    public Color fogColor;
    public float startDis;
    public float endDis;

    public void Deserialize(FogSettingData data)
    {
        fogColor = data.fogColor;
        startDis = data.startDis / HundredthsPerUnit;
        endDis = data.endDis / HundredthsPerUnit;
    }

    public FogSettingData Serialize() => new() { fogColor = fogColor, startDis = ToHundredths(startDis), endDis = ToHundredths(endDis) };

    protected override void OnStarted() => SetFog();

    public void SetFog()
    {
        var fog = new SceneFogConfig { isOpen = true, fogColor = fogColor, startDis = (int)startDis, endDis = (int)endDis };
        EnvirmentManager.Instance?.SetFog(fog, speed: 1, isTemp: false);
    }

    /// <summary>Authoring: takes over the fog that the scene currently shows.</summary>
    public void GetFog()
    {
        var atmosphere = DrawWorld.Atmosphere;
        fogColor = new Color(atmosphere.FogColor.X, atmosphere.FogColor.Y, atmosphere.FogColor.Z, 1);
        startDis = atmosphere.FogRange.X;
        endDis = atmosphere.FogRange.Y;
    }

    private static int ToHundredths(float distance) => (int)(distance * HundredthsPerUnit + RoundingTolerance);
}
