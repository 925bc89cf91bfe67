using System.Numerics;

namespace Game.Battle;

/// <summary>A monster that sleeps beside the road. When the hero comes close it opens its eyes, sits up and turns to him; it never fights.</summary>
public sealed class Sleeper : Component
{
    private const string RiseClip = "rise";
    private const float LyingProgress = 0;
    private const float WakeSeconds = 1.6f;
    private const float DarkPower = 0.08f;
    private const float SleepingAngle = 90;

    public Figure? body;
    public float wakesAt = 3.2f;
    /// <summary>Progress of the get-up animation at which the monster sits.</summary>
    public float sitProgress = 0.44f;
    /// <summary>How far the monster moves towards the road.</summary>
    public float comes;

    private Vector3 initPosition;
    private float wakeProgress;

    protected override void OnEnabled()
    {
        initPosition = Transform.Position;
        UpdatePose();
    }

    /// <summary>Wakes up gradually. Once begun, this goes on even if the hero leaves.</summary>
    protected override void Update()
    {
        if (GameControl.Instance?.curPlayer is not { } hero) return;
        var toHero = hero.Transform.Position - initPosition;
        if (wakeProgress <= 0 && MathF.Abs(toHero.Z) > wakesAt) return;
        wakeProgress = Math.Min(wakeProgress + Time.Step / WakeSeconds, 1);
        // Turns from along the road towards the hero.
        var angleToHero = MathF.Atan2(toHero.X, toHero.Z) / EulerAngles.DegToRad;
        Transform.LocalAngles = new Vector3(0, float.Lerp(SleepingAngle, angleToHero, MathF.Min(wakeProgress * 1.2f, 1)), 0);
        Transform.Position = initPosition + new Vector3(comes * wakeProgress, 0, 0);
        UpdatePose();
    }

    private void UpdatePose()
    {
        if (body?.model?.Clips.GetValueOrDefault(RiseClip) is not JointClip clip) return;
        body.Freeze(clip, float.Lerp(LyingProgress, sitProgress, wakeProgress));
        body.power = float.Lerp(DarkPower, 1, wakeProgress);
    }
}
