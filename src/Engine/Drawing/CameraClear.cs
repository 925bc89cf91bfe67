namespace Engine;

/// <summary>What a camera clears before it draws.</summary>
public enum CameraClear
{
    /// <summary>Everything; the sky of the current atmosphere becomes the background.</summary>
    Sky = 1,
    /// <summary>Everything, to the camera's background color.</summary>
    Color = 2,
    /// <summary>Only depth: the camera draws over everything that is there.</summary>
    Depth = 3,
    Nothing = 4,
}
