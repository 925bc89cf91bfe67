namespace Game.Framework;

/// <summary>Lets all effects on and below its object begin later.</summary>
public sealed class Delay : Component
{
    public float delayTime = 1;

    private bool isInit;

    protected override void OnEnabled()
    {
        if (isInit) return;
        isInit = true;
        foreach (var effect in Object.GetAllInChildren<Effect>())
        {
            effect.startDelay = effect.startDelay.Plus(delayTime);
            // Some have begun already.
            effect.Play();
        }
    }
}
