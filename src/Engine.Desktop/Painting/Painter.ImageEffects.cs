namespace Engine.Desktop;

/// <summary>Image effects, either on the finished world or on the whole page with its screens.</summary>
internal sealed unsafe partial class Painter
{
    private readonly Dictionary<string, ShaderProgram?> imageShaders = [];
    private readonly ShaderProgram copyShader = new("full.vs", "copy.fs");
    private readonly List<ImageEffect> worldEffects = [];
    private readonly List<ImageEffect> pageEffects = [];
    private readonly RenderTarget[] spareTargets = [new(withDepth: false), new(withDepth: false)];

    private void CollectImageEffects()
    {
        worldEffects.Clear();
        pageEffects.Clear();
        for (var i = 0; i < ImageEffect.Live.Count; i++)
        {
            var effect = ImageEffect.Live[i];
            if (effect.Get<Camera>() is not { IsActive: true } camera) continue;
            if (IsScreenCamera(camera)) pageEffects.Add(effect);
            else worldEffects.Add(effect);
        }
    }

    /// <summary>Applies effects one after the other, and returns the resulting texture.</summary>
    private uint ApplyImageEffects(List<ImageEffect> imageEffects, uint texture, int width, int height)
    {
        for (var i = 0; i < imageEffects.Count; i++)
        {
            // Two targets take turns: each effect reads the one and writes the other.
            var target = spareTargets[i % 2];
            target.Resize(width, height);
            target.Begin();
            ApplyImageEffect(imageEffects[i], texture);
            texture = target.ColorTexture;
        }
        return texture;
    }

    private void ApplyImageEffect(ImageEffect effect, uint texture)
    {
        if (!imageShaders.TryGetValue(effect.effect, out var shader))
        {
            if (ShaderProgram.Exists(effect.effect + ".fs")) shader = new ShaderProgram("full.vs", effect.effect + ".fs");
            else Log.Error($"no image effect is named \"{effect.effect}\"");
            imageShaders[effect.effect] = shader;
        }
        shader ??= copyShader;
        shader.Use();
        shader.SetTexture("scene", 0, texture);
        shader.Set("aspect", Display.Aspect);
        shader.Set("time", DrawWorld.Now);
        foreach (var (name, value) in effect.Values.Numbers) shader.Set(name, value);
        foreach (var (name, value) in effect.Values.Vectors) shader.Set(name, value);
        FillTarget();
    }
}
