namespace Game.Framework;

/// <summary>The bridge has the mails of this market.</summary>
public sealed class User_CN : IUser
{
    public override int getNeverReadMailNum()
    {
        printNotImpl(nameof(getNeverReadMailNum));
        return 0;
    }

    public override string getCountry() => "CN";
}
