namespace Game.Framework;

/// <summary>A manager with static members that keeps its scene objects below one of its own.</summary>
public abstract class Singleton<T>
{
    private static Transform? mTrans;

    public static Transform Trans => mTrans.Exists() ? mTrans : mTrans = UTools.CreateTransform<T>();
}
