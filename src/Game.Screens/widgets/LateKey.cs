namespace Game;

/// <summary>Keeps the key of a new button deaf for a moment: a finger that still hammers in the fight must not press it.</summary>
public sealed class LateKey : Component
{
    public const float Seconds = 0.4f;

    protected override void OnEnabled()
    {
        var key = Get<KeyPress>()!;
        key.Enabled = false;
        Tool.RunDelayed(this, () => key.Enabled = true, Seconds, true);
    }
}
