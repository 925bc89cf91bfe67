namespace Game.Battle;

/// <summary>The furnace. Wherever it falls, it bursts a moment later, and whoever stands beside it is burnt, friend or foe.</summary>
public sealed class ZorHulvar : Enemy
{
    /// <summary>The burst, and what it does.</summary>
    public SceneObject? effectObj;
    public SceneObject? hurtObj;

    public override void _OnEnable() => HideBurst();
    public override void _OnDisable() => HideBurst();

    public void SetEffect() => effectObj?.Show();
    public void SetHurt() => hurtObj?.Show();

    public override bool GetIsCanReceive(AttackParam attackParam) => curStateType != StateType.Dead && base.GetIsCanReceive(attackParam);

    private void HideBurst()
    {
        effectObj?.Hide();
        hurtObj?.Hide();
    }
}
