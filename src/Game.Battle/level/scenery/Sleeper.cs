using System.Numerics;

namespace Game.Battle;

/// <summary>A monster that sleeps beside the road. When the hero comes close it opens its eyes, sits up and turns to him; it never fights.</summary>
public sealed class Sleeper : Component
{
    private const string Rising = "rise";
    private const float Lying = 0;
    private const float WakeTime = 1.6f;
    private const float DarkPower = 0.08f;
    private const float Away = 90;

    public Figure? body;
    public float wakesAt = 3.2f;
    /// <summary>Progress of the get-up animation at which the monster sits.</summary>
    public float sitsAt = 0.44f;
    /// <summary>How far the monster moves towards the road.</summary>
    public float comes;

    private Vector3 place;
    private float awake;

    protected override void OnEnabled()
    {
        place = Transform.Position;
        Pose();
    }

    /// <summary>Wakes up gradually. Once begun, this goes on even if the hero leaves.</summary>
    protected override void Update()
    {
        if (GameControl.Instance?.curPlayer is not { } hero) return;
        var way = hero.Transform.Position - place;
        if (awake <= 0 && MathF.Abs(way.Z) > wakesAt) return;
        awake = Math.Min(awake + Time.Step / WakeTime, 1);
        // Turns from along the road towards the hero.
        var turn = MathF.Atan2(way.X, way.Z) / EulerAngles.DegToRad;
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
