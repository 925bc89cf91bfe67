namespace Game.Framework;

/// <summary>Draws its camera's picture through a material.</summary>
public sealed class DepthSprite : ImageEffect
{
    public Material? mat;

    protected override void OnStarted()
    {
        if (mat == null) Enabled = false;
    }

    protected override void Update()
    {
        effect = mat!.Shader;
        foreach (var (name, value) in mat.Numbers) Values.SetNumber(name, value);
        foreach (var (name, value) in mat.Vectors) Values.SetVector(name, value);
    }
}
