using System.Numerics;

namespace Dravo.Aid;

/// <summary>Fades the screen out and in. It is updated only while there is something to draw.</summary>
public sealed class DravoCameraFade : DravoInstanceMono<DravoCameraFade>
{
    private const float DefaultSeconds = 0.5f;

    public float defDuration = DefaultSeconds;

    /// <summary>Null covers the whole window at any size.</summary>
    private Vector4? guiRect;
    private DravoCameraFadeAction? mfadeAction;

    /// <summary>The look of the cover; white by default.</summary>
    public DravoCameraFadeAction FadeAction { get => mfadeAction ??= new DravoCameraFadeAlpha(); set => mfadeAction = value; }

    public void FadeIn(float durationVal, Action? callback) => Fade(DravoCameraFadeType.In, durationVal, callback);
    /// <summary>Always takes half a second.</summary>
    public void FadeIn(Action? callback) => FadeIn(DefaultSeconds, callback);
    public void FadeOut(float durationVal, Action? callback) => Fade(DravoCameraFadeType.Out, durationVal, callback);
    public void FadeOut(Action? callback) => FadeOut(defDuration, callback);

    /// <summary>The first callback is called while the screen is covered.</summary>
    public void FadeInOut(float durationVal, Action? inCallback, Action? outCallback) => FadeIn(durationVal, () =>
    {
        inCallback?.Invoke();
        FadeOut(durationVal, outCallback);
    });

    public void FadeInOut(Action? inCallback, Action? outCallback) => FadeInOut(defDuration, inCallback, outCallback);

    public void Fade(DravoCameraFadeType fadeTypeVal, float durationVal, Action? callback)
    {
        FadeAction.Fade(fadeTypeVal, durationVal, callback);
        Enabled = true;
    }

    public void SetGUIRect() => guiRect = null;
    /// <summary>Left, top, width and height in pixels.</summary>
    public void SetGUIRect(Vector4 rect) => guiRect = rect;

    protected override void OnInstance()
    {
        Object.SurviveSceneLoads();
        SetGUIRect();
        Enabled = false;
    }

    protected override void Update()
    {
        var isOver = FadeAction.Update(Time.Step);
        if (isOver) Enabled = false;
        else FadeAction.OnGUI(guiRect ?? new Vector4(0, 0, Display.Width, Display.Height));
    }
}
