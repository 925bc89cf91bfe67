using System.Numerics;

namespace Game.Screens;

/// <summary>
/// The hero between the slots. On the page for upgrading slots, the camera moves to the part of the body that the selected slot protects.
/// </summary>
public sealed partial class DevicesPanelNew
{
    private const float FlySeconds = 0.45f;
    private const float Close = 2.6f;
    /// <summary>The height of the head, to which the lines from the slots lead. Heroes of any size or posture are scaled to it.</summary>
    private const float HeadHeight = 1.77f;

    /// <summary>Holds the town and the hero.</summary>
    public SceneObject obj_bgMove;
    public UIModelItem uiModelItem;
    /// <summary>The background, which moves with the camera, but less than the hero.</summary>
    public UIRect town;
    /// <summary>The podium with the hero's place on it.</summary>
    public SceneObject podium;
    /// <summary>The parts of the hero's body, by slot.</summary>
    public UIRect[] parts = [];
    /// <summary>Where a part is shown when the camera is close: the middle of the ring.</summary>
    public Vector2 middle;

    private static readonly Vector3 Front = new(0, 180, 0);
    /// <summary>The joint of the part that each slot protects.</summary>
    private static readonly string[] Joints = ["head", "chest", "knee.L", "chest", "hand.L", "hips"];

    private int? seen;
    private Figure? body;

    private void ShowHero()
    {
        obj_bgMove.Show();
        uiModelItem.ShowUIModel(playerId, -1, false);
        if (uiModelItem.dir_uiModel.GetValueOrDefault(uiModelItem.curUIModelId) is not { } shown) return;
        body = shown.GetInChildren<Figure>(true);
        // Keep the hero still, so that the lines end at the right places.
        shown.Get<UIRole>()?.SetModelAnim(ModelAnimType.UiIdle, true);
        if (OnPodium("head") is { Y: > 0 } head) shown.Transform.LocalScale *= HeadHeight / head.Y;
    }

    private void LookAt(int? slot)
    {
        if (slot == seen) return;
        if (slot != null) SoundManager.Play("device.fly");
        seen = slot;
        var (scale, place) = slot is { } part ? (Close, middle - Close * PlaceOf(part)) : (1, Vector2.Zero);
        Fly(uiModelItem.Transform, scale, place);
        Fly(podium.Transform, scale, place);
        // Turn the hero so that the protected part faces the camera.
        var turned = uiModelItem.tF_UIModelParent[0];
        Tween.KillAll(turned);
        Tween.LocalRotation(turned, slot is { } side ? parts[side].LocalAngles : Front, FlySeconds).Eased(Ease.InOutCubic).Unscaled();
        Fly(town, 1 + (scale - 1) / 4, place / 6);
    }

    /// <summary>
    /// Returns where the slot's body part is after the hero has turned. It depends on the pose, because some heroes crouch or cross their
    /// arms.
    /// </summary>
    private Vector2 PlaceOf(int slot)
    {
        if (OnPodium(Joints[slot]) is not { } joint) return parts[slot].AnchoredPosition;
        var stand = uiModelItem.tF_UIModelParent[0];
        var turned = stand.LocalPosition + Vector3.Transform(joint * stand.LocalScale, EulerAngles.Rotation(parts[slot].LocalAngles));
        return new Vector2(turned.X, turned.Y);
    }

    private Vector3? OnPodium(string joint)
        => body.OrNull() is { model.Skeleton: { } bones } figure
            ? uiModelItem.tF_UIModelParent[0].InverseTransformPoint(figure.JointToWorld(bones.Find(joint)).Translation) : null;

    private static void Fly(Transform thing, float scale, Vector2 place)
    {
        Tween.KillAll(thing);
        Tween.Scale(thing, scale, FlySeconds).Eased(Ease.InOutCubic).Unscaled();
        Tween.LocalPosition(thing, new Vector3(place, thing.LocalPosition.Z), FlySeconds).Eased(Ease.InOutCubic).Unscaled();
    }
}
