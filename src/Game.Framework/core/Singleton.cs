namespace Game.Framework;

/// <summary>A manager with static members, which keeps its scene objects below an object of its own.</summary>
public abstract class Singleton<T>
{
    private static Transform? mTrans;

    public static Transform Trans
    {
        get
        {
            if (!mTrans.Exists()) mTrans = UTools.CreateTransform<T>();
            return mTrans;
        }
    }
}
