using System.Numerics;

namespace Game.Battle;

/// <summary>Sets the fog of a scene, and remembers the scene's own fog while a temporary one is shown.</summary>
public sealed class FogStateManager : Component
{
    private static FogStateManager? instance;

    private bool sceneFogState;
    private FogSettingConfig? sceneFogData;

    public static FogStateManager? Instance => instance.Exists() ? instance : instance = World.First<FogStateManager>();

    public void SetFog(bool isOpen, FogSettingConfig data, bool isTemp)
    {
        Show(isOpen, data);
        if (!isTemp) (sceneFogState, sceneFogData) = (isOpen, data);
    }

    public void SwitchFog(bool isOpen, bool isTemp)
    {
        DrawWorld.Fog = isOpen;
        if (!isTemp) sceneFogState = isOpen;
    }

    public void ResumeFog() => Show(sceneFogState, sceneFogData);

    private static void Show(bool isOpen, FogSettingConfig? data)
    {
        DrawWorld.Fog = isOpen;
        if (data is not { fogColor: var colour }) return;
        DrawWorld.Atmosphere = DrawWorld.Atmosphere with
        {
            FogColour = new Vector3(colour.R, colour.G, colour.B), FogRange = new Vector2(data.startDis, data.endDis),
        };
    }
}
