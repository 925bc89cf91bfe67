using System.Collections;

namespace Game.Data;

/// <summary>The look of the battle's scene: its fog and temporary tints of scenery and sky. It also starts slow motions.</summary>
public sealed partial class EnvirmentManager : Component
{
    /// <summary>The lowest speed of a slow motion. 0 would pause the game.</summary>
    private const float MinTimeScale = 0.001f;

    private static EnvirmentManager? instance;

    /// <summary>The scene's own fog, which is restored after a temporary one.</summary>
    private SceneFogConfig? sceneFogData;
    private bool sceneFogState = true;
    private Tween? colorTweener;
    private Tween? startTweener;
    private Tween? endTween;

    /// <summary>The component of the loaded scene, or null.</summary>
    public static EnvirmentManager? Instance
    {
        get
        {
            if (!instance.Exists()) instance = World.First<EnvirmentManager>();
            return instance;
        }
    }

    /// <summary>
    /// Changes the fog within <paramref name="speed"/> seconds. Unless <paramref name="isTemp"/> is true, it becomes the scene's own fog.
    /// </summary>
    public void SetFog(SceneFogConfig? _data, float speed, bool isTemp)
    {
        if (_data == null) return;
        DrawWorld.Fog = _data.isOpen;
        colorTweener = SceneAtmosphere.TweenFogEnd(_data.endDis, speed, this);
        startTweener = SceneAtmosphere.TweenFogStart(_data.startDis, speed, this);
        endTween = SceneAtmosphere.TweenFogColor(SceneAtmosphere.Rgb(_data.fogColor), speed, this);
        if (isTemp) return;
        sceneFogData = _data;
        sceneFogState = _data.isOpen;
    }

    public void SwitchFog(bool isOpen) => DrawWorld.Fog = isOpen;

    public void ResumeFog()
    {
        DrawWorld.Fog = sceneFogState;
        if (sceneFogData is not { } sceneFog) return;
        SceneAtmosphere.FogColor = SceneAtmosphere.Rgb(sceneFog.fogColor);
        SceneAtmosphere.FogStart = sceneFog.startDis;
        SceneAtmosphere.FogEnd = sceneFog.endDis;
    }

    /// <summary>Slows the game down for <paramref name="duration"/> seconds of real time.</summary>
    public void StartTimeScale(float timeScale, float duration) => StartRoutine(SetTimeScale(timeScale, duration));

    public IEnumerator SetTimeScale(float timeScale, float duration)
    {
        using var slowMotion = GameSpeed.Hold(this, SpeedReason.Effect, MathF.Max(timeScale, MinTimeScale));
        yield return Wait.RealSeconds(duration);
    }
}
