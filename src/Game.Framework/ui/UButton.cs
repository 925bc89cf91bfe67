using System.Numerics;

namespace Game.Framework;

/// <summary>The button of all screens: it can grow while pressed, pulse for attention, and ignore clicks in quick succession.</summary>
public sealed class UButton : Button
{
    private const double MIN_TIME_BETWEEN_CLICK = 0.3;
    /// <summary>How many pixels the mouse may move between the two clicks of a double click.</summary>
    private const float MaxDoubleClickDistance = 8;

    /// <summary>The sound of a click; empty for a button whose action has its own sound.</summary>
    public string clickSound = "click";

    public bool needChangeScaleOnClick;
    public float scaleMultipleOnClick = 1.2f;
    public float scaleTimeOnClick = 0.3f;
    public Curve animationCurveOnClick = Curve.Linear;

    /// <summary>Pulses; the curve defines one pulse.</summary>
    public bool needChangeScale;
    public float scaleMultiple = 1.2f;
    public float scaleTime = 1;
    public Curve? animationCurve;

    /// <summary>
    /// If set, ignores a click that follows too soon after one on any button, or after its screen has opened by itself: it may have been
    /// meant for the screen before.
    /// </summary>
    public bool canDoubleClick;
    /// <summary>For back buttons, which all have the same position: each of several quick clicks leaves a screen.</summary>
    public bool isBack;

    /// <summary>Logs where each click leads.</summary>
    public bool needSendPageLog;
    public bool isPage;
    public string pagePage = "";
    public string toName = "";
    public string mark = "";

    private static double lastTime;
    private static Vector2 lastClickPosition;
    private static UVisualPanel? lastClickScreen;
    private Vector3 startScale;

    /// <summary>Plays an interface sound by name; set by the sound system.</summary>
    public static Action<string>? SoundPlayer { get; set; }

    /// <summary>Set by the sound system when a sound plays: if the click's action was audible, no click sound is added.</summary>
    public static bool HasPlayedSound { get; set; }

    /// <summary>The last clicked button.</summary>
    public static UButton? current { get; private set; }

    static UButton() => World.AfterReset += () =>
    {
        current = null;
        lastTime = 0;
        lastClickScreen = null;
        SoundPlayer = null;
    };

    public static void PlaySound(string name)
    {
        if (name != "") SoundPlayer?.Invoke(name);
    }

    protected override void OnCreated() => startScale = Transform.LocalScale;

    protected override void OnEnabled() => StartPulse();

    protected override void OnDisabled()
    {
        Tween.KillAll(Transform);
        Transform.LocalScale = startScale;
    }

    public override void OnPointerDown(PointerData data)
    {
        if (needChangeScaleOnClick)
        {
            Tween.KillAll(Transform);
            Transform.LocalScale = startScale;
            Tween.Scale(Transform, startScale * scaleMultipleOnClick, scaleTimeOnClick).Eased(animationCurveOnClick);
        }
        base.OnPointerDown(data);
    }

    public override void OnPointerUp(PointerData data)
    {
        if (needChangeScaleOnClick) Tween.Scale(Transform, startScale, scaleTimeOnClick).Eased(animationCurveOnClick).OnDone(StartPulse);
        base.OnPointerUp(data);
    }

    public override void OnPointerClick(PointerData data)
    {
        // Rounded to whole milliseconds: the difference of two large floating-point values is inexact.
        var secondsSinceClick = Math.Round(Time.RealNow - lastTime, 3);
        var screen = GetInParents<UVisualPanel>();
        // The second click of a double click isn't meant for a button of the screen that the first one has opened.
        var isStrayClick = !isBack && screen != lastClickScreen && Vector2.Distance(data.Position, lastClickPosition) < MaxDoubleClickDistance;
        if (secondsSinceClick < MIN_TIME_BETWEEN_CLICK && (canDoubleClick || isStrayClick)) return;
        if (canDoubleClick && screen is { IsBackDelayed: true }) return;
        current = this;
        lastTime = Time.RealNow;
        lastClickPosition = data.Position;
        lastClickScreen = screen;
        if (needSendPageLog) SendPageLog();
        // The click itself may disable the button.
        var isUsable = IsUsable;
        HasPlayedSound = false;
        base.OnPointerClick(data);
        if (isUsable && !HasPlayedSound) PlaySound(clickSound);
    }

    private void StartPulse()
    {
        if (!needChangeScale) return;
        var pulse = Tween.Scale(Transform, startScale * scaleMultiple, scaleTime).Looped();
        if (animationCurve != null) pulse.Eased(animationCurve);
    }

    private void SendPageLog()
    {
        if (pagePage == "") DravoLog.Error(Name + " 需要发送界面跳转日志，但是没有设置界面名称,发送失败！");
        else if (toName == "") DravoLog.Error(Name + " 需要发送界面跳转日志，但是没有按钮/跳往的界面名称,发送失败！");
        else USDKUtils.ULogSender.SendPageLog(isPage, pagePage, toName, mark);
    }
}
