namespace Game;

/// <summary>Closes as soon as it is shown.</summary>
public sealed class ClosingDoor : Component
{
    private LevelPart? part;

    protected override void OnEnabled()
    {
        part ??= Get<LevelPart>();
        if (part != null) part.Phase = 0;
    }

    protected override void Update() => part?.Advance(part.Seconds);
}
