using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>Checks whether an object or component is neither null nor destroyed.</summary>
public static class ObjectExtensions
{
    public static bool Exists([NotNullWhen(true)] this SceneObject? obj) => obj is { IsDestroyed: false };

    public static bool Exists([NotNullWhen(true)] this Component? component) => component is { IsDestroyed: false };

    public static bool Exists([NotNullWhen(true)] this Transform? transform) => transform is { Object.IsDestroyed: false };

    /// <summary>The object itself, or null when it is destroyed: for "x.OrNull()?.Name".</summary>
    public static T? OrNull<T>(this T? component) where T : Component => component.Exists() ? component : null;

    public static SceneObject? OrNull(this SceneObject? obj) => obj.Exists() ? obj : null;
}
