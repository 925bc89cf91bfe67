namespace Game.Framework;

/// <summary>A row of the score board.</summary>
public sealed class URankUser
{
    public string nickName = "--";
    public string userId = "";
    public string score = "0";
    public int rank;
    public bool mySelf;

    public void LogShow() => DravoLog.Log("nickName:", nickName, " userId:", userId, " rank:", rank, " score:", score);
}
