namespace Game.Battle;

/// <summary>Heals the player's hero who touches it, once. Companions can't use it.</summary>
public sealed class HealOrb : Component
{
    /// <summary>Share of the hero's maximum life.</summary>
    public float share = 0.25f;
    public SoundClip? healAC;

    protected override void OnTriggerEnter(SceneObject other)
    {
        if (other.Get<Player>() is not { IsUser: true, curHp: > 0 } hero) return;
        var healAmount = share * hero.HP;
        // Assigned, not added: in the very first battle, relative changes have no effect on a hero who has lost a fifth of his life.
        hero.ChangeCurHp(Math.Min(hero.curHp + healAmount, hero.HP), isAssign: true);
        DamageNumbers.ShowHeal(hero, healAmount);
        SoundManager.self?.SetEffectAC(healAC);
        Object.Hide();
    }
}
