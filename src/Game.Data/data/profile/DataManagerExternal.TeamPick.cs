using System.Numerics;

namespace Game;

public static partial class DataManagerExternal
{
    /// <summary>The slot whose head was dragged far enough away to leave it; -1 when it goes back.</summary>
    public static int GetMinPVP(this DataManager instance, PVPIcon slot, float x, float y, float threshold)
    {
        var home = slot.pvpIconPos.Transform.Position;
        return Vector2.Distance(new Vector2(home.X, home.Y), new Vector2(x, y)) >= threshold ? slot.pvpIconIndex : -1;
    }
}
