namespace Game.Battle;

/// <summary>A running fire that makes the lamps it passes burst.</summary>
public sealed class LampFire : Component
{
    private const float BurnDistance = 0.5f;

    protected override void Update()
    {
        foreach (var lamp in World.All<QuayLamp>())
        {
            if (MathF.Abs(lamp.Transform.Position.Z - Transform.Position.Z) < BurnDistance) lamp.IsBurning = true;
        }
    }
}
