using System.Numerics;

namespace Game.Data;

/// <summary>One step of a screen's motion.</summary>
public sealed class MyAnim
{
    public AnimType type;
    public float delay;
    public float animTime;
    public Ease ease;
    public Curve? curve;
    /// <summary>The step begins with its start value, which shows as soon as the motion is built.</summary>
    public bool isSetStartValue;
    public bool isSetStartFaded;
    /// <summary>A place, a scale, or angles in degrees.</summary>
    public Vector3 startValue;
    public Vector3 endValue;
    public float startFaded;
    public float endFaded;
}

/// <summary>The motion of one part of a screen.</summary>
public sealed class Trans_Anim
{
    public Transform target;
    public MyAnim[] myAnim = [];
}
