using System.Numerics;

namespace Game.Screens;

/// <summary>Shows the model of a boss on a screen, scaled to fill this rectangle.</summary>
public sealed class BossModelView : Component
{
    /// <summary>The models are measured with outstretched arms; a standing boss is narrower by this factor.</summary>
    private const float OutstretchedArmsFactor = 1.5f;

    private SceneObject? boss;

    /// <summary>Creates the model anew even if the boss is already there, so that the roar is played again.</summary>
    public void Show(EnemyType type)
    {
        boss.OrNull()?.Destroy();
        boss = Content.Template(UIModelManager.PLAYER_PATH + type)?.Copy(Transform);
        if (boss?.GetInChildren<Figure>(withHidden: true)?.model is not { } model) return;
        var body = model.Meshes[0];
        var bounds = Rect!;
        var size = bounds.Size / new Vector2(body.Max.X - body.Min.X, body.Max.Y);
        boss.Transform.LocalScale = new Vector3(MathF.Min(size.X * OutstretchedArmsFactor, size.Y));
        boss.Transform.LocalPosition = new Vector3(0, bounds.Min.Y, 0);
        URelativeLayer.PlaceAbove(boss, GetInParents<Canvas>(withHidden: true), canvasOffset: 0, rendererOffset: 0);
    }
}
