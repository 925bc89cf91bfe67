namespace Game.Battle;

/// <summary>Developer functions to try things on a fighter.</summary>
public sealed partial class Player
{
    /// <summary>Lets the player control a rival, who keeps reporting his actions.</summary>
    public void TestCtlPlayerStart()
    {
        isAutoPvp = true;
        TestCtlPlayerEnd();
    }

    public void TestCtlPlayerEnd()
    {
        CtlPlayer = true;
        if (pvpBrain != null) pvpBrain.Enabled = false;
    }

    public void TestPet()
    {
        if (roleType == Companion.Summoner) SetSkill(0);
    }
}
