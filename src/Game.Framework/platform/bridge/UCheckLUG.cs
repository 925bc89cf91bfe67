namespace Game.Framework;

/// <summary>Marks the object of a bridge that has the publisher's class.</summary>
public sealed class UCheckLUG : Component
{
    private static UCheckLUG? instance;

    public static UCheckLUG? getInstance() => instance.Exists() ? instance : World.First<UCheckLUG>();

    protected override void OnStarted()
    {
        Log.Info("UCheckLUG");
        Object.SurviveSceneLoads();
        instance = this;
    }
}
