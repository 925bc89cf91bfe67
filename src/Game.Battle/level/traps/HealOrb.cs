namespace Game.Battle;

/// <summary>Heals the player's hero who touches it, and is gone. Companions leave it to him.</summary>
public sealed class HealOrb : Component
{
    /// <summary>Of his whole life.</summary>
    public float share = 0.25f;
    public SoundClip? healAC;

    protected override void OnTriggerEnter(SceneObject other)
    {
        if (other.Get<Player>() is not { IsUser: true } hero) return;
        hero.ChangeCurHp(share * hero.HP, false);
        SoundManager.self?.SetEffectAC(healAC);
        Object.Hide();
    }
}
