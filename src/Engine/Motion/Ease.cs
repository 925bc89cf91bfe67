namespace Engine;

/// <summary>The kinds of easing. Level files and templates store the numbers, so the order must not change.</summary>
public enum Ease
{
    /// <summary>The default, the same as <see cref="OutQuad"/>.</summary>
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
    /// <summary>Jumps to the end at once.</summary>
    Zero,
    /// <summary>Follows the tween's own curve.</summary>
    Custom,
}
