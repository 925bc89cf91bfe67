namespace Game;

/// <summary>A stretch of the lane in which something happens to a hero, the first time that one enters it.</summary>
public abstract class HeroZone : Component
{
    protected bool IsUsed { get; private set; }

    protected override void OnTriggerEnter(SceneObject other)
    {
        if (IsUsed || other.GetInParents<Player>() is not { } hero) return;
        IsUsed = true;
        Entered(hero);
    }

    protected abstract void Entered(Player hero);

    protected void Place(TransformData? place)
    {
        RoadModelConfig.AddZone(Object);
        place?.Place(Transform);
    }
}
