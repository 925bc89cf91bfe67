using System.Numerics;

namespace Game.Battle;

/// <summary>A light that bursts out of a monster killed by the finisher or swallowed. It flies to the hero and heals him.</summary>
public sealed class ItemoMoveFly : Component
{
    private const float BurstTime = 0.5f;
    private const float FlySpeed = 10;
    private const float Near = 0.1f;

    /// <summary>Share of the hero's maximum life.</summary>
    public float hpAddPercent;
    public float ExplodeRadiusMin;
    public float ExplodeRadiusMax;
    public float ExplodeHighMin;
    public float ExplodeHighMax;
    public float WaitForMoveTm;

    private float waited;
    private bool isFlying;
    private bool isOut;

    protected override void OnEnabled()
    {
        isFlying = false;
        isOut = false;
        if (GetInChildren<TrailRenderer>(true) is { } trail) trail.Object.Hide();
    }

    public void Explode()
    {
        if (GetInChildren<TrailRenderer>(true) is { } trail) trail.Object.Show();
        var along = Dice.Float(ExplodeRadiusMin, ExplodeRadiusMax) * (Dice.Int(0, 100) >= 50 ? 1 : -1);
        Tween.Position(Transform, Axis.Z, Transform.Position.Z + along, BurstTime);
        Tween.Position(Transform, Axis.Y, Transform.Position.Y + Dice.Float(ExplodeHighMin, ExplodeHighMax), BurstTime);
        isOut = true;
        waited = 0;
    }

    protected override void OnDisabled() => Tween.KillAll(Transform);

    protected override void Update()
    {
        if (GameControl.Instance?.curPlayer is not { } hero) return;
        if (isFlying)
        {
            var way = hero.Transform.Position + hero.characterControllerCenter - Transform.Position;
            var step = FlySpeed * Time.Step;
            Transform.Position += way.Length() <= step ? way : Vector3.Normalize(way) * step;
        }
        else if (isOut)
        {
            isFlying = waited >= WaitForMoveTm;
            waited += Time.Step;
        }
        if (MathF.Abs(hero.Transform.Position.Z - Transform.Position.Z) <= Near) Heal(hero);
    }

    protected override void OnTriggerEnter(SceneObject other)
    {
        if (other.Tag == "Player" && GameControl.Instance?.curPlayer is { } hero) Heal(hero);
    }

    private void Heal(Player hero)
    {
        if (!Object.ActiveSelf) return;
        hero.ChangeCurHp(hpAddPercent * hero.HP, false);
        Object.Hide();
    }
}
