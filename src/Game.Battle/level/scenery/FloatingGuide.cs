using System.Numerics;

namespace Game.Battle;

/// <summary>A guide that floats ahead of the hero, above all obstacles, and never comes back.</summary>
public sealed class FloatingGuide : Component
{
    private const float SwingHeight = 0.12f;
    private const float SwingSeconds = 3.4f;
    private const float LeanDegrees = 9;

    public float ahead = 2.7f;
    /// <summary>Above the highest ground under it.</summary>
    public float up = 1.9f;
    /// <summary>How fast it catches up: share of the remaining way per second.</summary>
    public float followRate = 4;

    private Vector3 position;

    protected override void OnEnabled() => position = Transform.Position;

    protected override void Update()
    {
        if (GameControl.Instance?.curPlayer is not { } hero) return;
        var goalZ = Math.Max(position.Z, hero.Transform.Position.Z + ahead);
        var goal = new Vector3(position.X, RoleBase.GetPoint(new Vector3(0, 0, goalZ)).Y + up, goalZ);
        var step = (goal - position) * Math.Min(followRate * Time.Step, 1);
        position += step;
        Transform.Position = position + new Vector3(0, SwingHeight * MathF.Sin(MathF.Tau * Time.Now / SwingSeconds), 0);
        var speed = step.Z / Math.Max(Time.Step, 0.001f);
        Transform.LocalAngles = new Vector3(LeanDegrees * Math.Min(speed, 2), 0, 0);
    }
}
