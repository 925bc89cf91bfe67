using System.Numerics;

namespace Game.Screens;

/// <summary>
/// Shows the menu stage while no other scene is visible, and moves its camera: from the heroes of the title to the one on the podium and
/// back, with a slight sway.
/// </summary>
public sealed class StageView : Component
{
    private const float ReferenceHeight = 2.3f;

    /// <summary>Everything that is visible on the stage.</summary>
    public SceneObject world;
    /// <summary>The heroes behind the title.</summary>
    public SceneObject cast;
    /// <summary>The grounds for heroes and for bosses.</summary>
    public SceneObject town;
    public SceneObject waste;
    /// <summary>Carries the camera.</summary>
    public Transform rig;
    public Transform titleMark;
    public Transform stageMark;
    public Transform bossMark;
    /// <summary>Seconds from one mark to the other.</summary>
    public float travel = 1.2f;
    /// <summary>How far the camera sways to the side and up, in units, and how long one sway takes.</summary>
    public Vector3 sway = new(0.05f, 0.03f, 11);
    /// <summary>How the camera moves back, up and aside for each unit by which a hero is taller than usual.</summary>
    public Vector3 fit = new(0.98f, 0.3f, 0.085f);

    private UIModelSceneManager stage;
    private Camera stageCamera;
    private float defaultFieldOfView;
    /// <summary>0 at the title, 1 at the podium.</summary>
    private float travelProgress;
    private int measuredModelId = -1;
    private float targetExtraHeight;
    private float currentExtraHeight;
    /// <summary>How far the entrance of a hero has moved the camera.</summary>
    private Vector3 entranceOffset;

    private bool IsBossShown => stage.obj_bossPar.ActiveSelf;
    private bool IsAtPodium => stage.obj_totalModel.ActiveSelf;
    private static bool IsTitleShown => UPanelManager.Instance?.IsOpen(nameof(MainPanel)) == true;

    protected override void OnStarted()
    {
        stage = Get<UIModelSceneManager>()!;
        stageCamera = rig.Object.GetInChildren<Camera>(withHidden: true)!;
        defaultFieldOfView = stageCamera.fieldOfView;
        travelProgress = IsAtPodium ? 1 : 0;
        MoveCamera();
    }

    protected override void Update()
    {
        var isVisible = IsOnlyCamera();
        if (isVisible != world.ActiveSelf)
        {
            world.SetActive(isVisible);
            if (isVisible) stage.RestoreSky();
        }
        if (!isVisible) return;
        town.SetActive(!IsBossShown);
        waste.SetActive(IsBossShown);
        cast.SetActive(!IsAtPodium && IsTitleShown);
        MeasureHero();
        // Behind other screens the camera stays where it is.
        if (IsAtPodium || IsTitleShown)
        {
            var step = IsAtPodium ? Time.UnscaledStep : -Time.UnscaledStep;
            travelProgress = Math.Clamp(travelProgress + step / travel, 0, 1);
        }
        MoveCamera();
    }

    /// <summary>
    /// Whether no other camera is live. A battle is checked separately: it has cameras of its own, but for a moment there may be none.
    /// </summary>
    private bool IsOnlyCamera()
    {
        if (DataManager.Instance.isGaming) return false;
        var liveCameras = Camera.Live;
        return liveCameras.Count == 0 || (liveCameras.Count == 1 && liveCameras[0] == stageCamera);
    }

    private void MeasureHero()
    {
        var holder = stage.uiRoleModelItem;
        if (measuredModelId == holder.curUIModelId || holder.dir_uiModel.GetValueOrDefault(holder.curUIModelId) is not { } hero) return;
        measuredModelId = holder.curUIModelId;
        if (hero.GetInChildren<Figure>(withHidden: true)?.model is { } model) targetExtraHeight = model.Meshes[0].Max.Y - ReferenceHeight;
    }

    private void MoveCamera()
    {
        // A narrow window shows more above and below, so that nothing is cut off at the sides.
        var narrowFactor = MathF.Max(1, Display.DesignAspect / Display.Aspect);
        stageCamera.fieldOfView = MathF.Atan(MathF.Tan(defaultFieldOfView * EulerAngles.DegToRad / 2) * narrowFactor) * 2 / EulerAngles.DegToRad;
        var progress = Ease.InOutCubic.Evaluate(travelProgress);
        var mark = IsBossShown ? bossMark : stageMark;
        currentExtraHeight += (targetExtraHeight - currentExtraHeight) * 0.15f;
        var position = Vector3.Lerp(titleMark.LocalPosition, mark.LocalPosition, progress);
        if (!IsBossShown) position += fit * (currentExtraHeight * progress);
        rig.LocalRotation = Quaternion.Slerp(titleMark.LocalRotation, mark.LocalRotation, progress);
        var swayAngle = Time.RealNow / sway.Z * Math.Tau;
        var swayOffset = new Vector3((float)Math.Sin(swayAngle) * sway.X, (float)Math.Sin(swayAngle * 1.7) * sway.Y, 0);
        entranceOffset += (EntranceOffset() - entranceOffset) * 0.15f;
        rig.LocalPosition = position + Vector3.Transform(swayOffset + entranceOffset, rig.LocalRotation);
    }

    /// <summary>Returns the offset that the current hero's entrance gives the camera.</summary>
    private Vector3 EntranceOffset()
    {
        var holder = stage.uiRoleModelItem;
        var entrance = holder.dir_uiModel.GetValueOrDefault(holder.curUIModelId).OrNull()?.Get<UIRole>()?.cameraAnim;
        return entrance is { Object.ActiveInTree: true } ? entrance.Transform.Children[0].LocalPosition : Vector3.Zero;
    }
}
