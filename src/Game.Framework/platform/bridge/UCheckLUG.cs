namespace Game.Framework;

/// <summary>Marks the bridge's object when the publisher's class exists.</summary>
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
