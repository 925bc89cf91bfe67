namespace Game.Framework;

/// <summary>Delays the start of all effects on and below its object.</summary>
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
            // Restart effects that are already playing.
            effect.Play();
        }
    }
}
