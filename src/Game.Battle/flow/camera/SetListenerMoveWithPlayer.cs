namespace Game.Battle;

/// <summary>Sounds are heard from where the hero stands.</summary>
public sealed class SetListenerMoveWithPlayer : Component
{
    protected override void Update()
    {
        if (GameControl.Instance?.curPlayer is { } hero) Transform.Position = hero.Transform.Position;
    }
}
