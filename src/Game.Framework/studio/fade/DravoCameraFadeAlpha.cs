using System.Numerics;

namespace Dravo.Aid;

/// <summary>A plain color or a picture with increasing opacity.</summary>
public sealed class DravoCameraFadeAlpha : DravoCameraFadeAction
{
    private Color guiColor = Color.White;
    private Sprite? texture;
    private float alpha;

    public void SetTexture(Color textureColorVal)
    {
        guiColor = textureColorVal;
        texture = null;
    }

    public void SetTexture(Sprite textureVal)
    {
        guiColor = Color.White;
        texture = textureVal;
    }

    protected override void OnUpdate(float progressVal) => alpha = progressVal;

    public override void OnGUI(Vector4 guiRect) => Overlay.Picture(guiRect, guiColor.WithAlpha(guiColor.A * alpha), texture);
}
