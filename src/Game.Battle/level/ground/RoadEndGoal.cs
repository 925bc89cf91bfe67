namespace Game.Battle;

/// <summary>The end of the road, where reaching it is what the level asks for.</summary>
public sealed class RoadEndGoal : HeroZone
{
    protected override void OnStarted()
    {
        if (GameControl.Instance is { } battle) battle.roadEndGoal = this;
    }

    protected override void Entered(Player hero) => UGameEventDispatcher.dispatcherEvent(this, new UGameEvent(EventTags.PlayerReachEnd));
}
