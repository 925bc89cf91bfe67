using System.Numerics;

namespace Game.Screens;

/// <summary>
/// Shows the menu stage while no other scene is visible, and moves its camera: from the heroes of the title to the one on the podium and
/// back, with a slight sway.
/// </summary>
public sealed class StageView : Component
{
    private const float UsualHeight = 2.3f;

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
    private Camera view;
    private float usualAngle;
    /// <summary>0 at the title, 1 at the podium.</summary>
    private float travelled;
    private int measuredModelId = -1;
    private float wantedExtraHeight;
    private float shownExtraHeight;
    /// <summary>How far the entrance of a hero has moved the camera.</summary>
    private Vector3 entranceOffset;

    protected override void OnStarted()
    {
        stage = Get<UIModelSceneManager>()!;
        view = rig.Object.GetInChildren<Camera>(true)!;
        usualAngle = view.fieldOfView;
        travelled = IsAtPodium ? 1 : 0;
        Follow();
    }

    private bool IsBossShown => stage.obj_bossPar.ActiveSelf;
    private bool IsAtPodium => stage.obj_totalModel.ActiveSelf;
    private static bool IsTitleShown => UPanelManager.Instance?.IsOpen(nameof(MainPanel)) == true;

    protected override void Update()
    {
        var isSeen = IsAlone();
        if (isSeen != world.ActiveSelf)
        {
            world.SetActive(isSeen);
            if (isSeen) stage.RestoreSky();
        }
        if (!isSeen) return;
        town.SetActive(!IsBossShown);
        waste.SetActive(IsBossShown);
        cast.SetActive(!IsAtPodium && IsTitleShown);
        Measure();
        // Behind other screens the camera stays where it is.
        if (IsAtPodium || IsTitleShown) travelled = Math.Clamp(travelled + (IsAtPodium ? Time.UnscaledStep : -Time.UnscaledStep) / travel, 0, 1);
        Follow();
    }

    /// <summary>
    /// Whether no other camera is live. A battle is checked separately: it has cameras of its own, but for a moment there may be none.
    /// </summary>
    private bool IsAlone()
    {
        if (DataManager.Instance.isGaming) return false;
        var live = Camera.Live;
        return live.Count == 0 || live.Count == 1 && live[0] == view;
    }

    private void Measure()
    {
        var holder = stage.uiRoleModelItem;
        if (measuredModelId == holder.curUIModelId || holder.dir_uiModel.GetValueOrDefault(holder.curUIModelId) is not { } hero) return;
        measuredModelId = holder.curUIModelId;
        if (hero.GetInChildren<Figure>(true)?.model is { } model) wantedExtraHeight = model.Meshes[0].Max.Y - UsualHeight;
    }

    private void Follow()
    {
        // A narrow window shows more above and below, so that nothing is cut off at the sides.
        var narrow = MathF.Max(1, Display.DesignAspect / Display.Aspect);
        view.fieldOfView = MathF.Atan(MathF.Tan(usualAngle * EulerAngles.DegToRad / 2) * narrow) * 2 / EulerAngles.DegToRad;
        var share = Ease.InOutCubic.At(travelled);
        var mark = IsBossShown ? bossMark : stageMark;
        shownExtraHeight += (wantedExtraHeight - shownExtraHeight) * 0.15f;
        var place = Vector3.Lerp(titleMark.LocalPosition, mark.LocalPosition, share);
        if (!IsBossShown) place += fit * (shownExtraHeight * share);
        rig.LocalRotation = Quaternion.Slerp(titleMark.LocalRotation, mark.LocalRotation, share);
        var turn = Time.Real / sway.Z * Math.Tau;
        var drift = new Vector3((float)Math.Sin(turn) * sway.X, (float)Math.Sin(turn * 1.7) * sway.Y, 0);
        entranceOffset += (EntranceOffset() - entranceOffset) * 0.15f;
        rig.LocalPosition = place + Vector3.Transform(drift + entranceOffset, rig.LocalRotation);
    }

    /// <summary>Returns the offset that the current hero's entrance gives the camera.</summary>
    private Vector3 EntranceOffset()
    {
        var holder = stage.uiRoleModelItem;
        return holder.dir_uiModel.GetValueOrDefault(holder.curUIModelId).OrNull()?.Get<UIRole>() is { cameraAnim: { Object.ActiveInTree: true } move }
            ? move.Transform.Children[0].LocalPosition : Vector3.Zero;
    }
}
