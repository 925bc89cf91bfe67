using System.Numerics;

namespace Game.Battle;

/// <summary>Sets the fog of a scene, and remembers the scene's own fog while a temporary one is shown.</summary>
public sealed class FogStateManager : Component
{
    private static FogStateManager? instance;

    private bool sceneFogState;
    private FogSettingConfig? sceneFogData;

    public static FogStateManager? Instance
    {
        get
        {
            if (!instance.Exists()) instance = World.First<FogStateManager>();
            return instance;
        }
    }

    public void SetFog(bool isOpen, FogSettingConfig data, bool isTemp)
    {
        ApplyFog(isOpen, data);
        if (isTemp) return;
        sceneFogState = isOpen;
        sceneFogData = data;
    }

    public void SwitchFog(bool isOpen, bool isTemp)
    {
        DrawWorld.Fog = isOpen;
        if (!isTemp) sceneFogState = isOpen;
    }

    public void ResumeFog() => ApplyFog(sceneFogState, sceneFogData);

    private static void ApplyFog(bool isOpen, FogSettingConfig? data)
    {
        DrawWorld.Fog = isOpen;
        if (data is not { fogColor: var color }) return;
        DrawWorld.Atmosphere = DrawWorld.Atmosphere with
        {
            FogColor = new Vector3(color.R, color.G, color.B), FogRange = new Vector2(data.startDis, data.endDis),
        };
    }
}
