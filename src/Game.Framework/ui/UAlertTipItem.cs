namespace Game.Framework;

/// <summary>A short notice that floats over the screens.</summary>
[RequiresRect]
public abstract class UAlertTipItem : Component
{
    public abstract void SetText(string tip);
}
