using System.Numerics;

namespace Engine;

/// <summary>
/// Resizes its object to what the text, image or layout on it needs. The anchored edge stays in place: a list that is anchored at the top
/// grows down.
/// </summary>
[RequiresRect]
public sealed class SizeFitter : Component
{
    private const float Endless = 1e5f;

    public bool fitWidth = true;
    public bool fitHeight = true;

    protected internal override void Join() => UISystem.Fitters.Add(this);
    protected internal override void Leave() => UISystem.Fitters.Remove(this);

    /// <summary>Resizes the object if its size isn't right. Returns whether it did.</summary>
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
        // Happens when a child is stretched to this object's size: both would grow in each round.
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
