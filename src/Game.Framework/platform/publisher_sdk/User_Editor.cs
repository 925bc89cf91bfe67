namespace Game.Framework;

/// <summary>A test user with one unread mail.</summary>
public sealed class User_Editor : IUser
{
    public override int getNeverReadMailNum() => 1;
    public override string getCountry() => "CN";
}
