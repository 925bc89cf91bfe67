using System.Numerics;

namespace Game.Screens;

/// <summary>The hero stands among his devices. For a slot that grows the camera flies to the part that it guards.</summary>
public sealed partial class DevicesPanelNew
{
    private const float FlySeconds = 0.45f;
    private const float Close = 2.6f;
    /// <summary>So high is the head to which the threads lead. Here small heroes, giants and those who crouch have theirs there too.</summary>
    private const float HeadHeight = 1.77f;

    /// <summary>The town and the hero.</summary>
    public SceneObject obj_bgMove;
    public UIModelItem uiModelItem;
    /// <summary>What lies behind him moves with the camera, but less.</summary>
    public UIRect town;
    /// <summary>The podium and his place on it.</summary>
    public SceneObject podium;
    /// <summary>The parts of his body, by slot.</summary>
    public UIRect[] parts = [];
    /// <summary>Where the camera puts a part: the middle of the ring.</summary>
    public Vector2 middle;

    private static readonly Vector3 Front = new(0, 180, 0);
    /// <summary>What each slot guards.</summary>
    private static readonly string[] Joints = ["head", "chest", "knee.L", "chest", "hand.L", "hips"];

    private int? seen;
    private Figure? body;

    private void ShowHero()
    {
        obj_bgMove.Show();
        uiModelItem.ShowUIModel(playerId, -1, false);
        if (uiModelItem.dir_uiModel.GetValueOrDefault(uiModelItem.curUIModelId) is not { } shown) return;
        body = shown.GetInChildren<Figure>(true);
        // He keeps still, so that the threads end where they belong.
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
        // He turns to the camera what a slot guards.
        var turned = uiModelItem.tF_UIModelParent[0];
        Tween.KillAll(turned);
        Tween.LocalRotation(turned, slot is { } side ? parts[side].LocalAngles : Front, FlySeconds).Eased(Ease.InOutCubic).Unscaled();
        Fly(town, 1 + (scale - 1) / 4, place / 6);
    }

    /// <summary>Where the hero holds it in his pose, turned as the slot wants him: some crouch or cross their arms.</summary>
    private Vector2 PlaceOf(int slot)
    {
        if (OnPodium(Joints[slot]) is not { } joint) return parts[slot].AnchoredPosition;
        var stand = uiModelItem.tF_UIModelParent[0];
        var turned = stand.LocalPosition + Vector3.Transform(joint * stand.LocalScale, Angles3.Rotation(parts[slot].LocalAngles));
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
