namespace Game;

/// <summary>The crab: a boss as large as a place. Its legs must be broken one by one.</summary>
public sealed class Zorcrennith : Boss
{
    public Leg[] legs = [];

    public int CurStageI { get; set; }

    public void SetEndClamp(int index)
    {
        endStampedeI = index;
        ChangeStateOut(StateType.EndStampede);
    }
}
