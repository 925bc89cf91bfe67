namespace Game;

/// <summary>Heals the first hero who touches it, and is gone.</summary>
public sealed class HealOrb : Component
{
    /// <summary>Of his whole life.</summary>
    public float share = 0.25f;

    protected override void OnTriggerEnter(SceneObject other)
    {
        if (other.Get<Player>() is not { } hero) return;
        hero.ChangeCurHp(share * hero.HP, false);
        Object.Hide();
    }
}
