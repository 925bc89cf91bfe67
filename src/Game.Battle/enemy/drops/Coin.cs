using System.Numerics;

namespace Game.Battle;

/// <summary>A coin that is thrown out, lies on the ground for a moment and flies to the hero.</summary>
public sealed class Coin : Component
{
    private enum Step
    {
        None, Parabola, Wait, Attract,
    }

    private const float Gravity = -10;
    private const float AttractSpeed = 10;
    private const float Near = 0.2f;

    public float minPower = 3;
    public float maxPower = 5;
    public int minAngle = -80;
    public int maxAngle = -60;
    public float waitTm = 1;
    public SoundClip? coinAC;
    public string coinAddEffect = "";

    private Step curStep;
    private float endWaitTm;
    private Vector3 speed;
    private float fall;

    protected override void OnEnabled()
    {
        var angle = Dice.Int(minAngle, maxAngle) * EulerAngles.DegToRad;
        speed = new Vector3(0, -MathF.Sin(angle), MathF.Cos(angle)) * Dice.Float(minPower, maxPower);
        curStep = Step.Parabola;
        fall = 0;
    }

    protected override void OnDisabled() => curStep = Step.None;

    protected override void Update()
    {
        switch (curStep)
        {
            case Step.Parabola: Fly(); break;
            case Step.Wait when Time.Now >= endWaitTm: curStep = Step.Attract; break;
            case Step.Attract when GameControl.Instance?.curPlayer is { } hero: GoTo(hero); break;
        }
    }

    private void Fly()
    {
        fall += Gravity * Time.Step;
        var total = speed + new Vector3(0, fall, 0);
        Transform.Position += total * Time.Step;
        Transform.Forward = total;
        if (!Contacts.Ray(Transform.Position, -Vector3.UnitY, out _, Math.Max(0.1f, -total.Y * Time.Step), ConstData.GroundLayerMask)) return;
        curStep = Step.Wait;
        endWaitTm = Time.Now + waitTm;
        Transform.Forward = Vector3.UnitZ;
    }

    private void GoTo(Player hero)
    {
        var way = hero.Transform.Position + hero.characterControllerCenter - Transform.Position;
        Transform.Position += way.Length() <= Time.Step * AttractSpeed ? way : Vector3.Normalize(way) * AttractSpeed * Time.Step;
        if (MathF.Abs(Transform.Position.Z - hero.Transform.Position.Z) > Near) return;
        if (coinAddEffect != "")
        {
            var above = hero.Transform.Position + new Vector3(0, hero.characterControllerHeight, 0);
            DataManager.Instance.fightPool.Spawn(coinAddEffect, above);
        }
        SoundManager.self?.SetEffectAC(coinAC);
        Object.Hide();
    }
}
