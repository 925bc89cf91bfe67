namespace Game.Battle;

public enum CameraFollowType
{
    None = 0, NormalFollw = 1, TiltFollow = 2, FixedFollow = 3,
}

/// <summary>Axis of a camera shake: depth, along the lane, vertical.</summary>
public enum CameraShakeType
{
    DepthShark = 0, HorizontalShark = 1, VerticalShark = 2,
}

/// <summary>Camera settings for the close-up at the end of a won battle.</summary>
public sealed class CameraProperty
{
    public float distance;
    public float height;
    public float width;
    public float speed;
    public float timeScale = 1;
    /// <summary>Seconds of game time.</summary>
    public float keepTm;
}
