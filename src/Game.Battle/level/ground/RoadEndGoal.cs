namespace Game.Battle;

/// <summary>The end of the road, in levels whose goal is to reach it.</summary>
public sealed class RoadEndGoal : HeroZone
{
    protected override void OnStarted()
    {
        if (GameControl.Instance is { } battle) battle.roadEndGoal = this;
    }

    protected override void OnHeroEntered(Player hero) => UGameEventDispatcher.dispatcherEvent(this, new UGameEvent(EventTags.PlayerReachEnd));
}
