using System.Numerics;

namespace Engine;

/// <summary>
/// Makes its object as large as the text, image or layout on it needs. The side on which the rectangle hangs stays where it is: a list
/// that hangs at the top grows down.
/// </summary>
[OnScreen]
public sealed class SizeFitter : Component
{
    private const float Endless = 1e5f;

    public bool fitWidth = true;
    public bool fitHeight = true;

    protected internal override void Join() => UISystem.Fitters.Add(this);
    protected internal override void Leave() => UISystem.Fitters.Remove(this);

    /// <summary>Fits when the size is not the right one. Returns whether it did.</summary>
    internal bool Refresh()
    {
        if (Rect is not { } rect || Object.Get<IPreferredSize>() is not { } measured) return false;
        Vector2 wanted;
        try
        {
            wanted = measured.PreferredSize;
        }
        catch (Exception error)
        {
            return Stop(error.ToString());
        }
        // Each round it would take the size of a child that takes its own.
        if (!(MathF.Abs(wanted.X) < Endless && MathF.Abs(wanted.Y) < Endless))
        {
            return Stop("it grows without end, because something in it is stretched");
        }
        var size = new Vector2(fitWidth ? wanted.X : rect.Width, fitHeight ? wanted.Y : rect.Height);
        if (Vector2.DistanceSquared(size, rect.Size) < 0.0001f) return false;
        rect.Resize(size);
        return true;
    }

    private bool Stop(string why)
    {
        Log.Error($"{this} was switched off: {why}");
        Enabled = false;
        return false;
    }
}
