using System.Collections;
using System.Numerics;

namespace Game.Data;

/// <summary>Temporary tints of the scene.</summary>
public sealed partial class EnvirmentManager
{
    private readonly List<Transform> sceneParents = [];
    private readonly Scenery scenery = new();
    private Vector3 skycolor;
    private Tween? skyTweener;
    private int activeTints;

    /// <summary>Whether the scene currently shows other colors than its own.</summary>
    private bool IsTinted => activeTints > 0 || skyTweener is { IsDone: false };

    /// <summary>Adds a root whose scenery is tinted too.</summary>
    public void AddParent(Transform parent, bool clearBefore, bool nowRefresh)
    {
        if (clearBefore)
        {
            sceneParents.Clear();
            scenery.Clear();
        }
        sceneParents.Add(parent);
        if (nowRefresh) GetSceneMesh();
    }

    /// <summary>Collects the scenery and its colors.</summary>
    public void GetSceneMesh()
    {
        foreach (var parent in sceneParents) scenery.Collect(parent, IsTinted);
    }

    /// <summary>
    /// Tints scenery and sky within <paramref name="speed"/> seconds, and reverts the tint after <paramref name="duration"/> seconds of real
    /// time.
    /// </summary>
    public void SetColor(Color _color, SceneFogConfig? fogData, float speed, float duration)
    {
        if (!IsTinted) skycolor = SceneAtmosphere.SkyColor;
        skyTweener?.Kill();
        scenery.Tint(_color, speed);
        SceneAtmosphere.SkyColor = skycolor * SceneAtmosphere.Rgb(_color);
        SetFog(fogData, speed, isTemp: true);
        activeTints++;
        StartRoutine(RestColor(speed, duration));
    }

    public IEnumerator RestColor(float speed, float duration)
    {
        yield return Wait.RealSeconds(duration);
        colorTweener?.Kill();
        startTweener?.Kill();
        endTween?.Kill();
        Rest(speed);
        activeTints--;
    }

    /// <summary>Restores the scene's own colors and fog.</summary>
    public void Rest(float speed)
    {
        scenery.Rest(speed);
        if (activeTints > 0) skyTweener = SceneAtmosphere.TweenSkyColor(skycolor, speed, this);
        ResumeFog();
    }

    public void ResetTest() => Rest(1);
}
