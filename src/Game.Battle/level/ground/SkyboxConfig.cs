namespace Game.Battle;

public sealed class SkyboxConfigData : IDataSerializable
{
    public string skyBoxName = "";

    public void Serialize(DataSerializer data) => data.Serialize("skyBoxName", ref skyBoxName);
}

/// <summary>The level's own sky.</summary>
public sealed class SkyboxConfig : Component, IStorage<SkyboxConfigData>
{
    private const string Folder = "Prefab/Skybox";

    public string skyBoxName = "";

    public void Deserialize(SkyboxConfigData data) => skyBoxName = data.skyBoxName;
    public SkyboxConfigData Serialize() => new() { skyBoxName = skyBoxName };

    /// <summary>Authoring: takes over the name of the sky that the scene currently shows.</summary>
    public void GetSkyboxName()
    {
        foreach (var (name, _) in Content.Texts(Folder))
        {
            if (ReadAtmosphere(name) == DrawWorld.Atmosphere) skyBoxName = name;
        }
    }

    protected override void OnStarted()
    {
        if (ReadAtmosphere(skyBoxName) is { } sky) DrawWorld.Atmosphere = sky;
    }

    private static Atmosphere? ReadAtmosphere(string name) => Content.Material($"{Folder}/{name}") is { } sky ? SkyMaterial.Read(sky) : null;
}
