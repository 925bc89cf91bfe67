using System.Numerics;

namespace Game.Screens;

/// <summary>
/// The hero between the slots. On the page for upgrading slots, the camera moves to the part of the body that the selected slot protects.
/// </summary>
public sealed partial class DevicesPanelNew
{
    private const float FlySeconds = 0.45f;
    private const float CloseScale = 2.6f;
    /// <summary>The height of the head, to which the lines from the slots lead. Heroes of any size or posture are scaled to it.</summary>
    private const float HeadHeight = 1.77f;

    /// <summary>Holds the town and the hero.</summary>
    public SceneObject obj_bgMove;
    public UIModelItem uiModelItem;
    /// <summary>The background, which moves with the camera, but less than the hero.</summary>
    public UIRect town;
    /// <summary>The podium, and the spot on it where the hero stands.</summary>
    public SceneObject podium;
    /// <summary>The parts of the hero's body, by slot.</summary>
    public UIRect[] parts = [];
    /// <summary>Where a part is shown when the camera is close: the middle of the ring.</summary>
    public Vector2 middle;

    private static readonly Vector3 FrontAngles = new(0, 180, 0);
    /// <summary>The joint of the part that each slot protects.</summary>
    private static readonly string[] Joints = ["head", "chest", "knee.L", "chest", "hand.L", "hips"];

    private int? focusedSlot;
    private Figure? heroFigure;

    private void ShowHero()
    {
        obj_bgMove.Show();
        uiModelItem.ShowUIModel(playerId, index: -1, async: false);
        if (uiModelItem.dir_uiModel.GetValueOrDefault(uiModelItem.curUIModelId) is not { } heroModel) return;
        heroFigure = heroModel.GetInChildren<Figure>(withHidden: true);
        // Keep the hero still, so that the lines end at the right parts of the body.
        heroModel.Get<UIRole>()?.SetModelAnim(ModelAnimType.UiIdle, onlyIdle: true);
        if (JointPosition("head") is { Y: > 0 } head) heroModel.Transform.LocalScale *= HeadHeight / head.Y;
    }

    private void FocusSlot(int? slot)
    {
        if (slot == focusedSlot) return;
        if (slot != null) SoundManager.Play("device.fly");
        focusedSlot = slot;
        var (scale, position) = slot is { } part ? (CloseScale, middle - CloseScale * PartPosition(part)) : (1, Vector2.Zero);
        FlyTo(uiModelItem.Transform, scale, position);
        FlyTo(podium.Transform, scale, position);
        // Turn the hero so that the protected part faces the camera.
        var turntable = uiModelItem.tF_UIModelParent[0];
        Tween.KillAll(turntable);
        var angles = slot is { } facedSlot ? parts[facedSlot].LocalAngles : FrontAngles;
        Tween.LocalRotation(turntable, angles, FlySeconds).Eased(Ease.InOutCubic).Unscaled();
        FlyTo(town, 1 + (scale - 1) / 4, position / 6);
    }

    /// <summary>
    /// Returns where the slot's body part is after the hero has turned. It depends on the pose, because some heroes crouch or cross their
    /// arms.
    /// </summary>
    private Vector2 PartPosition(int slot)
    {
        if (JointPosition(Joints[slot]) is not { } joint) return parts[slot].AnchoredPosition;
        var turntable = uiModelItem.tF_UIModelParent[0];
        var rotated = turntable.LocalPosition + Vector3.Transform(joint * turntable.LocalScale, EulerAngles.ToQuaternion(parts[slot].LocalAngles));
        return new Vector2(rotated.X, rotated.Y);
    }

    private Vector3? JointPosition(string joint)
        => heroFigure.OrNull() is { model.Skeleton: { } bones } figure
            ? uiModelItem.tF_UIModelParent[0].InverseTransformPoint(figure.JointToWorld(bones.Find(joint)).Translation) : null;

    private static void FlyTo(Transform target, float scale, Vector2 position)
    {
        Tween.KillAll(target);
        Tween.Scale(target, scale, FlySeconds).Eased(Ease.InOutCubic).Unscaled();
        Tween.LocalPosition(target, new Vector3(position, target.LocalPosition.Z), FlySeconds).Eased(Ease.InOutCubic).Unscaled();
    }
}
