namespace Game.Framework;

/// <summary>Player information from the publisher's library.</summary>
public abstract class IUser
{
    public abstract int getNeverReadMailNum();
    public abstract string getCountry();

    protected static void printNotImpl(string method) => Log.Info($"{method}方法在平台({KVTControl.mPlat})没有实现");
}
