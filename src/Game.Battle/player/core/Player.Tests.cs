namespace Game.Battle;

/// <summary>What developers can try on a fighter.</summary>
public sealed partial class Player
{
    /// <summary>The user leads a rival, who goes on reporting what he does.</summary>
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
        if (roleType == Companion.Keeper) SetSkill(0);
    }
}
