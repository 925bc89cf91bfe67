using System.Numerics;

namespace Game.Screens;

/// <summary>Shows the model of a lord on a screen, scaled to fill this rectangle.</summary>
public sealed class BossModelView : Component
{
    /// <summary>The models are measured with outstretched arms; a standing lord is narrower by this factor.</summary>
    private const float OutstretchedArmsFactor = 1.5f;

    private SceneObject? lord;

    /// <summary>Creates the model anew even if the lord is already there, so that the roar is played again.</summary>
    public void Show(EnemyType type)
    {
        lord.OrNull()?.Destroy();
        lord = Content.Template(UIModelManager.PLAYER_PATH + type)?.Copy(Transform);
        if (lord?.GetInChildren<Figure>(withHidden: true)?.model is not { } model) return;
        var body = model.Meshes[0];
        var bounds = Rect!;
        var size = bounds.Size / new Vector2(body.Max.X - body.Min.X, body.Max.Y);
        lord.Transform.LocalScale = new Vector3(MathF.Min(size.X * OutstretchedArmsFactor, size.Y));
        lord.Transform.LocalPosition = new Vector3(0, bounds.Min.Y, 0);
        URelativeLayer.PlaceAbove(lord, GetInParents<Canvas>(withHidden: true), canvasOffset: 0, rendererOffset: 0);
    }
}
