namespace Game.Data;

/// <summary>The rewards of a level in a mode. Drop plans are lists "type,item,count,chance in 1000;...".</summary>
public sealed class StageProduce_Data
{
    public int id;
    public string stageMode = "";
    public int level;
    public string produces = "";
    public string produces2 = "";
    public int expAdd1;
    public int expAdd2;
    public string producesDiff = "";
    public string produces2Diff = "";
    public int expAdd1Diff;
    public int expAdd2Diff;
    public string firstProduceConfig = "";
    public string produceConfig = "";
    public string firstDiffConfig = "";
    public string diffProduceConfig = "";

    /// <summary>The experience for a win, without the player's bonuses.</summary>
    public int GetExperience(bool isHard, bool isFirstWin) => (isHard, isFirstWin) switch
    {
        (false, true) => expAdd1,
        (false, false) => expAdd2,
        (true, true) => expAdd1Diff,
        (true, false) => expAdd2Diff,
    };
}
