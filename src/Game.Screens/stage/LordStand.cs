using System.Numerics;

namespace Game.Screens;

/// <summary>Shows a lord in person on a screen, before its ground. Whatever his build, he fills this rectangle.</summary>
public sealed class LordStand : Component
{
    /// <summary>Models stretch out their arms; who stands there is so much narrower.</summary>
    private const float ArmsDown = 1.5f;

    private SceneObject? lord;

    /// <summary>He roars as he comes, also when he was there already.</summary>
    public void Show(EnemyType type)
    {
        lord.OrNull()?.Destroy();
        lord = Content.Template(UIModelManager.PLAYER_PATH + type)?.Copy(Transform);
        if (lord?.GetInChildren<Figure>(true)?.model is not { } model) return;
        var (body, room) = (model.Meshes[0], Rect!);
        var size = room.Size / new Vector2(body.Max.X - body.Min.X, body.Max.Y);
        lord.Transform.LocalScale = new Vector3(MathF.Min(size.X * ArmsDown, size.Y));
        lord.Transform.LocalPosition = new Vector3(0, room.Min.Y, 0);
        UTakenLayer.Lift(lord, GetInParents<Canvas>(true), 0, 0);
    }
}
