using System.Collections;

namespace Game.Battle;

/// <summary>Removes an effect once nothing of it is visible any more.</summary>
public sealed class ParticleAutoDestroy : Component
{
    private const float Interval = 0.25f;

    public SceneObject? TargetObj;
    public bool isOnlyHide;

    protected override void OnEnabled() => StartRoutine(CheckIfAlive());

    public IEnumerator CheckIfAlive()
    {
        do yield return Wait.Seconds(Interval);
        while (Effect.AnyAlive(Object));
        if (isOnlyHide) (TargetObj ?? Object).Hide();
        else ResourcePool.SetRecycleOrDestroy(TargetObj ?? Object);
    }
}
