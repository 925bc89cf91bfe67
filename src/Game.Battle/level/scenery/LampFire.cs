namespace Game.Battle;

/// <summary>Fire that wants lamps.</summary>
public sealed class LampFire : Component
{
    private const float Reach = 0.5f;

    protected override void Update()
    {
        foreach (var lamp in World.All<QuayLamp>()) lamp.IsBurning |= MathF.Abs(lamp.Transform.Position.Z - Transform.Position.Z) < Reach;
    }
}
