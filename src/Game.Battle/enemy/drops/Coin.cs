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
    private const float CollectDistance = 0.2f;

    public float minPower = 3;
    public float maxPower = 5;
    public int minAngle = -80;
    public int maxAngle = -60;
    public float waitTm = 1;
    public SoundClip? coinAC;
    public string coinAddEffect = "";

    private Step curStep;
    private float endWaitTm;
    private Vector3 initVelocity;
    private float fallSpeed;

    protected override void OnEnabled()
    {
        var angle = Dice.Int(minAngle, maxAngle) * EulerAngles.DegToRad;
        initVelocity = new Vector3(0, -MathF.Sin(angle), MathF.Cos(angle)) * Dice.Float(minPower, maxPower);
        curStep = Step.Parabola;
        fallSpeed = 0;
    }

    protected override void OnDisabled() => curStep = Step.None;

    protected override void Update()
    {
        switch (curStep)
        {
            case Step.Parabola: FlyArc(); break;
            case Step.Wait when Time.Now >= endWaitTm: curStep = Step.Attract; break;
            case Step.Attract when GameControl.Instance?.curPlayer is { } hero: FlyToHero(hero); break;
        }
    }

    private void FlyArc()
    {
        fallSpeed += Gravity * Time.Step;
        var velocity = initVelocity + new Vector3(0, fallSpeed, 0);
        Transform.Position += velocity * Time.Step;
        Transform.Forward = velocity;
        var rayLength = Math.Max(0.1f, -velocity.Y * Time.Step);
        if (!Contacts.Ray(Transform.Position, -Vector3.UnitY, out _, rayLength, ConstData.GroundLayerMask)) return;
        curStep = Step.Wait;
        endWaitTm = Time.Now + waitTm;
        Transform.Forward = Vector3.UnitZ;
    }

    private void FlyToHero(Player hero)
    {
        var toHero = hero.Transform.Position + hero.characterControllerCenter - Transform.Position;
        var isWithinOneStep = toHero.Length() <= Time.Step * AttractSpeed;
        Transform.Position += isWithinOneStep ? toHero : Vector3.Normalize(toHero) * AttractSpeed * Time.Step;
        if (MathF.Abs(Transform.Position.Z - hero.Transform.Position.Z) > CollectDistance) return;
        if (coinAddEffect != "")
        {
            var effectPosition = hero.Transform.Position + new Vector3(0, hero.characterControllerHeight, 0);
            DataManager.Instance.fightPool.Spawn(coinAddEffect, effectPosition);
        }
        SoundManager.self?.SetEffectAC(coinAC);
        Object.Hide();
    }
}
