using System.Collections;
using System.Numerics;

namespace Game.Data;

/// <summary>Darkens or tints everything below its object, and fog and sky, in scenes without an <see cref="EnvirmentManager"/>.</summary>
public sealed class SceneColor : Component
{
    public Color dark;

    private readonly Scenery scenery = new();
    private Vector3 fogcolor;
    private Vector3 skycolor;
    private float fogstart;
    private float fogend;

    private static SceneColor? instance;

    public static SceneColor? Instance => instance.OrNull();

    protected override void OnStarted()
    {
        instance = this;
        SetMesh();
        fogcolor = SceneAtmosphere.FogColor;
        skycolor = SceneAtmosphere.SkyColor;
        fogstart = SceneAtmosphere.FogStart;
        fogend = SceneAtmosphere.FogEnd;
    }

    public void SetMesh()
    {
        scenery.Clear();
        scenery.Collect(Transform);
    }

    public void SetDark()
    {
        if (scenery.IsEmpty) SetMesh();
        scenery.Tint(dark, 1);
    }

    /// <summary>Tints the sky over the whole duration, and everything else within <paramref name="speed"/> seconds.</summary>
    public void SetColor(Color _color, Color fog, float speed, float duration, float start, float end)
    {
        scenery.Tint(_color, speed);
        SceneAtmosphere.TweenSkyColor(skycolor * SceneAtmosphere.Rgb(_color), duration, this);
        TweenFog(SceneAtmosphere.Rgb(fog), start, end, speed);
        StartRoutine(RestColor(speed, duration));
    }

    public IEnumerator RestColor(float speed, float duration)
    {
        yield return Wait.RealSeconds(duration);
        Rest(speed);
    }

    public void Rest(float speed)
    {
        scenery.Rest(speed);
        SceneAtmosphere.TweenSkyColor(skycolor, speed, this);
        TweenFog(fogcolor, fogstart, fogend, speed);
    }

    private void TweenFog(Vector3 color, float start, float end, float seconds)
    {
        SceneAtmosphere.TweenFogEnd(end, seconds, this);
        SceneAtmosphere.TweenFogStart(start, seconds, this);
        SceneAtmosphere.TweenFogColor(color, seconds, this);
    }
}
