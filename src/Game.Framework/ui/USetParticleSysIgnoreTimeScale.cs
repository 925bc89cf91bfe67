namespace Game.Framework;

/// <summary>Lets the shown effects below its object run on while the game's time stands still.</summary>
public sealed class USetParticleSysIgnoreTimeScale : Component
{
    protected override void OnCreated()
    {
        foreach (var effect in Object.GetAllInChildren<Effect>()) effect.unscaled = true;
    }
}
