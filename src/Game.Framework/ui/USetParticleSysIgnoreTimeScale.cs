namespace Game.Framework;

/// <summary>Lets the visible effects below its object continue while game time is paused.</summary>
public sealed class USetParticleSysIgnoreTimeScale : Component
{
    protected override void OnCreated()
    {
        foreach (var effect in Object.GetAllInChildren<Effect>()) effect.unscaled = true;
    }
}
