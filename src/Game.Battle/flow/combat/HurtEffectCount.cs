using System.Numerics;

namespace Game.Battle;

/// <summary>Counts a hurt effect while it is shown. Other uses of the same pooled template don't count.</summary>
public sealed class HurtEffectCount : Component
{
    private GameControl? counts;

    public bool IsCounted => counts != null;

    public void Begin(GameControl battle, float size)
    {
        Transform.LocalScale = new Vector3(size);
        counts = battle;
        battle.HurtEffectCount++;
    }

    protected override void OnDisabled()
    {
        if (counts == null) return;
        counts.HurtEffectCount--;
        counts = null;
        Transform.LocalScale = Vector3.One;
    }
}
