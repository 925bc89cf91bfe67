namespace Game.Battle;

/// <summary>Moves with the hero, so that sounds are heard from where he stands.</summary>
public sealed class SetListenerMoveWithPlayer : Component
{
    protected override void Update()
    {
        if (GameControl.Instance?.curPlayer is { } hero) Transform.Position = hero.Transform.Position;
    }
}
