namespace Game;

public sealed class FogSettingData : IDataSerializable
{
    public Color fogColor;
    /// <summary>In hundredths.</summary>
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
public sealed class FogSetting : Component
{
    private const int Hundred = 100;

    private FogSettingData data = new();

    public void Deserialize(FogSettingData data) => this.data = data;

    protected override void OnStarted() => SetFog();

    public void SetFog()
    {
        var fog = new SceneFogConfig { isOpen = true, fogColor = data.fogColor, startDis = data.startDis / Hundred, endDis = data.endDis / Hundred };
        EnvirmentManager.Instance?.SetFog(fog, 1, false);
    }
}
