using System.Numerics;

namespace Game.Battle;

/// <summary>Placeholder on a fighter's body, where the battle's pool creates an effect once.</summary>
public sealed class RecordEffectInBody : Component
{
    public string effectName = "";
    /// <summary>Authoring: the effect itself, while its position is being adjusted.</summary>
    public Transform? effect;

    private bool spawn;

    protected override void OnStarted() => PreSpawn();

    public void PreSpawn()
    {
        if (spawn) return;
        spawn = true;
        DataManager.Instance.fightPool.JustSpawn(effectName, Vector3.Zero, Quaternion.Identity, Vector3.One, Transform, isAutoShow: true);
    }

    /// <summary>Authoring: takes over the name and position of the effect, which is then no longer needed.</summary>
    public void Copy()
    {
        if (effect == null) return;
        Transform.Position = effect.Position;
        Transform.Rotation = effect.Rotation;
        Transform.LocalScale = effect.LocalScale;
        effectName = effect.Object.Name;
        var autoHide = Object.GetOrAdd<AutoHide>();
        if (effect.Object.Get<AutoHide>() is { } effectAutoHide) autoHide.life = effectAutoHide.life;
        effect = null;
    }
}
