namespace Game.Battle;

/// <summary>A door, lift or trap as the place of the running level builds it.</summary>
public sealed class LevelPart : Component
{
    public const string Shared = "common";

    public string part = "";

    /// <summary>The place whose manner holds now.</summary>
    public static string Manner { get; set; } = Shared;

    private PlacePart? built;

    /// <summary>0 at rest, 1 done.</summary>
    public float Phase
    {
        get => built?.phase ?? 0;
        set
        {
            if (built != null) built.phase = value;
        }
    }

    /// <summary>Seconds from rest to done.</summary>
    public float Seconds => built?.Seconds ?? 0;

    /// <summary>Goes on towards its end, or back to rest, so fast that all of it takes so many seconds.</summary>
    public void Advance(float seconds, bool back = false)
    {
        var step = seconds > 0 ? Time.Step / seconds : 1;
        Phase = Math.Clamp(Phase + (back ? -step : step), 0, 1);
    }

    /// <summary>A pool may lend it again in another place.</summary>
    protected override void OnEnabled()
    {
        if (built.OrNull() is { } old)
        {
            if (old.place == Manner) return;
            old.Object.Destroy();
        }
        var look = new SceneObject(part, Transform);
        look.Hide();
        built = look.Add<PlacePart>();
        (built.place, built.part) = (Manner, part);
        look.Show();
    }
}
