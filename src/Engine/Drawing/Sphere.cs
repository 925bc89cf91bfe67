using System.Numerics;

namespace Engine;

/// <summary>
/// A bounding sphere. It isn't a tuple, because the runtime would put the radius first, which slows down reading both thousands of times
/// per frame.
/// </summary>
public readonly record struct Sphere(Vector3 Center, float Radius);
