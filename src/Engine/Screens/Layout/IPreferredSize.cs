using System.Numerics;

namespace Engine;

/// <summary>A component that can say how large its rectangle should be; see <see cref="SizeFitter"/>.</summary>
public interface IPreferredSize
{
    Vector2 PreferredSize { get; }
}
