using System.Numerics;

namespace Game.Battle;

/// <summary>Counts a hurt effect while it is shown. Other uses of the same pooled template don't count.</summary>
public sealed class HurtEffectCount : Component
{
    private GameControl? countingBattle;

    public bool IsCounted => countingBattle != null;

    public void Begin(GameControl battle, float size)
    {
        Transform.LocalScale = new Vector3(size);
        countingBattle = battle;
        battle.HurtEffectCount++;
    }

    protected override void OnDisabled()
    {
        if (countingBattle == null) return;
        countingBattle.HurtEffectCount--;
        countingBattle = null;
        Transform.LocalScale = Vector3.One;
    }
}
