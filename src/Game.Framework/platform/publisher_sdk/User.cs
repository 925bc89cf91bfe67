namespace Game.Framework;

/// <summary>The player, according to the publisher's library.</summary>
public sealed class User
{
    /// <summary>Parses the messages about the player; optional.</summary>
    public SDKCallbackInf? callback;

    public SDKCallbackInf? getInf() => callback.OrNull();
    public string getCountryCode() => KVTControl.getUserImpl().getCountry();
    public int getNeverReadMailNum() => KVTControl.getUserImpl().getNeverReadMailNum();
}
