namespace Game.Battle;

/// <summary>A door, lift or trap in the style of the level's place.</summary>
public sealed class LevelPart : Component
{
    public const string Shared = "common";

    public string part = "";

    /// <summary>The place whose style new parts take.</summary>
    public static string Style { get; set; } = Shared;

    private PlacePart? placePart;

    /// <summary>Progress of the part's movement: 0 at rest, 1 at its end.</summary>
    public float Phase
    {
        get => placePart?.phase ?? 0;
        set
        {
            if (placePart != null) placePart.phase = value;
        }
    }

    /// <summary>Seconds of the whole movement.</summary>
    public float Seconds => placePart?.Seconds ?? 0;

    /// <summary>Moves on towards the end, or back to rest. The whole movement takes the given seconds.</summary>
    public void Advance(float seconds, bool isBackward = false)
    {
        var step = seconds > 0 ? Time.Step / seconds : 1;
        Phase = Math.Clamp(Phase + (isBackward ? -step : step), 0, 1);
    }

    /// <summary>A pooled part may be reused in a level with another style.</summary>
    protected override void OnEnabled()
    {
        if (placePart.OrNull() is { } oldPart)
        {
            if (oldPart.place == Style) return;
            oldPart.Object.Destroy();
        }
        var partObject = new SceneObject(part, Transform);
        partObject.Hide();
        placePart = partObject.Add<PlacePart>();
        placePart.place = Style;
        placePart.part = part;
        partObject.Show();
    }
}
