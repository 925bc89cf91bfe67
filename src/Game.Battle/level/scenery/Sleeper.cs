using System.Numerics;

namespace Game.Battle;

/// <summary>A monster that sleeps beside the road. When a warm light comes by it opens its eyes, sits up and turns to it; it never fights.</summary>
public sealed class Sleeper : Component
{
    private const string Rising = "rise";
    private const float Lying = 0;
    private const float WakeTime = 1.6f;
    private const float DarkPower = 0.08f;
    private const float Away = 90;

    public Figure? body;
    public float wakesAt = 3.2f;
    /// <summary>The moment of its getting up at which it sits.</summary>
    public float sitsAt = 0.44f;
    /// <summary>So far it shuffles towards the road.</summary>
    public float comes;

    private Vector3 place;
    private float awake;

    protected override void OnEnabled()
    {
        place = Transform.Position;
        Pose();
    }

    /// <summary>Slowly, as one wakes; the warmth gone, it doesn't fall asleep at once.</summary>
    protected override void Update()
    {
        if (GameControl.Instance?.curPlayer is not { } hero) return;
        var way = hero.Transform.Position - place;
        if (awake <= 0 && MathF.Abs(way.Z) > wakesAt) return;
        awake = Math.Min(awake + Time.Step / WakeTime, 1);
        // From along the road to the hero.
        var turn = MathF.Atan2(way.X, way.Z) / Angles3.Degree;
        Transform.LocalAngles = new Vector3(0, float.Lerp(Away, turn, MathF.Min(awake * 1.2f, 1)), 0);
        Transform.Position = place + new Vector3(comes * awake, 0, 0);
        Pose();
    }

    private void Pose()
    {
        if (body?.model?.Clips.GetValueOrDefault(Rising) is not JointClip clip) return;
        body.Freeze(clip, float.Lerp(Lying, sitsAt, awake));
        body.power = float.Lerp(DarkPower, 1, awake);
    }
}
