namespace Game.Battle;

/// <summary>This monster explodes a moment after its death, and burns everyone beside it, monsters as well as heroes.</summary>
public sealed class ZorHulvar : Enemy
{
    /// <summary>The explosion, and the part that deals its damage.</summary>
    public SceneObject? effectObj;
    public SceneObject? hurtObj;

    public override void _OnEnable() => HideExplosion();
    public override void _OnDisable() => HideExplosion();

    public void SetEffect() => effectObj?.Show();
    public void SetHurt() => hurtObj?.Show();

    public override bool GetIsCanReceive(AttackParam attackParam) => curStateType != StateType.Dead && base.GetIsCanReceive(attackParam);

    private void HideExplosion()
    {
        effectObj?.Hide();
        hurtObj?.Hide();
    }
}
