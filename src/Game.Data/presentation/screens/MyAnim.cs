using System.Numerics;

namespace Game.Data;

/// <summary>One step of a screen's animation.</summary>
public sealed class MyAnim
{
    public AnimType type;
    public float delay;
    public float animTime;
    public Ease ease;
    public Curve? curve;
    /// <summary>Whether the step begins with its start value, which is set as soon as the animation is created.</summary>
    public bool isSetStartValue;
    public bool isSetStartFaded;
    /// <summary>A position, a scale, or angles in degrees.</summary>
    public Vector3 startValue;
    public Vector3 endValue;
    public float startFaded;
    public float endFaded;
}

/// <summary>The animation of one part of a screen.</summary>
public sealed class Trans_Anim
{
    public Transform target;
    public MyAnim[] myAnim = [];
}
