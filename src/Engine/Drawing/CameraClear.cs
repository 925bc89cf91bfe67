namespace Engine;

/// <summary>What a camera wipes away before it draws.</summary>
public enum CameraClear
{
    /// <summary>Everything; the sky of the current air takes its place.</summary>
    Sky = 1,
    /// <summary>Everything; the camera's background colour takes its place.</summary>
    Color = 2,
    /// <summary>Only depth: what it draws stands before all that is there.</summary>
    Depth = 3,
    Nothing = 4,
}
