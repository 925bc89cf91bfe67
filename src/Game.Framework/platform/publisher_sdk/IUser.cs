namespace Game.Framework;

/// <summary>What the publisher's library knows of the player.</summary>
public abstract class IUser
{
    public abstract int getNeverReadMailNum();
    public abstract string getCountry();

    protected static void printNotImpl(string method) => Log.Info($"{method}方法在平台({KVTControl.mPlat})没有实现");
}
