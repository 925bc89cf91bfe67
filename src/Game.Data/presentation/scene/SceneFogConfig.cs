namespace Game.Data;

/// <summary>Fog that begins at one distance from the camera and is full at the other.</summary>
public sealed class SceneFogConfig
{
    public bool isOpen;
    public Color fogColor;
    public int startDis;
    public int endDis;
}

/// <summary>The fog that an object of the battle brings.</summary>
public sealed class FogSettingConfig
{
    public Color fogColor;
    public int startDis;
    public int endDis;
}
