namespace Game.Battle;

/// <summary>Heals the player's hero who touches it, and is gone. Companions leave it to him.</summary>
public sealed class HealOrb : Component
{
    /// <summary>Of his whole life.</summary>
    public float share = 0.25f;
    public SoundClip? healAC;

    protected override void OnTriggerEnter(SceneObject other)
    {
        if (other.Get<Player>() is not { IsUser: true, curHp: > 0 } hero) return;
        var gain = share * hero.HP;
        // Set, not added: in the very first battle nothing is added to a life that has run low.
        hero.ChangeCurHp(Math.Min(hero.curHp + gain, hero.HP), true);
        DamageNumbers.ShowHeal(hero, gain);
        SoundManager.self?.SetEffectAC(healAC);
        Object.Hide();
    }
}
