using System.Numerics;

namespace Game.Framework;

/// <summary>Scrolls a material's texture, and restores it at the end.</summary>
public sealed class DravoUVAnim : Component
{
    /// <summary>If empty, the material of its own object.</summary>
    [DravoInspectorLabel("动画材质球")] public Material? animMaterial;
    /// <summary>Texture widths and heights per second.</summary>
    [DravoInspectorLabel("偏移速度")] public Vector2 offsetSpeed = Vector2.One;
    [DravoInspectorLabel("最小偏移")] public Vector2 offsetMin = -Vector2.One;
    [DravoInspectorLabel("最大偏移")] public Vector2 offsetMax = Vector2.One;

    private Vector2 defOffset;
    private Vector2 currOffset;

    public void SetMaterial(Material? animMaterialVal)
    {
        animMaterial = animMaterialVal;
        if (CheckMaterial()) Init();
        else Enabled = false;
    }

    public bool CheckMaterial() => animMaterial?.Picture != null;

    public void Init()
    {
        defOffset = animMaterial!.Offset;
        currOffset = defOffset;
    }

    /// <summary>Wraps an offset that has left its range by one texture size.</summary>
    public static float GetOffset(float offsetVal, float min, float max)
    {
        if (offsetVal > max) return offsetVal - 1;
        if (offsetVal < min) return offsetVal + 1;
        return offsetVal;
    }

    protected override void OnStarted()
    {
        if (Get<Renderer>() is not { } renderer) Enabled = false;
        else if (animMaterial == null) SetMaterial(renderer.material);
    }

    protected override void Update()
    {
        if (!CheckMaterial())
        {
            Enabled = false;
            return;
        }
        var nextOffset = currOffset + offsetSpeed * Time.Step;
        if (offsetSpeed.X != 0) currOffset.X = GetOffset(nextOffset.X, offsetMin.X, offsetMax.X);
        if (offsetSpeed.Y != 0) currOffset.Y = GetOffset(nextOffset.Y, offsetMin.Y, offsetMax.Y);
        animMaterial!.Offset = currOffset;
    }

    protected override void OnDestroyed()
    {
        if (CheckMaterial()) animMaterial!.Offset = defOffset;
    }
}
