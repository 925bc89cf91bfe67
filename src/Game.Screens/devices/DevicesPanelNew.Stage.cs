using System.Numerics;

namespace Game.Screens;

/// <summary>The hero stands among his devices. For a slot that grows the camera flies to the part that it guards.</summary>
public sealed partial class DevicesPanelNew
{
    private const float FlySeconds = 0.45f;
    private const float Close = 2.6f;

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

    private int? seen;

    private void ShowHero()
    {
        obj_bgMove.Show();
        uiModelItem.ShowUIModel(playerId, -1, false);
        // He keeps still, so that the threads end where they belong.
        uiModelItem.dir_uiModel.GetValueOrDefault(uiModelItem.curUIModelId)?.Get<UIRole>()?.SetModelAnim(ModelAnimType.UiIdle, true);
    }

    private void LookAt(int? slot)
    {
        if (slot == seen) return;
        if (slot != null) SoundManager.Play("device.fly");
        seen = slot;
        var (scale, place) = slot is { } part ? (Close, middle - Close * parts[part].AnchoredPosition) : (1, Vector2.Zero);
        Fly(uiModelItem.Transform, scale, place);
        Fly(podium.Transform, scale, place);
        // He turns to the camera what a slot guards.
        var turned = uiModelItem.tF_UIModelParent[0];
        Tween.KillAll(turned);
        Tween.LocalRotation(turned, slot is { } side ? parts[side].LocalAngles : Front, FlySeconds).Eased(Ease.InOutCubic).Unscaled();
        Fly(town, 1 + (scale - 1) / 4, place / 6);
    }

    private static void Fly(Transform thing, float scale, Vector2 place)
    {
        Tween.KillAll(thing);
        Tween.Scale(thing, scale, FlySeconds).Eased(Ease.InOutCubic).Unscaled();
        Tween.LocalPosition(thing, new Vector3(place, thing.LocalPosition.Z), FlySeconds).Eased(Ease.InOutCubic).Unscaled();
    }
}
