namespace Game.Battle;

/// <summary>Runs delayed actions that must outlive the object that started them.</summary>
public sealed class CoroutineController : DDOLSingleton<CoroutineController>
{
    public static CoroutineController Instance => mInstance;
}
