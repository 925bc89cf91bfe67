namespace Game.Battle;

/// <summary>A door, lift or trap in the style of the level's place.</summary>
public sealed class LevelPart : Component
{
    public const string Shared = "common";

    public string part = "";

    /// <summary>The place whose style new parts take.</summary>
    public static string Style { get; set; } = Shared;

    private PlacePart? built;

    /// <summary>Progress of the part's movement: 0 at rest, 1 at its end.</summary>
    public float Phase
    {
        get => built?.phase ?? 0;
        set
        {
            if (built != null) built.phase = value;
        }
    }

    /// <summary>Seconds of the whole movement.</summary>
    public float Seconds => built?.Seconds ?? 0;

    /// <summary>Moves on towards the end, or back to rest. The whole movement takes the given seconds.</summary>
    public void Advance(float seconds, bool back = false)
    {
        var step = seconds > 0 ? Time.Step / seconds : 1;
        Phase = Math.Clamp(Phase + (back ? -step : step), 0, 1);
    }

    /// <summary>A pooled part may be reused in a level with another style.</summary>
    protected override void OnEnabled()
    {
        if (built.OrNull() is { } old)
        {
            if (old.place == Style) return;
            old.Object.Destroy();
        }
        var look = new SceneObject(part, Transform);
        look.Hide();
        built = look.Add<PlacePart>();
        built.place = Style;
        built.part = part;
        look.Show();
    }
}
