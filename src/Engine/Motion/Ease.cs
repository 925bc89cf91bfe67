namespace Engine;

/// <summary>How a change gets going and comes to rest. Level files and templates store the numbers.</summary>
public enum Ease
{
    /// <summary>The usual one: out-quad.</summary>
    Unset,
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InExpo, OutExpo, InOutExpo,
    InCirc, OutCirc, InOutCirc,
    InElastic, OutElastic, InOutElastic,
    InBack, OutBack, InOutBack,
    InBounce, OutBounce, InOutBounce,
    /// <summary>At the end from the first moment.</summary>
    Zero,
    /// <summary>A curve of its own.</summary>
    Custom,
}
