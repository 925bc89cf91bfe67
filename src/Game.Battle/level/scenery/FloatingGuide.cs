using System.Numerics;

namespace Game.Battle;

/// <summary>A guide that floats ahead of the hero, above all obstacles, and never comes back.</summary>
public sealed class FloatingGuide : Component
{
    private const float Swing = 0.12f;
    private const float SwingTime = 3.4f;
    private const float Lean = 9;

    public float ahead = 2.7f;
    /// <summary>Above the highest ground under it.</summary>
    public float up = 1.9f;
    /// <summary>How fast it catches up: share of the remaining way per second.</summary>
    public float quickness = 4;

    private Vector3 place;

    protected override void OnEnabled() => place = Transform.Position;

    protected override void Update()
    {
        if (GameControl.Instance?.curPlayer is not { } hero) return;
        var along = Math.Max(place.Z, hero.Transform.Position.Z + ahead);
        var goal = new Vector3(place.X, RoleBase.GetPoint(new Vector3(0, 0, along)).Y + up, along);
        var step = (goal - place) * Math.Min(quickness * Time.Step, 1);
        place += step;
        Transform.Position = place + new Vector3(0, Swing * MathF.Sin(MathF.Tau * Time.Now / SwingTime), 0);
        Transform.LocalAngles = new Vector3(Lean * Math.Min(step.Z / Math.Max(Time.Step, 0.001f), 2), 0, 0);
    }
}
