namespace Game.Framework;

/// <summary>The player, as the publisher's library knows him.</summary>
public sealed class User
{
    /// <summary>Reads the messages about him; nobody has to.</summary>
    public SDKCallbackInf? callback;

    public SDKCallbackInf? getInf() => callback.OrNull();
    public string getCountryCode() => KVTControl.getUserImpl().getCountry();
    public int getNeverReadMailNum() => KVTControl.getUserImpl().getNeverReadMailNum();
}
