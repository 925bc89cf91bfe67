using System.Numerics;

namespace Game.Battle;

/// <summary>Scrolls the texture of the object's material.</summary>
public sealed class ChangeMaterialOffest : Component
{
    public float x;
    public float y;
    public bool isIgnoreTimeScale;

    private Vector2 V2;
    private Vector2 speed;

    public void setMove(float moveX, float moveY) => speed = new Vector2(moveX, moveY);

    protected override void OnEnabled() => setMove(x, y);

    protected override void Update()
    {
        V2 += speed * (isIgnoreTimeScale ? Time.UnscaledStep : Time.Step);
        V2 = new Vector2(V2.X % 1, V2.Y % 1);
        if (Get<Renderer>() is { } renderer) renderer.OwnMaterial.Offset = V2;
    }
}
