using System.Numerics;

namespace Engine;

/// <summary>
/// Resizes its object to what the text, image or layout on it needs. The anchored edge stays in place: a list that is anchored at the top
/// grows down.
/// </summary>
[RequiresRect]
public sealed class SizeFitter : Component
{
    private const float MaxSize = 1e5f;

    public bool fitWidth = true;
    public bool fitHeight = true;

    protected internal override void JoinEngine() => UISystem.Fitters.Add(this);
    protected internal override void LeaveEngine() => UISystem.Fitters.Remove(this);

    /// <summary>Resizes the object if its size isn't right. Returns whether it did.</summary>
    internal bool Refresh()
    {
        if (Rect is not { } rect || Object.Get<IPreferredSize>() is not { } sizeSource) return false;
        Vector2 preferredSize;
        try
        {
            preferredSize = sizeSource.PreferredSize;
        }
        catch (Exception error)
        {
            SwitchOff(error.ToString());
            return false;
        }
        // False if a child is stretched to this object's size, so that both grow in each round. False for NaN too.
        var isReasonable = MathF.Abs(preferredSize.X) < MaxSize && MathF.Abs(preferredSize.Y) < MaxSize;
        if (!isReasonable)
        {
            SwitchOff("it grows without end, because something in it is stretched");
            return false;
        }
        var size = new Vector2(fitWidth ? preferredSize.X : rect.Width, fitHeight ? preferredSize.Y : rect.Height);
        if (Vector2.DistanceSquared(size, rect.Size) < 0.0001f) return false;
        rect.Resize(size);
        return true;
    }

    private void SwitchOff(string reason)
    {
        Log.Error($"{this} was switched off: {reason}");
        Enabled = false;
    }
}
