using System.Numerics;

namespace Game.Screens;

/// <summary>Shakes the picture of its camera for a moment, with a blur. For testing, key 1 starts it.</summary>
public sealed class CameraShake : Component
{
    public WaterWaveEffect? water;
    public ImageEffect? Radial;
    public float shakeLevel = 3;
    public float setShakeTime = 0.2f;
    /// <summary>Movements per second.</summary>
    public float shakeFps = 45;
    /// <summary>The smallest share of the display by which an edge moves.</summary>
    public float shakeDelta = 0.005f;

    public bool isshakeCamera { get; private set; }

    private float shakeTime;
    private float frameTime;

    public void shake()
    {
        if (!isshakeCamera)
        {
            shakeTime = setShakeTime;
            // More than the time between two movements, so that the first one comes at once.
            frameTime = 1;
        }
        SetShaking(true);
    }

    protected override void Update()
    {
        if (Input.Held(Key.One)) shake();
        if (!isshakeCamera) return;
        shakeTime -= Time.Step;
        frameTime += Time.Step;
        if (shakeTime <= 0)
        {
            SetShaking(false);
            Show(default);
        }
        else if (frameTime > 1 / shakeFps)
        {
            frameTime = 0;
            Show(new Vector2(ShakeOffset(), ShakeOffset()));
        }
    }

    private float ShakeOffset() => shakeDelta * (shakeLevel * Dice.Float(0, 1) - 1);

    /// <summary>Only the left and the lower edge move.</summary>
    private void Show(Vector2 corner) => Get<Camera>()!.viewport = new Vector4(corner, 1 - corner.X, 1 - corner.Y);

    private void SetShaking(bool isShaking)
    {
        isshakeCamera = isShaking;
        if (Radial != null) Radial.Enabled = isShaking;
        if (water != null) water.Enabled = !isShaking;
    }
}
