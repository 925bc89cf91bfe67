using System.Numerics;

namespace Game.Battle;

/// <summary>Stands on a fighter's body for an effect that the battle's pool makes there, once.</summary>
public sealed class RecordEffectInBody : Component
{
    public string effectName = "";
    /// <summary>The effect itself, while an author looks for its place.</summary>
    public Transform? effect;

    private bool spawn;

    protected override void OnStarted() => PreSpawn();

    public void PreSpawn()
    {
        if (spawn) return;
        spawn = true;
        DataManager.Instance.fightPool.JustSpawn(effectName, Vector3.Zero, Quaternion.Identity, Vector3.One, Transform, true);
    }

    /// <summary>Stands for the effect from now on, where that was laid out.</summary>
    public void Copy()
    {
        if (effect == null) return;
        (Transform.Position, Transform.Rotation, Transform.LocalScale) = (effect.Position, effect.Rotation, effect.LocalScale);
        effectName = effect.Object.Name;
        var hides = Object.GetOrAdd<AutoHide>();
        if (effect.Object.Get<AutoHide>() is { } own) hides.life = own.life;
        effect = null;
    }
}
