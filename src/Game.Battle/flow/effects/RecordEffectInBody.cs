using System.Numerics;

namespace Game.Battle;

/// <summary>Stands on a fighter's body for an effect that the battle's pool makes there, once.</summary>
public sealed class RecordEffectInBody : Component
{
    public string effectName = "";

    private bool spawn;

    protected override void OnStarted() => PreSpawn();

    public void PreSpawn()
    {
        if (spawn) return;
        spawn = true;
        DataManager.Instance.fightPool.JustSpawn(effectName, Vector3.Zero, Quaternion.Identity, Vector3.One, Transform, true);
    }
}
