using System.Numerics;

namespace Game.Screens;

/// <summary>
/// Points the player at one control: the screen darkens around it, and only this control can be used, by a click or by its key. Escape ends
/// the step.
/// </summary>
public sealed class GuidePanel : UPanelBase<GuidePanel>
{
    private const float HalfForcedSeconds = 2;
    private const float InducedSeconds = 1;
    private const float IconScale = 1.5f;
    private const float IconDelaySeconds = 0.3f;
    private const float IconSeconds = 1;
    /// <summary>Distance of the speaker from the lower edge of the screen.</summary>
    private const float SpeakerMargin = 28;
    private const float MaxSpeakerWidth = 580;
    /// <summary>A text that fills more than this share of the widest line is broken into two.</summary>
    private const float MaxSingleLineRatio = 0.7f;

    public Guide guide;
    public SceneObject obj_normalGuide;
    /// <summary>The icon that flies to its position on the screen.</summary>
    public Image img_normalIcon;
    public SceneObject obj_leftRole;
    public Text txt_leftText;
    public SceneObject obj_rightRole;
    public Text txt_rightText;

    private GuideInfo? curGuideInfo;
    private Action? callBackShowFinger;
    private Action? callBackExit;
    private PassEventType passEventType;
    private bool isChange;
    private Image img_target;
    private float openTime;
    private float speakerOffset;

    /// <summary>Keys count after a short delay, and only while nothing (such as a pause) covers the hint.</summary>
    private bool IsReady => guide.Object.ActiveSelf && Time.UnscaledNow - openTime > DelayedHotkey.DefaultDelaySeconds
        && UPanelManager.Instance!.TopPanelName == panelName;
    /// <summary>The key of the target; null while it is ignored, as that of a gold button is while the player hammers it.</summary>
    private Hotkey? TargetKey => IsReady && Guide.KeyOf(curGuideInfo!.tf_guideTarget) is { Enabled: true } key ? key : null;
    private bool IsBackHint => guide.Object.ActiveSelf && curGuideInfo is { guideType: GuideType.软引导, tf_guideTarget.Object.Name: "btn_back" };
    /// <summary>Whether the player has left the screen of the target, for example with a key.</summary>
    private bool HasLeftScreen => curGuideInfo?.tf_guideTarget is { } target && target.Exists()
        && target.Object.GetInParents<UVisualPanel>(withHidden: true) is { panelType: UPanelType.普通界面 } targetScreen
        && UPanelManager.Instance!.TopFullScreen(panelName) is { } topScreen && topScreen != targetScreen;
    /// <summary>Whether the screen of the target has a gold button. Buttons of the screen below it don't count.</summary>
    private bool HasGoldButton => curGuideInfo!.tf_guideTarget.Object.GetInParents<UVisualPanel>()!.Object.GetAllInChildren<Hotkey>()
        .Exists(static key => key.action == ScreenKeys.Go && !DelayedHotkey.IsOff(key));

    /// <summary>Shows a step. With <paramref name="isChange"/> the hole keeps the given size instead of the control's own.</summary>
    public static void Show(
        GuideInfo info, PassEventType passEventType, Action? callBackShowFinger, Action? callBackExit,
        int width = 100, int height = 100, bool isChange = false)
    {
        // The target of the last hint may have opened a screen that has a hint of its own.
        EndLeftHint();
        var panel = Open();
        panel.curGuideInfo = info;
        panel.passEventType = passEventType;
        panel.isChange = isChange;
        panel.callBackShowFinger = callBackShowFinger;
        panel.callBackExit = callBackExit;
        panel.guide.onlyClickTarget.Size = new Vector2(width, height);
        panel.Init();
    }

    /// <summary>Lets a new icon fly from the middle of the screen to its position.</summary>
    public static void Show(Image target, Action? callBackExit)
    {
        var panel = Open();
        panel.img_target = target;
        panel.callBackExit = callBackExit;
        panel.InitNormal();
    }

    /// <summary>Ends a soft hint whose screen the player has left. Call it before a hint that depends on the last one.</summary>
    public static void EndLeftHint()
    {
        if (UPanelManager.Instance!.IsOpen(nameof(GuidePanel))) Instance!.EndIfLeft();
    }

    /// <summary>Ends the step as done.</summary>
    public static void HideGuidePanel() => HideStep()?.Invoke();

    /// <summary>Hides the step and returns the action that follows it. That may show the next step, which covers everything again.</summary>
    public static Action? HideStep()
    {
        if (UPanelManager.Instance?.IsOpen(nameof(GuidePanel)) != true) return null;
        var panel = Instance!;
        panel.HidePanelSelf();
        var exitAction = panel.callBackExit;
        panel.callBackExit = null;
        return exitAction;
    }

    public void Init()
    {
        obj_normalGuide.Hide();
        RefreshPanel();
    }

    public void RefreshPanel()
    {
        var step = curGuideInfo!;
        openTime = Time.UnscaledNow;
        guide.Get<Image>()!.Enabled = step.guideType != GuideType.软引导;
        guide.ShowGuide(step.tf_guideTarget, passEventType, isChange);
        Get<CanvasGroup>()!.alpha = step.brightSeconds > 0 ? 0 : 1;
        if (step.brightSeconds > 0) Tool.RunDelayed(this, () => Darken(step), step.brightSeconds, isIgnoreTimeScale: true);
        ShowSpeaker(step);
        if (step.guideType == GuideType.半强制引导) EndAfter(HalfForcedSeconds);
        if (step.guideType == GuideType.诱导式引导) EndAfter(InducedSeconds);
    }

