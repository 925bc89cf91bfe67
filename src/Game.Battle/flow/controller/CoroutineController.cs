namespace Game.Battle;

/// <summary>Runs delayed actions that must outlive whoever asked for them.</summary>
public sealed class CoroutineController : DDOLSingleton<CoroutineController>
{
    public static CoroutineController Instance => mInstance;
}
