namespace Game.Screens;

/// <summary>A ring of ripples that runs over the whole picture of its camera, starting when it is enabled.</summary>
public sealed class WaterWaveEffect : ImageEffect
{
    public float distanceFactor = 60;
    public float timeFactor = -30;
    public float totalFactor = 1;
    public float waveWidth = 0.3f;
    public float waveSpeed = 0.3f;

    private float waveStartTime;

    protected override void OnEnabled()
    {
        effect = "WaterWave";
        waveStartTime = Time.Now;
    }

    protected override void Update()
    {
        Values.SetNumber(nameof(distanceFactor), distanceFactor);
        Values.SetNumber(nameof(timeFactor), timeFactor);
        Values.SetNumber(nameof(totalFactor), totalFactor);
        Values.SetNumber(nameof(waveWidth), waveWidth);
        Values.SetNumber(nameof(waveSpeed), waveSpeed);
        Values.SetNumber("age", Time.Now - waveStartTime);
    }
}
