using System.Numerics;

namespace Game.Battle;

/// <summary>A light that bursts out of a monster killed by the finisher or swallowed. It flies to the hero and heals him.</summary>
public sealed class ItemoMoveFly : Component
{
    private const float BurstTime = 0.5f;
    private const float FlySpeed = 10;
    private const float HealDistance = 0.1f;

    /// <summary>Share of the hero's maximum life.</summary>
    public float hpAddPercent;
    public float ExplodeRadiusMin;
    public float ExplodeRadiusMax;
    public float ExplodeHighMin;
    public float ExplodeHighMax;
    public float WaitForMoveTm;

    private float waitedSeconds;
    private bool isFlying;
    private bool hasExploded;

    protected override void OnEnabled()
    {
        isFlying = false;
        hasExploded = false;
        if (GetInChildren<TrailRenderer>(true) is { } trail) trail.Object.Hide();
    }

    public void Explode()
    {
        if (GetInChildren<TrailRenderer>(true) is { } trail) trail.Object.Show();
        var distance = Dice.Float(ExplodeRadiusMin, ExplodeRadiusMax) * (Dice.Int(0, 100) >= 50 ? 1 : -1);
        Tween.Position(Transform, Axis.Z, Transform.Position.Z + distance, BurstTime);
        Tween.Position(Transform, Axis.Y, Transform.Position.Y + Dice.Float(ExplodeHighMin, ExplodeHighMax), BurstTime);
        hasExploded = true;
        waitedSeconds = 0;
    }

    protected override void OnDisabled() => Tween.KillAll(Transform);

    protected override void Update()
    {
        if (GameControl.Instance?.curPlayer is not { } hero) return;
        if (isFlying)
        {
            var offset = hero.Transform.Position + hero.characterControllerCenter - Transform.Position;
            var step = FlySpeed * Time.Step;
            Transform.Position += offset.Length() <= step ? offset : Vector3.Normalize(offset) * step;
        }
        else if (hasExploded)
        {
            isFlying = waitedSeconds >= WaitForMoveTm;
            waitedSeconds += Time.Step;
        }
        if (MathF.Abs(hero.Transform.Position.Z - Transform.Position.Z) <= HealDistance) Heal(hero);
    }

    protected override void OnTriggerEnter(SceneObject other)
    {
        if (other.Tag == "Player" && GameControl.Instance?.curPlayer is { } hero) Heal(hero);
    }

    private void Heal(Player hero)
    {
        if (!Object.ActiveSelf) return;
        hero.ChangeCurHp(hpAddPercent * hero.HP, isAssign: false);
        Object.Hide();
    }
}
