namespace Game.Framework;

/// <summary>A manager with static members, which keeps its scene objects below an object of its own.</summary>
public abstract class Singleton<T>
{
    private static Transform? mTrans;

    public static Transform Trans => mTrans.Exists() ? mTrans : mTrans = UTools.CreateTransform<T>();
}
