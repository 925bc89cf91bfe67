using System.Collections;

namespace Game.Framework;

/// <summary>Destroys its object after some seconds of game time.</summary>
public sealed class AutoDestroy : Component
{
    public float duration = 5;

    protected override void OnStarted() => StartRoutine(DestroyAfterDelay());

    private IEnumerator DestroyAfterDelay()
    {
        yield return Wait.Seconds(duration);
        Object.Destroy();
    }
}
