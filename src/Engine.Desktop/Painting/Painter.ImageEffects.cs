namespace Engine.Desktop;

/// <summary>Image effects, either on the finished world or on the whole window with its screens.</summary>
internal sealed unsafe partial class Painter
{
    private readonly Dictionary<string, ShaderProgram?> imageShaders = [];
    private readonly ShaderProgram copy = new("full.vs", "copy.fs");
    private readonly List<ImageEffect> onWorld = [];
    private readonly List<ImageEffect> onWindow = [];
    private readonly RenderTarget[] spare = [new(withDepth: false), new(withDepth: false)];

    private void CollectImageEffects()
    {
        onWorld.Clear();
        onWindow.Clear();
        for (var i = 0; i < ImageEffect.Live.Count; i++)
        {
            var effect = ImageEffect.Live[i];
            if (effect.Get<Camera>() is { IsActive: true } camera) (IsOfScreens(camera) ? onWindow : onWorld).Add(effect);
        }
    }

    /// <summary>Applies effects one after the other, and returns the resulting texture.</summary>
    private uint ApplyImageEffects(List<ImageEffect> with, uint picture, int width, int height)
    {
        for (var i = 0; i < with.Count; i++)
        {
            var to = spare[i & 1];
            to.Resize(width, height);
            to.Begin();
            Apply(with[i], picture);
            picture = to.Color;
        }
        return picture;
    }

    private void Apply(ImageEffect effect, uint picture)
    {
        if (!imageShaders.TryGetValue(effect.effect, out var shader))
        {
            if (ShaderProgram.Exists(effect.effect + ".fs")) shader = new ShaderProgram("full.vs", effect.effect + ".fs");
            else Log.Error($"no image effect is named \"{effect.effect}\"");
            imageShaders[effect.effect] = shader;
        }
        shader ??= copy;
        shader.Use();
        shader.SetTexture("scene", 0, picture);
        shader.Set("aspect", Display.Aspect);
        shader.Set("time", DrawWorld.Now);
        foreach (var (name, value) in effect.Values.Numbers) shader.Set(name, value);
        foreach (var (name, value) in effect.Values.Vectors) shader.Set(name, value);
        Fill();
    }
}
