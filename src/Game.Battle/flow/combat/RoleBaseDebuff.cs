using System.Numerics;

namespace Game.Battle;

/// <summary>A debuff or rune state while it lasts.</summary>
public sealed class RoleBaseDebuff
{
    public AttackBuff attackBuff;
    /// <summary>Seconds left.</summary>
    public float duration;
    public Transform? effectObj;
    /// <summary>Time of the last damage tick.</summary>
    public float reducingTm;
    public float interval;
    public float reducingValue;
    public float slowDownPercent;
    public float physicsAddition;
    public float elementAddition;
}

/// <summary>The effect shown on a fighter with a debuff.</summary>
public sealed class BuffEffectInfo
{
    public AttackBuff attackBuff;
    public string buffEffectName = "";
    public Vector3 position;
    public Vector3 rotation;
    public Vector3 scale = Vector3.One;
}
