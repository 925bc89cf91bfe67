namespace Engine;

/// <summary>An effect: its layers, and its side effects on the game, such as a shaking camera.</summary>
public sealed class EffectRecipe(string name)
{
    public string Name { get; } = name;
    /// <summary>Frames until the last particle is gone; loops end when they are stopped.</summary>
    public float DurationFrames { get; internal set; }
    public bool Loops { get; internal set; }
    /// <summary>Whether it needs the path of a hand or a foot.</summary>
    public bool HasTrail { get; internal set; }
    /// <summary>Whether anything of it lies on the ground or lands there.</summary>
    public bool HasGround { get; internal set; }
    /// <summary>Frames for which both fighters freeze at a hit.</summary>
    public int PauseFrames { get; internal set; }
    /// <summary>How far the camera shakes, in units.</summary>
    public float Shake { get; internal set; }
    /// <summary>Frames for which the victim is white.</summary>
    public int FlashFrames { get; internal set; }
    /// <summary>Frames for which the whole screen is drawn in two tones.</summary>
    public int InkFrames { get; internal set; }
    /// <summary>
    /// The tone laid over the fighter's own colors while the effect runs; -1 for none. <see cref="CoatOpacity"/> is its opacity.
    /// </summary>
    public int CoatTone { get; internal set; } = -1;
    public float CoatOpacity { get; internal set; }
    /// <summary>The tone of a bright line around the fighter; -1 for none.</summary>
    public int HaloTone { get; internal set; } = -1;
    public string Color { get; internal set; } = "light";
    public List<EffectLayer> Layers { get; } = [];

    /// <summary>The recipes that this one includes, the frames until they begin, and the line that names them.</summary>
    internal List<(string Name, float Delay, string Line)> Includes { get; } = [];
}