    public void InitNormal()
    {
        Get<CanvasGroup>()!.alpha = 1;
        guide.Object.Hide();
        obj_normalGuide.Show();
        RefreshPanelNormal();
    }

    public void RefreshPanelNormal()
    {
        obj_leftRole.Hide();
        obj_rightRole.Hide();
        var icon = img_normalIcon.Rect!;
        img_normalIcon.sprite = img_target.sprite;
        icon.Size = img_target.Rect!.Size;
        icon.LocalPosition = Vector3.Zero;
        icon.LocalScale = new Vector3(IconScale);
        Tween.Position(icon, img_target.Transform.Position, IconSeconds).Delayed(IconDelaySeconds).Eased(Ease.InQuart).Unscaled()
            .OnDone(HideGuidePanel);
        Tween.Scale(icon, 1, IconSeconds).Delayed(IconDelaySeconds).Eased(Ease.InQuart).Unscaled();
    }

    /// <summary>Called by Escape. If the step isn't visible yet, or points at the back button, the screen below closes too.</summary>
    public override void OnClose()
    {
        var isVisible = Get<CanvasGroup>()!.alpha > 0;
        var isBackHint = IsBackHint;
        HideGuidePanel();
        if (!isVisible || isBackHint) UPanelManager.Instance!.PanelReturn();
    }

    protected override void _OnEnable() => this.Listen(EventTags.SoftGuide, CheckClick);

    /// <summary>An icon whose flight was cut short must not end the next step.</summary>
    protected override void _OnDisable() => Tween.KillAll(img_normalIcon.Transform);

    protected override void Update()
    {
        if (Input.Pressed(Key.MouseLeft)) UGameEventDispatcher.dispatcherEvent(this, new UGameEvent(EventTags.SoftGuide));
        EndIfLeft();
        // The target is gone, so the hint goes too and doesn't count as learned.
        if (guide.Object.ActiveInTree && !guide.HasTarget) HidePanelSelf();
        else PlaceSpeaker();
        if (!Object.ActiveInTree) return;
        if (TargetKey is { } key && Input.Pressed(key.action))
        {
            HideGuidePanel();
            key.HandlePress();
        }
        else if (IsBackHint && IsReady && Input.Pressed(ScreenKeys.Go) && !HasGoldButton)
        {
            // A hint at the back button also takes the Go key, unless a gold button needs it.
            OnClose();
        }
    }

    /// <summary>A soft hint counts as learned however the player goes on, even if the target closed its screen before the hint saw the key.</summary>
    private void EndIfLeft()
    {
        if (guide.Object.ActiveInTree && HasLeftScreen) CheckClick();
    }

    private void CheckClick()
    {
        if (curGuideInfo?.guideType == GuideType.软引导) HideGuidePanel();
    }

    /// <summary>Ends a step that only has to be seen.</summary>
    private void EndAfter(float seconds) => Tool.RunDelayed(this, () =>
    {
        callBackShowFinger?.Invoke();
        HidePanelSelf();
    }, seconds, isIgnoreTimeScale: true);

    private void Darken(GuideInfo step)
    {
        if (curGuideInfo != step) return;
        Get<CanvasGroup>()!.alpha = 1;
        guide.ShowGuide(step.tf_guideTarget, passEventType, isChange);
    }

    private void ShowSpeaker(GuideInfo step)
    {
        var hasSpeaker = step.guideMessage != "";
        obj_leftRole.SetActive(hasSpeaker && step.isLeft);
        obj_rightRole.SetActive(hasSpeaker && !step.isLeft);
        if (!hasSpeaker) return;
        ((UIRect)obj_leftRole.Transform).AnchoredPosition += new Vector2(speakerOffset - step.aside, 0);
        speakerOffset = step.aside;
        var label = step.isLeft ? txt_leftText : txt_rightText;
        label.text = step.guideMessage;
        FitSpeaker(label);
        PlaceSpeaker();
    }

    /// <summary>Makes the speaker's text no wider than it needs to be, in lines of similar length, to cover little of the screen.</summary>
    private static void FitSpeaker(Text label)
    {
        var speaker = (UIRect)label.Transform.Parent!;
        speaker.Width = MaxSpeakerWidth;
        var lineWidth = label.Rect!.Width;
        label.wrap = false;
        var textWidth = label.PreferredSize.X;
        label.wrap = true;
        var lineCount = textWidth < lineWidth * MaxSingleLineRatio ? 1 : MathF.Max(2, MathF.Ceiling(textWidth / lineWidth));
        // A line that breaks before a long word needs some room to spare.
        var requiredWidth = lineCount > 1 ? textWidth / lineCount * 1.15f + label.size : textWidth + 1;
        speaker.Width -= lineWidth - MathF.Min(requiredWidth, lineWidth);
    }

    /// <summary>Puts the speaker at the foot of the screen, or higher if something there must not be covered. The light may still move.</summary>
    private void PlaceSpeaker()
    {
        if (Array.Find([obj_leftRole, obj_rightRole], role => role.ActiveInTree)?.Transform is not UIRect speaker) return;
        speaker.AnchoredPosition = speaker.AnchoredPosition with { Y = SpeakerMargin - speaker.Min.Y };
        var center = new Vector2(speaker.LocalPosition.X, speaker.LocalPosition.Y);
        var lift = guide.RequiredLift(center + speaker.Min, center + speaker.Max, curGuideInfo?.tf_subject as UIRect);
        speaker.AnchoredPosition += new Vector2(0, lift);
    }
}
