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
    private const float Hundred = 100;
    /// <summary>0.53 * 100 is slightly less than 53: without this, each export could lose a hundredth.</summary>
    private const float Slack = 0.01f;

    public Color fogColor;
    public float startDis;
    public float endDis;

    public void Deserialize(FogSettingData data) => (fogColor, startDis, endDis) = (data.fogColor, data.startDis / Hundred, data.endDis / Hundred);

    public FogSettingData Serialize() => new() { fogColor = fogColor, startDis = ToHundredths(startDis), endDis = ToHundredths(endDis) };

    protected override void OnStarted() => SetFog();

    public void SetFog()
    {
        var fog = new SceneFogConfig { isOpen = true, fogColor = fogColor, startDis = (int)startDis, endDis = (int)endDis };
        EnvirmentManager.Instance?.SetFog(fog, 1, false);
    }

    /// <summary>Authoring: takes over the fog that the scene currently shows.</summary>
    public void GetFog()
    {
        var air = DrawWorld.Atmosphere;
        fogColor = new Color(air.FogColour.X, air.FogColour.Y, air.FogColour.Z, 1);
        startDis = air.FogRange.X;
        endDis = air.FogRange.Y;
    }

    private static int ToHundredths(float distance) => (int)(distance * Hundred + Slack);
}
