namespace Game;

public sealed class SkyboxConfigData : IDataSerializable
{
    public string skyBoxName = "";

    public void Serialize(DataSerializer data) => data.Serialize("skyBoxName", ref skyBoxName);
}

/// <summary>The level's own sky.</summary>
public sealed class SkyboxConfig : Component
{
    private string skyBoxName = "";

    public void Deserialize(SkyboxConfigData data) => skyBoxName = data.skyBoxName;

    protected override void OnStarted()
    {
        if (Content.Material("Prefab/Skybox/" + skyBoxName) is { } sky) DrawWorld.Air = SkyMaterial.Read(sky);
    }
}
